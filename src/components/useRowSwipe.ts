import { Gesture } from 'react-native-gesture-handler';
import { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { skipClick } from '../platform/skipClick';

type Options = {
  disabled?: boolean;
  /** How far the row can be moved to the left. */
  reach: number;
  onStart: () => void;
  /** A worklet that moves the released row to its place. */
  settle: (offset: SharedValue<number>, speed: number) => void;
};

/** Moves a row to the left with a finger or a mouse. */
export const useRowSwipe = ({ disabled = false, reach, onStart, settle }: Options) => {
  const offset = useSharedValue(0);
  const start = useSharedValue(0);
  const gesture = Gesture.Pan()
    .enabled(!disabled)
    .activeOffsetX([-12, 12])
    .failOffsetY([-12, 12])
    .onStart(() => {
      start.set(offset.get());
      scheduleOnRN(onStart);
      scheduleOnRN(skipClick);
    })
    .onUpdate(({ translationX }) => {
      offset.set(Math.min(0, Math.max(-reach, start.get() + translationX)));
    })
    .onEnd(({ velocityX }) => settle(offset, velocityX));
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  return { offset, gesture, moved };
};
