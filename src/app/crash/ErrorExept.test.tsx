import { act, render } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { restartApp } from '../../platform/restartApp';
import ErrorExept from './ErrorExept';

jest.mock('../../platform/restartApp', () => ({ restartApp: jest.fn() }));

it('starts the app anew for whoever comes back, but not after a permission dialog that only flashed', () => {
  jest.useFakeTimers();
  const state = jest.spyOn(document, 'visibilityState', 'get');
  const turn = (now: DocumentVisibilityState) => {
    state.mockReturnValue(now);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  };
  const leaveFor = (time: number) => {
    turn('hidden');
    jest.advanceTimersByTime(time);
    turn('visible');
  };
  turn('visible');
  const insets = { top: 0, right: 0, bottom: 0, left: 0 };
  render(
    <SafeAreaInsetsContext value={insets}>
      <ErrorExept />
    </SafeAreaInsetsContext>,
  );
  leaveFor(200);
  expect(restartApp).not.toHaveBeenCalled();
  leaveFor(5000);
  expect(restartApp).toHaveBeenCalledTimes(1);
});
