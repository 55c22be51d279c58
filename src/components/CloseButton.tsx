/*
 * Draws a grey cross centred in a 48 by 48 touch area at the end edge of its parent and passes
 * presses on to `onPress`. The caller's `style` follows `place` in the array, so it can override
 * the size and the position.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';

type Props = { onPress: () => void; style?: ViewStyle };

/** The cross in the upper corner of a card. */
export const CloseButton = ({ onPress, style }: Props) => {
  const { t } = useTranslation();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('button.close')}
      style={[styles.place, style]}
      onPress={onPress}
    >
      <MaterialCommunityIcons name="close" size={25} color={colors.grey} />
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  place: {
    width: 48,
    height: 48,
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
