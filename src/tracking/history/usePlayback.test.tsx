/*
 * Drives the usePlayback hook against a store under fake timers. Play, drags and presses on the
 * map change the hook or the store, the clock is then moved by hand, and the tests compare the
 * slider's position with the point that the map shows.
 */
import { act, renderHook } from '@testing-library/react';
import { InApp, newStore } from '../../app/testKit';
import type { HistoryPoint } from '../records';
import { goToHistoryPoint, setHistoryData, setHistoryMotionSpeed } from '../setters';
import { usePlayback } from './usePlayback';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const open = (length: number) => {
  const coords = Array.from({ length }, () => ({}) as HistoryPoint);
  const route = { coords, nodes: [], totalDistance: 0, topSpeed: 0, bpm: 0, barkingTime: 0 };
  const store = newStore(setHistoryData([route]), setHistoryMotionSpeed(125));
  const { result } = renderHook(usePlayback, {
    wrapper: ({ children }) => <InApp store={store}>{children}</InApp>,
  });
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
  const press = (point: number) => act(() => store.dispatch(goToHistoryPoint(point)));
  const shown = () => store.getState().hunterInfoReducer;
  return { film: () => result.current, wait, press, shown };
};

it('goes from point to point at its pace and ends at the last one', () => {
  const { film, wait, shown } = open(100);
  act(film().play);
  // Each step needs a wait of its own: the timer for the next one is set only after React has
  // rendered the last.
  for (let step = 0; step < 98; step++) wait(125);
  expect(shown()).toMatchObject({ historyActiveIndex: 98, historyActiveSliderIndex: 98 });
  expect(film().isPlaying).toBe(true);
  wait(125);
  expect(film()).toMatchObject({ position: 99, isPlaying: false, canPlay: false });
});

it('goes where the thumb rests, or to the point that is chosen before', () => {
  const { film, wait, press, shown } = open(100);
  act(() => film().drag(10));
  wait(400);
  // Moving the thumb after 400 ms starts the 500 ms rest anew, so 400 ms later the map still shows
  // 0.
  act(() => film().drag(20));
  wait(400);
  expect([film().position, shown().historyActiveIndex]).toEqual([20, 0]);
  wait(100);
  expect(shown().historyActiveIndex).toBe(20);

  // The press cancels the pending jump to 50.
  act(() => film().drag(50));
  press(0);
  wait(500);
  expect([film().position, shown().historyActiveIndex]).toEqual([0, 0]);

  // Play moves on from 50 after 125 ms, before the rest is over, and takes the map along.
  act(() => film().drag(50));
  act(film().play);
  wait(125);
  expect([film().position, shown().historyActiveIndex]).toEqual([51, 51]);
  press(99);
  wait(125);
  expect(film()).toMatchObject({ position: 99, isPlaying: false });
});
