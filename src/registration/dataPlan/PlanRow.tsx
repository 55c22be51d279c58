/*
 * Draws a plan as a radio button with a disc at its left and texts that depend on the way of
 * paying. Nothing is remembered here: the owner says whether the plan is chosen or locked, and
 * hears of a press. The props type is shared with the vehicles' tabs, so that one owner can feed
 * both.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { OfferedPlan } from '../records';

export type PlanProps = {
  plan: OfferedPlan;
  /**
   * The owner must set this for one plan at most, as the rows don't know of each other.
   */
  isChosen: boolean;
  /**
   * Stops presses but leaves the mark, so the user still sees which plan is being paid.
   */
  isLocked: boolean;
  /**
   * Gets no plan; the owner binds it beforehand.
   */
  onPress: () => void;
};

/** One plan for a dog, by card or from the phone's store. */
export const PlanRow = ({
  plan,
  type,
  isChosen,
  isLocked,
  onPress,
}: PlanProps & { type: 'iap' | 'stripe' }) => {
  // Screen readers are given the price as the name of the whole row, in place of its separate
  // texts.
  const { t } = useTranslation();
  // `title` appears for store purchases and `priceDescription` for cards. An empty description
  // draws no line.
  const { price, title, priceDescription } = plan;
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      accessibilityLabel={price}
      aria-checked={isChosen}
      disabled={isLocked}
      style={styles.card}
      onPress={onPress}
    >
      <View style={[styles.disc, isChosen && { backgroundColor: colors.yelow }]}>
        {isChosen && <MaterialCommunityIcons name="check" size={20} color={colors.white} />}
      </View>
      <View style={{ flex: 1 }}>
        {type === 'iap' ? (
          <>
            <Text style={styles.strong}>{t('dataPlan.yearlySubscription')}</Text>
            <Text style={styles.text}>{t('dataPlan.autoRenewable')}</Text>
            <Text style={styles.strong}>{price}</Text>
            <Text style={styles.small}>{title}</Text>
          </>
        ) : (
          <>
            <Text style={styles.strong}>{price}</Text>
            {priceDescription ? <Text style={styles.small}>{priceDescription}</Text> : null}
          </>
        )}
      </View>
    </TouchableOpacity>
  );
};

/**
 * The disc's border is yellow in both states, so an unchosen plan shows an empty ring and a chosen
 * one a filled disc. Its radius of 15 is half its width.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 72,
    padding: 16,
    borderRadius: 14,
    backgroundColor: colors.white,
  },
  disc: {
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 2,
    borderColor: colors.yelow,
    alignItems: 'center',
    justifyContent: 'center',
  },
  strong: { fontFamily: 'Roboto-Bold', fontSize: 17, color: colors.black },
  text: { fontSize: 15, color: colors.black },
  small: { fontSize: 14, color: colors.textLight },
});
