/*
 * Checks where the camera goes when the map opens and when the first prompt appears. The hook runs
 * against a real store, while the locating of the phone and the camera are fakes handed in as
 * options. What varies is the moment at which the devices arrive and the map is marked as loaded,
 * since that decides whether the phone's place may still move the camera.
 */
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { newStore } from '../../app/testKit';
import type { DeviceRecord } from '../../devices/records';
import { setDevices } from '../../devices/setters';
import { setMapLoaded } from '../setters';
import { useMapStart } from './useMapStart';

// Stands in for the fetching with a plain action, so opening the map sends no requests for data.
jest.mock('./loadMapData', () => ({ loadMapData: () => ({ type: 'load' }) }));

beforeEach(() => {
  jest.useFakeTimers();
});

afterEach(() => {
  jest.useRealTimers();
});

const phone = { latitude: 59.3, longitude: 18.1 };

const bella = { id: 7, name: 'Bella', position: phone };
const asleep = { id: 8, name: 'Rex' };

type When = 'before the map opens' | 'while the phone is located' | 'later';

const open = async (devicesSeen: When, device: DeviceRecord = bella) => {
  const store = newStore();
  const seeDevices = () => {
    store.dispatch(setDevices([device]));
    store.dispatch(setMapLoaded());
  };
  const centreOn = jest.fn();
  // Devices that arrive here do so after the hook has mounted but before the phone's place is
  // handed over, which is the case where the camera has already gone to the dogs.
  const requestPosition = async (goTo: (place: typeof phone) => void) => {
    if (devicesSeen === 'while the phone is located') seeDevices();
    goTo(phone);
  };
  if (devicesSeen === 'before the map opens') seeDevices();
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>{children}</Provider>
  );
  const use = ({ isReady }: { isReady: boolean }) =>
    useMapStart({ isReady, requestPosition, centreOn });
  // Mounted as not ready first, because the hook starts locating at the change to ready.
  const { rerender } = renderHook(use, { wrapper, initialProps: { isReady: false } });
  expect(centreOn).not.toHaveBeenCalled();
  // The async `act` lets the promise of `requestPosition` settle, so the answer is known and the
  // timer for the prompts is running on return.
  await act(async () => rerender({ isReady: true }));
  return { store, centreOn };
};

// Loaded before opening, it is no first sight, so the phone is centred. Loaded during the
// locating, the dogs have the camera and the phone doesn't move it. With nothing loaded yet, the
// phone is centred again.
it.each<[When, number]>([
  ['before the map opens', 1],
  ['while the phone is located', 0],
  ['later', 1],
])('the phone gives way to the first sight of the dogs: seen %s', async (seen, moves) => {
  const { centreOn } = await open(seen);
  expect(centreOn).toHaveBeenCalledTimes(moves);
});

it('goes to the phone when no tracker has a place yet', async () => {
  // Rex has no position, so the camera can't have gone to him even though the map is loaded.
  const { centreOn } = await open('while the phone is located', asleep);
  expect(centreOn).toHaveBeenCalledWith(phone);
});

it('leaves the user alone with prompts at first', async () => {
  const { store } = await open('later');
  const isAsked = () => store.getState().userReducer.showGuideDocsModal;
  // The account is years old and has no mark of having seen the guides, so the offer is due as
  // soon as the delay is over. The steps of 4900 and 100 milliseconds put its end at five seconds.
  store.dispatch({ type: 'SET_USER', payload: { id: 1, created_at: '2020-01-01' } });
  jest.advanceTimersByTime(4900);
  expect(isAsked()).toBe(false);
  jest.advanceTimersByTime(100);
  expect(isAsked()).toBe(true);
});
