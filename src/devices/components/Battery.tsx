import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { Bars, isReading, Volts } from './gauge';

const look = {
  width: 15,
  height: 10,
  widthForVolts: 20,
  bar: 2,
  nub: { width: 2, height: 4 },
  font: 7,
};

const BARS = 4;
const NEARLY_EMPTY = 10;

type Props = {
  /** Percent, or volts for a vehicle. */
  value?: number | null;
  isVehicle?: boolean;
  borderColor?: string;
};

/** The gauge of the device list. */
export const Battery = ({ value, isVehicle = false, borderColor = colors.white }: Props) => {
  if (isVehicle) return <Volts {...{ look, borderColor, value }} />;
  if (!isReading(value)) return <Text style={{ fontSize: 6, color: borderColor }}>N/A</Text>;
  const count = Math.min(BARS, Math.max(1, Math.round((value * BARS) / 100)));
  return <Bars {...{ look, borderColor, count }} isLow={value <= NEARLY_EMPTY} />;
};
