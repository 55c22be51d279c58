import { useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import type { Look, Motion } from './motion.types';

// Not by styles: the browser reports each start, round and end of those to React, and while something
// pulses it has the page draw frames for that, all day long.

const keyframe = ({ opacity, scale = 1 }: Look) => ({ opacity, transform: `scale(${scale})` });

export const Pulsing = (({ from, to, duration, ...rest }) => {
  const view = useRef<ViewInstance>(null);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const looks = [keyframe(from), keyframe(to)];
    const motion = element.animate(looks, { duration, iterations: Number.POSITIVE_INFINITY });
    return () => motion.cancel();
  }, [from, to, duration]);
  return <View ref={view} {...rest} />;
}) satisfies Motion['Pulsing'];

const rotate = (degrees: number) => ({ transform: `rotate(${degrees}deg)` });

const turn = { duration: 500, easing: 'ease' };

/**
 * Degrees. Nobody sees a smaller turn, but each one costs the page a layer of its own and work in every
 * frame.
 */
const SEEN = 10;

export const Turned = (({ rotation, style, children }) => {
  const view = useRef<ViewInstance>(null);
  const last = useRef<{ from: number; to: number; motion?: Animation }>({ from: 0, to: rotation });
  useLayoutEffect(() => {
    const { from, to, motion } = last.current;
    if (rotation === to) return;
    const element = view.current as unknown as HTMLElement;
    // A content that still turns goes on from where it is.
    const share = motion?.effect?.getComputedTiming().progress ?? 1;
    const start = from + (to - from) * share;
    motion?.cancel();
    const isSeen = Math.abs(rotation - start) > SEEN;
    last.current = {
      from: start,
      to: rotation,
      motion: isSeen ? element.animate([rotate(start), rotate(rotation)], turn) : undefined,
    };
  }, [rotation]);
  return (
    <View ref={view} style={[style, { transform: [{ rotate: `${rotation}deg` }] }]}>
      {children}
    </View>
  );
}) satisfies Motion['Turned'];
