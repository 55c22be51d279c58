/*
 * Moves one mounted component between app states under a fake clock and lists the requests each
 * stretch of time brings. The steps build on each other, because the timer runs on from one to the
 * next.
 */
import { act, render } from '@testing-library/react';
import type { AppStateStatus } from 'react-native';
import { answering, InApp, signedIn } from '../../app/testKit';
import { FallBack } from './FallBack';

it('refreshes the map every half minute while the app is in front', async () => {
  jest.useFakeTimers();
  const store = signedIn();
  const ui = (state: AppStateStatus) => (
    <InApp store={store} appState={state}>
      <FallBack />
    </InApp>
  );
  const view = render(ui('background'));
  // Fresh answers are set up at each call, so the list covers this stretch alone.
  const askedIn = async (seconds: number, state: AppStateStatus) => {
    const { asked } = answering({});
    view.rerender(ui(state));
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    return asked();
  };
  const devices = 'GET devices/devices-trails';
  const atOnce = [devices, 'GET user/notifications', 'GET hunt/team/check'];

  expect(await askedIn(60, 'background')).toEqual([]);
  expect(await askedIn(29, 'active')).toEqual(atOnce);
  // The state stays active, so the timer isn't restarted: with the 29 seconds before, it fires at
  // 30 and at 60.
  expect(await askedIn(31, 'active')).toEqual([devices, devices]);
  expect(await askedIn(60, 'inactive')).toEqual([]);
  expect(await askedIn(1, 'active')).toEqual(atOnce);
  view.unmount();
  // A timer left over here would go on fetching after the map is gone.
  expect(jest.getTimerCount()).toBe(0);
});
