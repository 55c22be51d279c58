import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

export const miniBatterySizes = { sm: 'sm', lg: 'lg' } as const;

const sizes = {
  sm: { width: 16, height: 10, widthForText: 20, bar: 1.5, nub: { width: 2, height: 5 }, font: 6 },
  lg: { width: 20, height: 12, widthForText: 24, bar: 2, nub: { width: 3, height: 6 }, font: 8 },
};

const BARS = 5;
const NEARLY_EMPTY = 5;

const barsOf = (value: number) =>
  value === 0 ? 0 : Math.min(BARS, Math.max(1, Math.round((value * BARS) / 100)));

const isNumber = (value?: number): value is number => Number.isFinite(value);

type Props = {
  /** Percent, or volts for a vehicle. */
  value?: number;
  isVehicle?: boolean;
  borderColor?: string;
  size?: keyof typeof miniBatterySizes;
};

export const MiniBattery = ({
  value,
  isVehicle = false,
  borderColor = colors.white,
  size = miniBatterySizes.lg,
}: Props) => {
  const { t } = useTranslation();
  const { width, height, widthForText, bar, nub, font } = sizes[size];
  const text = { fontSize: font, lineHeight: height, color: borderColor };
  if (isVehicle) {
    const volts = isNumber(value) ? Math.round(value * 10) / 10 : '-';
    return <Text style={[text, styles.text, { width: widthForText }]}>{volts}V</Text>;
  }
  if (!isNumber(value)) return <Text style={text}>{t('notAvailable')}</Text>;
  const backgroundColor = value <= NEARLY_EMPTY ? colors.red2 : colors.green;
  return (
    <View style={styles.row}>
      <View style={[styles.box, { width, height, borderColor }]}>
        {[...Array(barsOf(value)).keys()].map(place => (
          <View key={place} style={{ width: bar, backgroundColor }} />
        ))}
      </View>
      <View style={[nub, { backgroundColor: borderColor }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { flexDirection: 'row', gap: 1, padding: 1, borderWidth: 1, borderRadius: 2 },
  text: { textAlign: 'center' },
});
