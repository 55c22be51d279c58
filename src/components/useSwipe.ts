import { useState } from 'react';
import { type GestureResponderEvent, PanResponder } from 'react-native';
import { skipClick } from '../platform/skipClick';
import { useFn } from '../resources/utils/hooks';

const STARTS_AT = 10;
const COUNTS_FROM = 60;

type Way = { dx: number; dy: number };

const isLonger = ({ dx, dy }: Way, length: number) => Math.max(Math.abs(dx), Math.abs(dy)) > length;

/** True for a sideways drag with the mouse. A finger scrolls pages by itself, a mouse could not. */
export const isMouseSideways = ({ dx, dy }: Way, { nativeEvent }: GestureResponderEvent) =>
  'type' in nativeEvent && nativeEvent.type === 'mousemove' && Math.abs(dx) > Math.abs(dy);

/**
 * Handlers for a view that can be swept away in any direction. A scrolling list inside it goes
 * first, and so does a view inside it that has handlers of its own for the swipes that are `meant`
 * for it.
 */
export const useSwipe = (
  onSwipe: (way: Way) => void,
  isMeant?: (way: Way, event: GestureResponderEvent) => boolean,
) => {
  const swipe = useFn(onSwipe);
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (event, way) =>
        isLonger(way, STARTS_AT) && (!isMeant || isMeant(way, event)),
      onPanResponderTerminationRequest: () => !isMeant,
      onPanResponderRelease: (_, way) => {
        if (!isLonger(way, COUNTS_FROM)) return;
        skipClick();
        swipe(way);
      },
    }),
  );
  return panHandlers;
};
