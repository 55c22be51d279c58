import { useState } from 'react';
import { PanResponder } from 'react-native';
import { skipClick } from '../platform/skipClick';
import { useFn } from '../resources/utils/hooks';

const STARTS_AT = 10;
const COUNTS_FROM = 60;

type Way = { dx: number; dy: number };

const isLonger = ({ dx, dy }: Way, length: number) => Math.max(Math.abs(dx), Math.abs(dy)) > length;

/** Handlers for a view that is swept away in any direction. A list that scrolls in it goes first. */
export const useSwipe = (onSwipe: () => void) => {
  const swipe = useFn(onSwipe);
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, way) => isLonger(way, STARTS_AT),
      onPanResponderRelease: (_, way) => {
        if (!isLonger(way, COUNTS_FROM)) return;
        skipClick();
        swipe();
      },
    }),
  );
  return panHandlers;
};
