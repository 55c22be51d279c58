import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';

type Props = PropsWithChildren<{
  /** Read out by screen readers. */
  label: string;
  size: number;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}>;

/** Size of the area that takes presses, for a finger in a glove. */
const AREA = 48;

/** An orange disc with a white symbol. A small one also takes presses beside it. */
export const RoundButton = ({ label, size, disabled, onPress, style, children }: Props) => {
  const reach = Math.max(0, (AREA - size) / 2);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      style={{ padding: reach, margin: -reach, borderRadius: AREA }}
      onPress={onPress}
    >
      <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }, style]}>
        {children}
      </View>
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  disc: { backgroundColor: colors.yelow, alignItems: 'center', justifyContent: 'center' },
});
