/*
 * Draws a red dot that swells and fades without end while the selector reports unread messages,
 * and nothing otherwise.
 */
import Animated, { css } from 'react-native-reanimated';
import { unreadChatMessages$ } from '../../chat/selectors';
import { colors } from '../../resources/colors';
import { useAppSelector } from '../../store/hooks';

/**
 * Each round takes the dot from 14 to 21 points (14 × 1.5) while it fades out, then starts again
 * at full size and opacity.
 */
const pulse = {
  from: { opacity: 1, transform: [{ scale: 1 }] },
  to: { opacity: 0, transform: [{ scale: 1.5 }] },
};

/** Says that a chat has something new. */
export const ChatDot = () => {
  const isUnread = useAppSelector(unreadChatMessages$);
  return isUnread ? <Animated.View testID="chat-dot" style={styles.dot} /> : null;
};

const styles = css.create({
  dot: {
    position: 'absolute',
    left: '54%',
    top: '26%',
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: colors.brown,
    backgroundColor: colors.red,
    animationName: pulse,
    animationDuration: 650,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  },
});
