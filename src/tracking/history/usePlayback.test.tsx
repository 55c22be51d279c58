import { act, renderHook } from '@testing-library/react';
import { InApp, newStore } from '../../app/testKit';
import type { HistoryPoint } from '../records';
import { setHistoryData, setHistoryMotionSpeed } from '../setters';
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
  return { film: () => result.current, wait, shown: () => store.getState().hunterInfoReducer };
};

it('goes from point to point at its pace and ends at the last one', () => {
  const { film, wait, shown } = open(100);
  act(film().play);
  for (let step = 0; step < 98; step++) wait(125);
  expect(shown()).toMatchObject({ historyActiveIndex: 98, historyActiveSliderIndex: 98 });
  expect(film().isPlaying).toBe(true);
  wait(125);
  expect(film()).toMatchObject({ position: 99, isPlaying: false, canPlay: false });
});

it('goes where the thumb rests, unless the film is started before', () => {
  const { film, wait, shown } = open(100);
  act(() => film().drag(10));
  wait(400);
  act(() => film().drag(20));
  wait(400);
  expect([film().position, shown().historyActiveIndex]).toEqual([20, 0]);
  wait(100);
  expect(shown().historyActiveIndex).toBe(20);

  act(() => film().drag(50));
  act(film().play);
  wait(125);
  expect(film().position).toBe(21);
});
