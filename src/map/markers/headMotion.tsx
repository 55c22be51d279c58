import { useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Pulsing, Turned } from '../../platform/motion';
import { colors } from '../../resources/colors';
import { turnTo } from './course';

/** The triangle has a white rim, to be seen on a dark forest. */
const ARROW = 'M12 2 21 22 12 17.5 3 22z';

type DirectionProps = {
  /** Degrees clockwise from the top of the screen. */
  course: number;
  size: number;
  color?: string;
  /** The part of the parent around which the triangle turns; by default the whole parent. */
  place?: ViewStyle;
};

/** A triangle that points in the direction of movement, from the rim of its place. */
export const Direction = ({ course, size, color = colors.red, place }: DirectionProps) => {
  const [turn, setTurn] = useState({ course, rotation: course });
  if (turn.course !== course) setTurn({ course, rotation: turnTo(turn.rotation, course) });
  return (
    <Turned rotation={turn.rotation} style={{ ...styles.layer, ...place }}>
      <Svg width={size} height={size} viewBox="2 1 20 22" style={[{ marginTop: -size }]}>
        <Path d={ARROW} fill={color} stroke={colors.white} strokeWidth={2} />
      </Svg>
    </Turned>
  );
};

const wave = { from: { opacity: 1, scale: 0.1 }, to: { opacity: 0, scale: 13 } };

/**
 * Red waves from the middle of the parent. `size` is the diameter of the dot as which a wave
 * starts.
 */
export const BarkPulse = ({ size }: { size: number }) => (
  <Pulsing
    testID="bark-pulse"
    {...wave}
    duration={500}
    style={{
      ...styles.dot,
      width: size,
      height: size,
      borderRadius: size / 2,
      margin: -size / 2,
    }}
  />
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  dot: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    backgroundColor: colors.red,
  },
});
