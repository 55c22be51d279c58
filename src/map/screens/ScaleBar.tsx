/*
 * Draws a bar that stands for a round distance, with that distance written above it. The stored
 * region and the window's width give the metres per point, from which follow the longest round
 * distance that fits and then the bar's length in points. The map type decides only the colours.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path, Text } from 'react-native-svg';
import { colors } from '../../resources/colors';
import { useAppSelector } from '../../store/hooks';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../constants';
import type { MapRegion } from '../records';

const METRES_IN_DEGREE = 111_320;
/** Points: the longest bar, the whole height, and the room that a text needs beside a short bar. */
const LONGEST = 90;
const HEIGHT = 23;
const SIDE = 8;

/**
 * A degree of longitude shrinks with the cosine of the latitude. At latitude 60, 0.036 degrees
 * across 400 points give 0.036 × 111,320 × 0.5 / 400, about 5 metres per point.
 */
const metresInPoint = ({ latitude, longitudeDelta }: MapRegion, width: number) =>
  (longitudeDelta * METRES_IN_DEGREE * Math.cos((latitude * Math.PI) / 180)) / width;

/** The longest of 1, 2, 5, 10, 20 … metres that doesn't exceed `metres`. */
const roundLength = (metres: number) => {
  // For 450 metres the power is 100; 500 is too long, so the digit is 2 and the result 200. The
  // digits run from large to small because `find` stops at the first that fits.
  const power = 10 ** Math.floor(Math.log10(metres));
  const digit = [5, 2, 1].find(candidate => candidate * power <= metres) ?? 1;
  return digit * power;
};

const textOf = (metres: number) => (metres < 1000 ? `${metres} m` : `${metres / 1000} km`);

/** A bar that shows the scale of the map. */
export const ScaleBar = () => {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const region = useAppSelector(state => state.mapReducer.region);
  const isLight = useAppSelector(({ mapReducer: { mapType } }) =>
    ['standard', 'terrain'].includes(mapType),
  );
  const perPoint = metresInPoint(region, width);
  // The lower limit of 1 keeps fractions of a metre out of the text.
  const metres = Math.max(1, roundLength(perPoint * LONGEST));
  const [ink, edge] = isLight ? [colors.brown, colors.white] : [colors.white, colors.black];
  // With 5 metres per point, 200 metres make a bar of 40 points.
  const length = metres / perPoint;
  const line = { d: `M${SIDE} 15v5h${length}v-5`, fill: 'none' };
  const text = {
    x: SIDE + length / 2,
    y: 11,
    textAnchor: 'middle',
    fontFamily: 'Roboto-Bold',
    fontSize: 12,
    children: textOf(metres),
  } as const;
  // Line and text are each drawn twice, first wide in the edge colour and then in ink, which
  // leaves an outline. The order matters, as later shapes cover earlier ones.
  return (
    <View style={[styles.place, { bottom: bottom + NAVIGATION_BOTTOM_TABS_HEIGHT + 18 }]}>
      <Svg aria-hidden width={length + 2 * SIDE} height={HEIGHT}>
        <Path {...line} stroke={edge} strokeWidth={4} strokeLinecap="square" />
        <Path {...line} stroke={ink} strokeWidth={2} />
        <Text {...text} stroke={edge} strokeWidth={3} strokeLinejoin="round" />
        <Text {...text} fill={ink} />
      </Svg>
    </View>
  );
};

/**
 * `SIDE` is subtracted because the drawing has that much empty room beside the bar, whose end thus
 * stands 20 points from the edge.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', right: 20 - SIDE, pointerEvents: 'none' },
});
