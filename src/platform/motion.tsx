/*
 * Builds the app's movements from Reanimated's CSS animations and transitions, so that components
 * only state the looks or the rotation.
 */
import Animated, { css } from 'react-native-reanimated';
import type { Look, Motion } from './motion.types';

/**
 * Without a scale the look gets 1, so both keyframes have a transform of the same form.
 */
const keyframe = ({ opacity, scale = 1 }: Look) => ({ opacity, transform: [{ scale }] });

export const Pulsing = (({ from, to, duration, style, ...view }) => (
  <Animated.View
    {...view}
    style={[
      styles.pulsing,
      style,
      {
        animationName: { from: keyframe(from), to: keyframe(to) },
        animationDuration: duration,
      },
    ]}
  />
)) satisfies Motion['Pulsing'];

export const Turned = (({ rotation, style, children }) => (
  <Animated.View style={[styles.turned, style, { transform: [{ rotate: `${rotation}deg` }] }]}>
    {children}
  </Animated.View>
)) satisfies Motion['Turned'];

/**
 * Each round of the pulse starts again at `from`, so the looks should meet if no jump is to show.
 * A new rotation takes half a second.
 */
const styles = css.create({
  pulsing: { animationTimingFunction: 'linear', animationIterationCount: 'infinite' },
  turned: { transitionProperty: 'transform', transitionDuration: 500 },
});
