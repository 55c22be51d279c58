import Animated, { css } from 'react-native-reanimated';
import { colors } from '../../resources/colors';

const pulse = {
  from: { opacity: 1, transform: [{ scale: 0.1 }] },
  to: { opacity: 0, transform: [{ scale: 13 }] },
};

/** Red waves from the middle of its parent; `size` is the dot that they start as. */
export const BarkPulse = ({ size }: { size: number }) => (
  <Animated.View
    testID="bark-pulse"
    style={[styles.dot, { width: size, height: size, borderRadius: size / 2, margin: -size / 2 }]}
  />
);

const styles = css.create({
  dot: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    backgroundColor: colors.red,
    animationName: pulse,
    animationDuration: 500,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
});
