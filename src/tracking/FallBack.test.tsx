/*
 * Runs the component against the real reducer, with fake timers and a fake network adapter, and
 * checks which paths it requests in each app state. The expected lists also fix the order of the
 * requests.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react';
import type { AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';
import { apiClient } from '../api/client';
import { rootReducer } from '../app/rootReducer';
import { AppStateContext } from '../components/AppStateProvider';
import { FallBack } from './FallBack';

const asked: string[] = [];
apiClient.defaults.adapter = async config => {
  // Keeps the last two parts of the path, or three if it ends in "/check", and drops the query:
  // "hunt/team/check?a=1" becomes "hunt/team/check".
  const path = /(\w+\/[\w-]+(\/check)?)(\?|$)/.exec(String(config.url))?.[1] ?? '';
  if (!path.startsWith('log/')) asked.push(path);
  return { config, data: 'refused', status: 200, statusText: '', headers: {} };
};

it('refreshes the map every half minute while the app is in front', async () => {
  jest.useFakeTimers();
  const store = configureStore({ reducer: rootReducer });
  const ui = (state: AppStateStatus) => (
    <Provider store={store}>
      <AppStateContext.Provider value={state}>
        <FallBack />
      </AppStateContext.Provider>
    </Provider>
  );
  const view = render(ui('background'));
  const askedIn = async (seconds: number, state: AppStateStatus) => {
    // Emptied in place, as the adapter keeps pushing to this same array. The copy returned below
    // stays unaffected by later steps.
    asked.length = 0;
    view.rerender(ui(state));
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    return [...asked];
  };
  const atOnce = ['devices/devices-trails', 'user/notifications', 'hunt/team/check'];

  expect(await askedIn(60, 'background')).toEqual([]);
  expect(await askedIn(29, 'active')).toEqual(atOnce);
  // The clock goes on from the 29 seconds before, so this step covers seconds 29 to 60 and meets
  // the ticks at 30 and 60.
  expect(await askedIn(31, 'active')).toEqual(['devices/devices-trails', 'devices/devices-trails']);
  expect(await askedIn(60, 'inactive')).toEqual([]);
  expect(await askedIn(1, 'active')).toEqual(atOnce);
  view.unmount();
  // Proves that unmounting leaves no interval or timeout running.
  expect(jest.getTimerCount()).toBe(0);
});
