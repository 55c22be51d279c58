/*
 * Counts the loads within twelve seconds of fake time, while the app's state and the screen's
 * focus change from render to render.
 */
import { useIsFocused } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import type { AppStateStatus } from 'react-native';
import { InApp, signedIn } from '../app/testKit';
import { setNetworkConnection } from '../settings/setters';
import { useFresh } from './useFresh';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(),
}));
jest.useFakeTimers();

const load = jest.fn();
const Screen = () => {
  useFresh(load, 5000);
  return null;
};

it('loads nothing below another screen or in the pocket, and at once when it is back', () => {
  const store = signedIn();
  // Without a connection the hook would load once on return and set no timer.
  store.dispatch(setNetworkConnection(true));
  const ui = (appState: AppStateStatus) => (
    <InApp {...{ store, appState }}>
      <Screen />
    </InApp>
  );
  jest.mocked(useIsFocused).mockReturnValue(true);
  const { rerender } = render(ui('active'));
  const loadsAfter = (state: AppStateStatus, isFocused = true) => {
    // Cleared before the render, so that the load on return is counted too.
    load.mockClear();
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    rerender(ui(state));
    act(() => jest.advanceTimersByTime(12_000));
    return load.mock.calls.length;
  };
  expect(loadsAfter('background')).toBe(0);
  // One load at once, then one each at 5 and 10 seconds; the next would come at 15.
  expect(loadsAfter('active')).toBe(3);
  expect(loadsAfter('active', false)).toBe(0);
  expect(loadsAfter('active')).toBe(3);
});
