/*
 * Draws a pressable card that shows whatever children it is given, followed by a checkbox icon. It
 * keeps no state of its own: the caller passes `selected` and has to change it in answer to
 * `onSelect`, or the icon stays as it was.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { RowPress } from '../../components/RowPress';
import { colors } from '../../resources/colors';

type Props = PropsWithChildren<{
  /**
   * Names the checkbox for screen readers; it is not drawn, so the children have to show the name
   * themselves.
   */
  label: string;
  selected: boolean;
  disabled?: boolean;
  onSelect: () => void;
}>;

/** A card with a checkbox at its end. Takes presses anywhere. */
export const Selectable = ({ label, selected, disabled, onSelect, children }: Props) => (
  <RowPress
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    aria-checked={selected}
    disabled={disabled}
    style={styles.card}
    onPress={onSelect}
  >
    {children}
    <MaterialCommunityIcons
      name={selected ? 'checkbox-marked' : 'checkbox-blank-outline'}
      size={26}
      color={colors.yelow}
    />
  </RowPress>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    paddingLeft: 6,
    paddingRight: 16,
    borderRadius: 10,
    backgroundColor: colors.white,
    boxShadow: '0 1.5px 3px rgba(64,61,57,0.06)',
  },
});
