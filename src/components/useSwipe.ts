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
 * Handlers for a view that is swept in any direction, or in those that are `meant`. A list that scrolls
 * in it goes first.
 */
export const useSwipe = (
  onSwipe: (way: Way) => void,
  isMeant: (way: Way, event: GestureResponderEvent) => boolean = () => true,
) => {
  const swipe = useFn(onSwipe);
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (event, way) => isLonger(way, STARTS_AT) && isMeant(way, event),
      onPanResponderRelease: (_, way) => {
        if (!isLonger(way, COUNTS_FROM)) return;
        skipClick();
        swipe(way);
      },
    }),
  );
  return panHandlers;
};
