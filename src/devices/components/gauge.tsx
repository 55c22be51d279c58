import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

type WordProps = { text: string; fontSize?: number; color: string };

const Word = ({ text, fontSize = 13, color }: WordProps) => (
  <Text style={[styles.word, { fontSize, lineHeight: fontSize + 4, color }]}>{text}</Text>
);

const LONGEST = 4;

/**
 * Stands in the place of a gauge without a reading. There is room for "N/A"; languages with longer
 * words show a dash.
 */
export const NoReading = (look: Omit<WordProps, 'text'>) => {
  const { t } = useTranslation();
  const text = t('notAvailable');
  return <Word {...look} text={text.length > LONGEST ? '-' : text} />;
};

export type BatteryLook = {
  width: number;
  height: number;
  /** The width of one bar. */
  bar: number;
  nub: { width: number; height: number };
  /** The font size of a vehicle's volts, and of the text for a missing reading. */
  font: number;
};

type ShellProps = PropsWithChildren<{ look: BatteryLook; borderColor: string }>;

/** The outline of a battery. */
export const Shell = ({ look: { width, height, nub }, borderColor, children }: ShellProps) => (
  <View style={styles.row}>
    <View style={[styles.box, { width, height, borderColor }]}>{children}</View>
    <View style={[nub, { backgroundColor: borderColor }]} />
  </View>
);

export const isReading = (value?: number | null): value is number => Number.isFinite(value);

export type BatteryProps = {
  /** Percent, or volts for a vehicle. */
  value?: number | null;
  isVehicle?: boolean;
  borderColor?: string;
};

type Props = BatteryProps & {
  look: BatteryLook;
  barsOf: (percent: number) => number;
  /** Percent at which the bars turn red. */
  nearlyEmpty: number;
};

/** How full a battery is, in bars; a vehicle's in volts. */
export const BatteryGauge = (props: Props) => {
  const { value, isVehicle, borderColor = colors.white, look, barsOf, nearlyEmpty } = props;
  const word = { fontSize: look.font, color: borderColor };
  if (isVehicle)
    return <Word {...word} text={`${isReading(value) ? Math.round(value * 10) / 10 : '-'}V`} />;
  if (!isReading(value)) return <NoReading {...word} />;
  const backgroundColor = value <= nearlyEmpty ? colors.red2 : colors.green;
  return (
    <Shell look={look} borderColor={borderColor}>
      {[...Array(barsOf(value)).keys()].map(place => (
        <View key={place} style={{ width: look.bar, backgroundColor }} />
      ))}
    </Shell>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { flexDirection: 'row', gap: 1, padding: 1, borderWidth: 1, borderRadius: 2 },
  word: { fontFamily: 'Roboto-Bold' },
});
