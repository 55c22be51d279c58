/*
 * Draws a plan as one half of a bar that its owner provides, with the price and, for yearly plans,
 * a discount below. Like the rows for other trackers, it gets its state from outside and reports a
 * press.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { FittedText } from '../../components/FittedText';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { PlanProps } from './PlanRow';

/** One plan for a vehicle; they stand side by side. */
export const PlanTab = ({ plan, isChosen, isLocked, onPress }: PlanProps) => {
  const { t } = useTranslation();
  // False for an unchosen plan, which React Native skips in a style list. It comes last in those
  // lists, so its white wins over the black of the price and the discount.
  const look = isChosen && styles.chosenText;
  // The 20% is fixed text for plans of period "y"; it is not worked out from the prices.
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      accessibilityLabel={plan.price}
      aria-checked={isChosen}
      disabled={isLocked}
      style={[styles.tab, isChosen && styles.chosen]}
      onPress={onPress}
    >
      <FittedText lines={1} style={[styles.price, look]}>
        {plan.price}
      </FittedText>
      {plan.period === 'y' && (
        <Text style={[styles.discount, look]}>{`20% ${t('dataPlan.discount')}`}</Text>
      )}
    </TouchableOpacity>
  );
};

/**
 * At 50% two tabs fill a line, and a third would wrap below them.
 */
const styles = StyleSheet.create({
  tab: {
    width: '50%',
    minHeight: 50,
    borderRadius: 25,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { backgroundColor: colors.yelow },
  price: { fontSize: 16, color: colors.black },
  discount: { fontSize: 12, color: colors.black },
  chosenText: { fontFamily: 'Roboto-Bold', color: colors.white },
});
