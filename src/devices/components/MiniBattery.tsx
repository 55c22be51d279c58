import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Bars, type GaugeLook, isReading, Volts } from './gauge';

export const miniBatterySizes = { sm: 'sm', lg: 'lg' } as const;

export const looks: Record<keyof typeof miniBatterySizes, GaugeLook> = {
  sm: { width: 16, height: 10, widthForVolts: 20, bar: 1.5, nub: { width: 2, height: 5 }, font: 6 },
  lg: { width: 20, height: 12, widthForVolts: 24, bar: 2, nub: { width: 3, height: 6 }, font: 8 },
};

const BARS = 5;
const NEARLY_EMPTY = 5;

const barsOf = (value: number) =>
  value === 0 ? 0 : Math.min(BARS, Math.max(1, Math.round((value * BARS) / 100)));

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
  const look = looks[size];
  if (isVehicle) return <Volts {...{ look, borderColor, value }} />;
  if (!isReading(value))
    return (
      <Text style={{ fontSize: look.font, lineHeight: look.height, color: borderColor }}>
        {t('notAvailable')}
      </Text>
    );
  return <Bars {...{ look, borderColor }} count={barsOf(value)} isLow={value <= NEARLY_EMPTY} />;
};
