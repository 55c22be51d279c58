/*
 * Draws a white disc with a grey ring, a coloured arc over it for the part that is done, and the
 * rounded percentage in the middle. The constants below fix the geometry, and `share` alone sets
 * the length of the arc.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { colors } from '../resources/colors';
import { Text } from './Text';

const SIZE = 100;
const PEN = 8;
/**
 * A stroke lies half outside its radius: (100 - 8) / 2 = 46, and 46 + 4 = 50 just reaches the
 * edge, so nothing is cut off.
 */
const RADIUS = (SIZE - PEN) / 2;
/**
 * The way round the ring, about 289. A share of 0.25 gives a dash of about 72, and the gap of 289
 * after it leaves no room for a second dash.
 */
const LENGTH = 2 * Math.PI * RADIUS;

type Props = {
  /** The part that is done, from 0 to 1. */
  share: number;
  style?: StyleProp<ViewStyle>;
};

/** Shows progress over the content that waits for it, and lets touches through. */
export const ProgressCircle = ({ share, style }: Props) => {
  const ring = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: PEN, fill: 'none' };
  // SVG begins a circle at three o'clock. The turn by -90 degrees about the centre lets the arc
  // begin at the top.
  return (
    <View accessibilityRole="progressbar" style={[styles.layer, style]}>
      <Svg width={SIZE} height={SIZE}>
        <Circle {...ring} fill={colors.white} stroke={colors.lightGrey3} />
        <Circle
          {...ring}
          stroke={colors.yelow}
          strokeLinecap="round"
          transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
          strokeDasharray={`${share * LENGTH} ${LENGTH}`}
        />
      </Svg>
      <Text style={styles.text}>{Math.round(share * 100)}%</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(248,248,248,0.85)',
    pointerEvents: 'none',
  },
  text: { position: 'absolute', fontFamily: 'Roboto-Bold', fontSize: 20, color: colors.brown },
});
