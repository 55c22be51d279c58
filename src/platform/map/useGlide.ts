import { useEffect, useRef, useState } from 'react';
import { Easing } from 'react-native';
import type { LatLng, MarkerProps } from './map.types';

type Mover = {
  put: (place: LatLng) => void;
  /**
   * For a map that can move a marker by itself: one call in place of sixty. Gives false when the
   * map can't do so now.
   */
  send?: (place: LatLng, duration: number) => boolean;
};

const between = (from: LatLng, to: LatLng, share: number): LatLng => ({
  latitude: from.latitude + (to.latitude - from.latitude) * share,
  longitude: from.longitude + (to.longitude - from.longitude) * share,
});

/** Moves the marker a little further with each frame; returns what ends that. */
const moveByFrames = (
  [from, to]: [LatLng, LatLng],
  duration: number,
  ease: (share: number) => number,
  put: Mover['put'],
) => {
  const began = performance.now();
  const draw = () => {
    const share = Math.min(1, (performance.now() - began) / duration);
    put(share < 1 ? between(from, to, ease(share)) : to);
    if (share < 1) frame = requestAnimationFrame(draw);
  };
  let frame = requestAnimationFrame(draw);
  return () => cancelAnimationFrame(frame);
};

/**
 * Moves a marker to each new place in so many milliseconds. React draws nothing meanwhile: for
 * React the marker stays at `start`, where it first stood. `place` holds where the marker is now.
 */
export const useGlide = (
  { latitude, longitude }: LatLng,
  { glide: duration, isSteady }: Pick<MarkerProps, 'glide' | 'isSteady'>,
  mover: Mover,
) => {
  const [start] = useState({ latitude, longitude });
  const place = useRef(start);
  const latest = useRef(mover);
  useEffect(() => {
    latest.current = mover;
  });
  useEffect(() => {
    const from = place.current;
    const to = { latitude, longitude };
    if (!duration || (from.latitude === latitude && from.longitude === longitude)) return;
    const put = (next: LatLng) => {
      place.current = next;
      latest.current.put(next);
    };
    // Maps start and end each move gently, so a marker that goes from place to place would halt at
    // each of them.
    if (isSteady) return moveByFrames([from, to], duration, Easing.linear, put);
    if (!latest.current.send?.(to, duration))
      return moveByFrames([from, to], duration, Easing.inOut(Easing.quad), put);
    place.current = to;
    // A map that is made anew shows the marker where it was last put.
    const timer = setTimeout(put, duration, to);
    return () => clearTimeout(timer);
  }, [latitude, longitude, duration, isSteady]);
  return { start, place };
};
