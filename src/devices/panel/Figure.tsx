import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FittedText, LINE_HEIGHT } from '../../components/FittedText';
import { widthOf } from '../../components/fitText';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';

type Props = {
  value: string | number;
  unit?: string;
  label: string;
  /** Drawn faint: this figure doesn't exist for this device. */
  isIdle?: boolean;
};

const SIZE = 22;
/** The font size of a unit, as a share of the figure's. */
const UNIT_SHARE = 0.6;
/**
 * If a figure had to be smaller than this beside its unit, the unit gets a line of its own. Both
 * lines together are as high as the other figures.
 */
const SMALLEST = 16;
const [SIZE_ABOVE_UNIT, UNIT_SIZE] = [20, 10];

const PADDING = 3;

/** The sizes in which a figure and its unit can be shown whole. */
const sizesFor = (value: string, unit: string, width: number) => {
  const beside = width / (widthOf(value) + UNIT_SHARE * widthOf(unit));
  const isUnitBelow = unit !== '' && beside < SMALLEST;
  return isUnitBelow
    ? {
        isUnitBelow,
        figure: Math.min(SIZE_ABOVE_UNIT, width / widthOf(value)),
        unit: Math.min(UNIT_SIZE, width / widthOf(unit)),
      }
    : { isUnitBelow, figure: Math.min(SIZE, beside), unit: UNIT_SHARE * Math.min(SIZE, beside) };
};

const inSize = (fontSize: number) => ({
  fontSize,
  lineHeight: Math.ceil(fontSize * LINE_HEIGHT),
});

/** One number, as large as there is room for: it has to be read at arm's length. */
export const Figure = ({ value, unit = '', label, isIdle }: Props) => {
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const size = sizesFor(String(value), unit, width);
  const unitText = unit !== '' && <Text style={[styles.unit, inSize(size.unit)]}>{unit}</Text>;
  return (
    <View
      style={[styles.tile, isIdle && styles.idle]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width - 2 * PADDING)}
    >
      <Text style={[styles.value, inSize(size.figure)]}>
        {value}
        {!size.isUnitBelow && unitText}
      </Text>
      {size.isUnitBelow && unitText}
      <FittedText style={styles.label}>{label}</FittedText>
    </View>
  );
};

export const Figures = ({ children }: PropsWithChildren) => (
  <View style={styles.row}>{children}</View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6, minHeight: 50 },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: PADDING,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  idle: { backgroundColor: colors.lightGrey3 },
  value: { fontFamily: 'Roboto-Bold', textAlign: 'center', color: colors.black },
  unit: { fontFamily: 'Roboto-Medium', color: colors.black },
  label: { fontSize: 12, color: colors.brown },
});
