import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';

export type GaugeLook = {
  width: number;
  height: number;
  widthForVolts: number;
  /** The width of one bar. */
  bar: number;
  nub: { width: number; height: number };
  font: number;
};

type Props = PropsWithChildren<{ look: GaugeLook; borderColor: string }>;

/** The outline of a battery. */
export const Shell = ({ look: { width, height, nub }, borderColor, children }: Props) => (
  <View style={styles.row}>
    <View style={[styles.box, { width, height, borderColor }]}>{children}</View>
    <View style={[nub, { backgroundColor: borderColor }]} />
  </View>
);

type BarsProps = Props & { count: number; isLow: boolean };

export const Bars = ({ count, isLow, ...shell }: BarsProps) => (
  <Shell {...shell}>
    {[...Array(count).keys()].map(place => (
      <View
        key={place}
        style={{ width: shell.look.bar, backgroundColor: isLow ? colors.red2 : colors.green }}
      />
    ))}
  </Shell>
);

export const isReading = (value?: number | null): value is number => Number.isFinite(value);

export const Volts = ({ look, borderColor, value }: Props & { value?: number | null }) => (
  <Text
    style={{
      width: look.widthForVolts,
      fontSize: look.font,
      lineHeight: look.height,
      color: borderColor,
      textAlign: 'center',
    }}
  >
    {isReading(value) ? Math.round(value * 10) / 10 : '-'}V
  </Text>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { flexDirection: 'row', gap: 1, padding: 1, borderWidth: 1, borderRadius: 2 },
});
