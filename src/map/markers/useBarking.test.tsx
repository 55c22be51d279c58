/*
 * Runs the hook on a store and a fake clock: `watch` mounts it, and its helpers store reports, let
 * time pass and change the app's state. `who` reads the hook's result and `listed` the store's
 * list, because a pulse that ends must leave both.
 */
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import type { AppStateStatus } from 'react-native';
import { InApp, signedIn } from '../../app/testKit';
import { GET_BARKING_DEVICES, GET_BARKING_DEVICES_BPM, GET_DEVICES } from '../../devices/records';
import { useBarking } from './useBarking';

// The fake clock moves `Date` along with the timers, so the hook's check of a report's age follows
// `pass` too.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const watch = () => {
  const store = signedIn();
  let appState: AppStateStatus = 'active';
  const wrapper = ({ children }: PropsWithChildren) => (
    <InApp store={store} appState={appState}>
      {children}
    </InApp>
  );
  const { result, rerender } = renderHook(useBarking, { wrapper });
  return {
    who: () => [...result.current],
    listed: () => store.getState().devicesReducer.barkingDevices,
    /** Stores a reply of the backend: which dogs bark, and which have stopped. */
    report: (barking: number[], ended: number[] = []) =>
      act(() => {
        // A dog in both lists gets two records, both with stop 1: `report([7, 8], [7])` gives the
        // stops 1, 0, 1.
        const barks = [...barking, ...ended].map(device_id => ({
          device_id,
          bpm: 40,
          stop: ended.includes(device_id) ? 1 : 0,
        }));
        store.dispatch({ type: GET_DEVICES, payload: [] });
        store.dispatch({ type: GET_BARKING_DEVICES, payload: barking });
        store.dispatch({ type: GET_BARKING_DEVICES_BPM, payload: barks });
      }),
    pass: (time: number) => act(() => jest.advanceTimersByTime(time)),
    turn: (state: AppStateStatus) => {
      // The wrapper reads this variable when it renders, so the hook learns of the new state
      // through the rerender.
      appState = state;
      rerender();
    },
  };
};

it('pulses for 12.5 seconds after the last report', () => {
  const dogs = watch();
  dogs.report([7]);
  expect(dogs.who()).toEqual([7]);
  dogs.pass(12_000);
  // Replaces the first timer, which had 500 ms left.
  dogs.report([7]);
  dogs.pass(12_499);
  expect(dogs.who()).toEqual([7]);
  dogs.pass(1);
  expect(dogs.who()).toEqual([]);
  expect(dogs.listed()).toEqual([]);
});

it('ends at once when the backend says so, for that dog alone', () => {
  const dogs = watch();
  dogs.report([7, 8]);
  dogs.report([7, 8], [7]);
  expect(dogs.who()).toEqual([8]);
  expect(dogs.listed()).toEqual([8]);
});

it('is quiet while the app is not looked at, and goes on when it is again', () => {
  const dogs = watch();
  dogs.turn('background');
  dogs.report([7]);
  expect(dogs.who()).toEqual([]);
  dogs.turn('active');
  expect(dogs.who()).toEqual([7]);
  dogs.turn('inactive');
  expect(dogs.who()).toEqual([]);
});

it('does not begin anew with an old report when the phone wakes up', () => {
  const dogs = watch();
  dogs.report([7]);
  dogs.pass(12_000);
  dogs.turn('background');
  // A sleeping phone runs no timers.
  jest.setSystemTime(Date.now() + 3_600_000);
  // The report is now over an hour old and begins nothing, but the first timer still has 500 ms to
  // go. A pulse begun anew would outlast them.
  dogs.turn('active');
  dogs.pass(500);
  expect(dogs.who()).toEqual([]);
});
