import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';

type Props = {
  value: string | number;
  unit?: string;
  label: string;
  /** How many characters fit in their full size; longer values are drawn smaller. */
  room?: number;
  /** Drawn faint: this figure doesn't exist for this device. */
  isIdle?: boolean;
};

const SIZE = 22;

const sizeFor = (value: string | number, room: number) =>
  Math.floor(SIZE * Math.min(1, room / String(value).length));

/** One number, large enough to be read at arm's length. */
export const Figure = ({ value, unit, label, room = 4, isIdle }: Props) => (
  <View style={[styles.tile, isIdle && styles.idle]}>
    <Text style={[styles.value, { fontSize: sizeFor(value, room) }]} numberOfLines={1}>
      {value}
      {unit && <Text style={styles.unit}>{unit}</Text>}
    </Text>
    <Text style={styles.label} numberOfLines={1}>
      {label}
    </Text>
  </View>
);

export const Figures = ({ children }: PropsWithChildren) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6, height: 50 },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  idle: { backgroundColor: colors.lightGrey3 },
  value: {
    height: 26,
    fontFamily: 'Roboto-Bold',
    lineHeight: 26,
    color: colors.black,
  },
  unit: { fontFamily: 'Roboto-Medium', fontSize: 13 },
  label: { fontSize: 12, lineHeight: 14, color: colors.brown },
});
