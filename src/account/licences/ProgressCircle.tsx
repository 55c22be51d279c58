/*
 * Draws progress as a ring with the percentage in its middle, on a translucent layer over the
 * whole parent. A grey circle is the track; a yellow one of the same size shows `share` as a
 * single dash, turned by -90 degrees to start at the top.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';

const SIZE = 100;
const PEN = 8;
/**
 * The stroke lies half on each side of the radius: 46 + 4 just reaches the edge at 50.
 */
const RADIUS = (SIZE - PEN) / 2;
/**
 * About 289. A share of 0.25 draws a dash of about 72.
 */
const LENGTH = 2 * Math.PI * RADIUS;

/** `share` goes from 0 to 1. */
export const ProgressCircle = ({ share }: { share: number }) => {
  const ring = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: PEN, fill: 'none' };
  return (
    <View accessibilityRole="progressbar" style={styles.layer}>
      <Svg width={SIZE} height={SIZE}>
        <Circle {...ring} stroke={colors.lightGrey3} />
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
  },
  text: { position: 'absolute', fontFamily: 'Roboto-Bold', fontSize: 20, color: colors.brown },
});
