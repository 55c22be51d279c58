import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ComponentProps, PropsWithChildren } from 'react';
import { ActivityIndicator, StyleSheet, TouchableOpacity } from 'react-native';
import { colors } from '../../resources/colors';
import { CONTROL_SIZE } from './column';

type Props = PropsWithChildren<{
  /** The button's name for screen readers. */
  label: string;
  /** Left out where the children are the picture. */
  icon?: ComponentProps<typeof MaterialCommunityIcons>['name'];
  onPress: () => void;
  isLit?: boolean;
  /** For a button that shows and hides something: whether that is shown now. */
  isExpanded?: boolean;
  /** Shows a spinner and takes no press, because the last one is still at work. */
  isBusy?: boolean;
}>;

/** One of the round buttons beside the map. */
export const ControlButton = ({
  label,
  icon,
  onPress,
  isLit = false,
  isExpanded,
  isBusy = false,
  children,
}: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-expanded={isExpanded}
    aria-busy={isBusy}
    disabled={isBusy}
    style={[styles.disc, isLit && styles.lit]}
    onPress={onPress}
  >
    {icon && <MaterialCommunityIcons name={icon} size={28} color={colors.white} />}
    {children}
    {isBusy && <ActivityIndicator size="large" color={colors.yelow} style={styles.spinner} />}
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  disc: {
    width: CONTROL_SIZE,
    height: CONTROL_SIZE,
    borderRadius: CONTROL_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brown,
  },
  lit: { backgroundColor: colors.yelow },
  spinner: { position: 'absolute' },
});
