import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Svg, { Path } from 'react-native-svg';
import { colors } from '../resources/colors';
import { onKeys } from './onKeys';
import { Text } from './Text';

type Props = {
  /** The name of the value. */
  label: string;
  value: number;
  min?: number;
  max: number;
  /** `prefix` and `unit` stand before and behind the number. */
  prefix?: string;
  unit?: string;
  color?: string;
  /** Width of the whole slider. */
  width?: number;
  /** Called with every whole number that the knob passes. */
  onChange: (value: number) => void;
};

/** Degrees that the arc covers. The gap between its two ends is at the bottom. */
const SWEEP = 270;
const FIRST = 90 + (360 - SWEEP) / 2;

const LINE = 14;
/** From this width on the label has room inside the arc; else it stands above. */
const ROOMY = 200;
/** Size of the part that can be dragged, for a finger in a glove. */
const KNOB = 56;
const DISC = 30;

/** The point of the circle at an angle, which grows clockwise from the right. */
const pointAt = (angle: number, radius: number) => {
  const turn = (angle * Math.PI) / 180;
  return { x: radius * Math.cos(turn), y: radius * Math.sin(turn) };
};

/** How far along the arc a point lies, from 0 to 1. In the gap the nearer end counts. */
const shareAt = (x: number, y: number) => {
  const angle = (Math.atan2(y, x) * 180) / Math.PI;
  const passed = (angle - FIRST + 720) % 360;
  if (passed <= SWEEP) return passed / SWEEP;
  return passed < SWEEP + (360 - SWEEP) / 2 ? 1 : 0;
};

/** A slider in the shape of an arc, moved by its knob, by keys or by a screen reader. */
export const ArcSlider = (props: Props) => {
  const { label, value, min = 0, max, prefix = '', unit = '', onChange } = props;
  const { color = colors.yelow, width = 256 } = props;
  const held = useRef({ x: 0, y: 0 });
  const middle = width / 2;
  const radius = middle - KNOB / 2;
  const share = (value - min) / (max - min);
  const knob = pointAt(FIRST + share * SWEEP, radius);
  const height = middle + pointAt(FIRST, radius).y + KNOB / 2;
  const write = (number: number) => `${number ? prefix : ''}${number}${unit}`;

  const take = (next: number) => {
    const allowed = Math.min(max, Math.max(min, next));
    if (allowed !== value) onChange(allowed);
  };
  const drag = Gesture.Pan()
    .runOnJS(true)
    .minDistance(1)
    .onBegin(() => {
      held.current = knob;
    })
    .onUpdate(({ translationX, translationY }) => {
      const { x, y } = held.current;
      const next = shareAt(x + translationX, y + translationY);
      // A finger that passes one end of the arc must not come out at the other.
      if (Math.abs(next - share) < 0.5) take(Math.round(min + next * (max - min)));
    });

  const arc = (upTo: number) => {
    const [from, to] = [FIRST, FIRST + upTo * SWEEP].map(angle => pointAt(angle, radius));
    const isLong = upTo * SWEEP > 180 ? 1 : 0;
    return `M${middle + from.x} ${middle + from.y}A${radius} ${radius} 0 ${isLong} 1 ${middle + to.x} ${middle + to.y}`;
  };
  const line = { fill: 'none', strokeWidth: LINE, strokeLinecap: 'round' } as const;

  const isRoomy = width >= ROOMY;
  const name = <Text style={styles.label}>{label}</Text>;

  return (
    <View style={{ width }}>
      {!isRoomy && name}
      <View
        accessible
        tabIndex={0}
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        aria-valuemin={min}
        aria-valuemax={max}
        aria-valuenow={value}
        aria-valuetext={write(value)}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent: { actionName } }) =>
          take(value + (actionName === 'increment' ? 1 : -1))
        }
        {...onKeys({
          ArrowRight: () => take(value + 1),
          ArrowUp: () => take(value + 1),
          ArrowLeft: () => take(value - 1),
          ArrowDown: () => take(value - 1),
        })}
        style={{ width, height }}
      >
        <Svg width={width} height={height} style={[styles.still]}>
          <Path d={arc(1)} stroke={colors.lightGrey3} {...line} />
          {share > 0 && <Path d={arc(share)} stroke={color} {...line} />}
        </Svg>
        <View style={[styles.middle, { height: width }]}>
          <Text style={[styles.value, { fontSize: radius * 0.42 }]}>{write(value)}</Text>
          {isRoomy && name}
        </View>
        <View style={[styles.ends, { width: radius * 2 }]}>
          <Text style={styles.end}>{write(min)}</Text>
          <Text style={styles.end}>{write(max)}</Text>
        </View>
        <GestureDetector gesture={drag} touchAction="none">
          <View style={[styles.knob, { left: radius + knob.x, top: radius + knob.y }]}>
            <View style={[styles.disc, { backgroundColor: color }]} />
          </View>
        </GestureDetector>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
  middle: {
    position: 'absolute',
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  value: { fontFamily: 'Roboto-Bold', color: colors.brown },
  label: { fontSize: 15, textAlign: 'center', color: colors.textLight },
  ends: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'none',
  },
  end: { fontSize: 13, color: colors.textLight },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    alignItems: 'center',
    justifyContent: 'center',
    cursor: 'pointer',
  },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    borderWidth: 4,
    borderColor: colors.white,
    boxShadow: '0 1px 6px rgba(0,0,0,0.35)',
  },
});
