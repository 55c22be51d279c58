/*
 * Checks, with a mocked expo-network and fake timers, that a loss reported while the app is behind
 * others is not passed on, but leads to a fresh reading once the app is in front.
 */
import { AppState } from 'react-native';
import { onReachability } from './reachability';

const mockPhone = { isConnected: true, tell: (_state: { isConnected: boolean }) => {} };

jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({ isConnected: mockPhone.isConnected }),
  addNetworkStateListener: (listener: typeof mockPhone.tell) => {
    mockPhone.tell = listener;
    return { remove: () => undefined };
  },
}));

it('calls no network lost that the phone takes only from an app behind others', async () => {
  jest.useFakeTimers();
  const heard: boolean[] = [];
  const changed = jest.spyOn(AppState, 'addEventListener');
  onReachability(connected => heard.push(connected));

  AppState.currentState = 'background';
  mockPhone.tell({ isConnected: false });
  AppState.currentState = 'active';
  for (const [, listener] of changed.mock.calls) (listener as (state: string) => void)('active');
  await jest.runAllTimersAsync();
  // One `true` is the reading at the start, the other the one taken after the return.
  expect(heard).toEqual([true, true]);

  mockPhone.tell({ isConnected: false });
  expect(heard.at(-1)).toBe(false);
});
