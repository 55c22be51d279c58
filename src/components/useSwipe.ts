import { useState } from 'react';
import { type GestureResponderEvent, PanResponder } from 'react-native';
import { skipClick } from '../platform/skipClick';
import { useFn } from '../resources/utils/hooks';

const STARTS_AT = 10;
const COUNTS_FROM = 60;

type Way = { dx: number; dy: number };

const isLonger = ({ dx, dy }: Way, length: number) => Math.max(Math.abs(dx), Math.abs(dy)) > length;

/** A finger scrolls by itself whatever lies side by side; a mouse would have no way to do it. */
export const isMouseSideways = ({ dx, dy }: Way, { nativeEvent }: GestureResponderEvent) =>
  'type' in nativeEvent && nativeEvent.type === 'mousemove' && Math.abs(dx) > Math.abs(dy);

/**
 * Handlers for a view that is swept away in any direction. A list that scrolls in it goes first, and so
 * does a view within that has handlers of its own for those swipes that are `meant` for it.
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
