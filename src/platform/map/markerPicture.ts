/*
 * Decides how long a marker's picture follows its view: while `settled` differs from the current
 * `look`, or always if the view is animated.
 */
import { useEffect, useState } from 'react';
import type { UseMarkerPicture } from './markerPicture.types';

/** For how long after a change the view still moves, in milliseconds. */
const SETTLING_MS = 1000;

export const useMarkerPicture: UseMarkerPicture = (
  look,
  isAnimated = false,
  settling = SETTLING_MS,
) => {
  const [isLoaded, setIsLoaded] = useState(false);
  const [settled, setSettled] = useState('');
  // The wait starts only once the view has loaded. A new `look` within it clears the timer, so the
  // wait begins again.
  useEffect(() => {
    if (!isLoaded) return;
    const timer = setTimeout(() => setSettled(look), settling);
    return () => clearTimeout(timer);
  }, [look, isLoaded, settling]);
  return {
    tracksViewChanges: isAnimated || settled !== look,
    onLoad: () => setIsLoaded(true),
  };
};
