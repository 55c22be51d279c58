import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { FittedText } from '../../components/FittedText';
import { RowPress } from '../../components/RowPress';
import { colors } from '../../resources/colors';

type Props = { label: string; icon: ReactNode; disabled?: boolean; onPress: () => void };

/** A tile for one way to reach a contact, such as a chat or a call. */
export const ActionTile = ({ label, icon, disabled, onPress }: Props) => (
  <RowPress
    accessibilityLabel={label}
    disabled={disabled}
    style={[styles.tile, disabled && styles.off]}
    onPress={onPress}
  >
    {icon}
    <FittedText style={styles.label}>{label}</FittedText>
  </RowPress>
);

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    minHeight: 84,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 14,
    backgroundColor: colors.white,
    boxShadow: '0 1px 4px rgba(64,61,57,0.12)',
  },
  off: { opacity: 0.3, backgroundColor: colors.lightGrey3 },
  label: { fontFamily: 'Roboto-Medium', fontSize: 15, color: colors.brown },
});
