import { useEffect, useRef, useState } from 'react';
import { Easing } from 'react-native';
import type { LatLng, MarkerProps } from './map.types';

const ease = Easing.inOut(Easing.quad);

const between = (from: LatLng, to: LatLng, share: number): LatLng => ({
  latitude: from.latitude + (to.latitude - from.latitude) * share,
  longitude: from.longitude + (to.longitude - from.longitude) * share,
});

/**
 * Moves a marker to each new place in so many milliseconds. React draws nothing meanwhile: to it the
 * marker stays where it first stood: at `start`. Where it is now stands in `place`.
 */
export const useGlide = (
  { latitude, longitude }: LatLng,
  { glide: duration, isSteady }: Pick<MarkerProps, 'glide' | 'isSteady'>,
  move: (place: LatLng) => void,
) => {
  const [start] = useState({ latitude, longitude });
  const place = useRef(start);
  const step = useRef(move);
  useEffect(() => {
    step.current = move;
  });
  useEffect(() => {
    const from = place.current;
    const to = { latitude, longitude };
    if (!duration || (from.latitude === latitude && from.longitude === longitude)) return;
    const began = performance.now();
    const draw = () => {
      const share = Math.min(1, (performance.now() - began) / duration);
      place.current = share < 1 ? between(from, to, isSteady ? share : ease(share)) : to;
      step.current(place.current);
      if (share < 1) frame = requestAnimationFrame(draw);
    };
    let frame = requestAnimationFrame(draw);
    return () => cancelAnimationFrame(frame);
  }, [latitude, longitude, duration, isSteady]);
  return { start, place };
};
