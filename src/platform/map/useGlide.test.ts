/*
 * Runs `useGlide` on a fake clock in its two ways of moving a marker: frame by frame through
 * `put`, and in one go through `send`. Each test changes the place by rendering again and then
 * looks at the recorded calls.
 */
import { act, renderHook } from '@testing-library/react';
import type { LatLng } from './map.types';
import { useGlide } from './useGlide';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('moves on from where the marker is and leaves its first place to the drawing', () => {
  const moves: LatLng[] = [];
  const at = (longitude: number) => ({ latitude: 61, longitude });
  const { result, rerender } = renderHook(
    place => useGlide(place, { glide: 1000 }, { put: next => moves.push(next) }),
    { initialProps: at(10) },
  );
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
  wait(1000);
  expect(moves).toEqual([]);

  rerender(at(20));
  wait(500);
  // Half the time is half the way with this easing, so about 15 between 10 and 20.
  const halfway = moves.at(-1)?.longitude ?? 0;
  expect(halfway).toBeGreaterThan(14);
  expect(halfway).toBeLessThan(16);

  moves.length = 0;
  rerender(at(10));
  // Longer than the glide, so that the last frame puts the exact target.
  wait(1100);
  // The way back has to begin near 15, where the marker was, not at 20, where it was heading.
  expect(Math.abs((moves[0]?.longitude ?? 0) - halfway)).toBeLessThan(0.1);
  expect(moves.at(-1)).toEqual(at(10));
  expect(result.current).toEqual({ start: at(10), place: { current: at(10) } });
});

it('leaves the way to a map that can move the marker, and tells it at the end where that is', () => {
  const calls: unknown[] = [];
  const at = (longitude: number) => ({ latitude: 61, longitude });
  const mover = {
    put: (place: LatLng) => calls.push(place),
    // `push` gives the new length, which is above zero, so `send` reports true and no frames are
    // drawn.
    send: (place: LatLng, duration: number) => Boolean(calls.push([place, duration])),
  };
  const { rerender } = renderHook(place => useGlide(place, { glide: 1000 }, mover), {
    initialProps: at(10),
  });
  rerender(at(20));
  act(() => jest.advanceTimersByTime(2000));
  expect(calls).toEqual([[at(20), 1000], at(20)]);
});
