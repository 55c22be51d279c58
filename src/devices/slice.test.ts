/*
 * Sends actions through a whole store and checks what they leave in the devices state: signing
 * out, refetching, sharing, barking and redraw requests. `devices()` reads the current state at
 * each call, so a value taken before a dispatch can be compared with one taken after it. Checks
 * with `toBe` ask for the same object and those with `toEqual` for equal content; several tests
 * depend on that difference.
 */
import { newStore } from '../app/testKit';
import { setShouldRedrawDeviceMarker } from '../map/setters';
import { LOGOUT } from '../store/makeReducer';
import * as type from './records';
import {
  setDeviceResetTrailDuration,
  setDeviceTrailColor,
  setDeviceTrailDuration,
  updateBarkingDevices,
  updateBarkingDevicesBpm,
  updateBarkingDevicesToStop,
} from './setters';

const openStore = () => {
  const store = newStore();
  return { ...store, devices: () => store.getState().devicesReducer };
};

it('keeps the trail colours alone after signing out', () => {
  const store = openStore();
  const start = store.devices();
  store.dispatch(setDeviceTrailColor(7, '#285ae6'));
  store.dispatch(setDeviceTrailColor(9, '#CE6619'));
  store.dispatch(setDeviceTrailDuration(7, 600));
  store.dispatch(setDeviceResetTrailDuration(7, 600, '2027-01-01T08:00:00.000Z'));
  // Fills `devices` and `lastFetch` too, so that signing out has more to clear than the trail
  // settings.
  store.dispatch({ type: type.GET_DEVICES, payload: [{ id: 7 }] });
  expect(store.devices().trailResetDurations).toEqual({
    7: { duration: 600, expirationTime: '2027-01-01T08:00:00.000Z' },
  });

  store.dispatch({ type: LOGOUT });
  expect(store.devices()).toEqual({ ...start, trailColors: { 7: '#285ae6', 9: '#CE6619' } });
});

it('notes the time of a refresh that brought nothing new, and keeps the list', () => {
  // Month 0 is January. The time is local, like the text that the reducer formats, so the expected
  // value holds in every time zone.
  jest.useFakeTimers({ now: new Date(2027, 0, 1, 8, 0, 0) });
  const store = openStore();
  // Builds a new array with a new nested `data` at each call. Only a comparison by content can
  // find that nothing has changed.
  const fetch = () => store.dispatch({ type: type.GET_DEVICES, payload: [{ id: 7, data: {} }] });
  fetch();
  const { devices } = store.devices();
  jest.setSystemTime(new Date(2027, 0, 1, 8, 0, 30));
  fetch();
  expect(store.devices().lastFetch).toBe('2027-01-01 08:00:30');
  expect(store.devices().devices).toBe(devices);
  jest.useRealTimers();
});

it('shares the own tracker with that id, given as number or text, and nobody else', () => {
  const store = openStore();
  const own = { id: 12, myDevice: true };
  const others = [
    { id: 13, myDevice: true },
    { id: 12, myDevice: false },
  ];
  store.dispatch({ type: type.GET_DEVICES, payload: [own, ...others] });
  // The id is a text while the devices hold numbers. Two devices have the number 12, and
  // `myDevice` decides between them.
  store.dispatch({ type: type.UPDATE_DEVICE_SHARING, payload: { id: '12', value: true } });
  expect(store.devices().devices).toEqual([{ ...own, sharingPosition: true }, ...others]);
});

describe('barking', () => {
  const barks = [
    { device_id: 7, bpm: 42, stop: 0 },
    { device_id: 9, bpm: 10, stop: 1 },
  ];
  const barkingStore = () => {
    const store = openStore();
    const hear = () => {
      store.dispatch({ type: type.GET_BARKING_DEVICES, payload: [7, 9] });
      // The spread makes a new array of the same entries, so a second report is equal to the first
      // without being the same list.
      store.dispatch({ type: type.GET_BARKING_DEVICES_BPM, payload: [...barks] });
    };
    hear();
    return { ...store, hear };
  };

  it('counts anew with each report, also with an equal one', () => {
    const store = barkingStore();
    const before = store.devices();
    store.hear();
    expect(store.devices()).toEqual(before);
    // The content is equal but the array is new, which is how a reader can notice the repeated
    // report.
    expect(store.devices().barkingDevicesToStop).not.toBe(before.barkingDevicesToStop);
  });

  it('ends for one dog without touching the others', () => {
    const store = barkingStore();
    store.dispatch(updateBarkingDevices(7, false));
    store.dispatch(updateBarkingDevicesBpm(7, false));
    store.dispatch(updateBarkingDevicesToStop(9, false));
    // With `keep` true the entry of dog 7 stays, so this list loses only dog 9 by the line before.
    // The other two lists lose dog 7.
    store.dispatch(updateBarkingDevicesToStop(7, true));
    expect(store.devices()).toMatchObject({
      barkingDevices: [9],
      barkingDevicesBpm: [barks[1]],
      barkingDevicesToStop: [barks[0]],
    });
  });

  it('is no change when the list already says so', () => {
    const store = barkingStore();
    const before = store.devices();
    store.dispatch(updateBarkingDevices(7, true));
    store.dispatch(updateBarkingDevices(8, false));
    store.dispatch(updateBarkingDevicesBpm(8, false));
    // Dog 7 was already in the list and dog 8 in none, so even the state object has to be the same
    // one.
    expect(store.devices()).toBe(before);
  });
});

it('hears when the map asks the markers to redraw', () => {
  const store = openStore();
  const { mapReducer } = store.getState();
  store.dispatch(setShouldRedrawDeviceMarker(true));
  expect(store.devices()).toMatchObject({ shouldRedraw: true, shouldRedrawHunterMarker: false });
  // The action comes from the map's setters, but only the devices state answers to it; the map's
  // own state stays the same object.
  expect(store.getState().mapReducer).toBe(mapReducer);
});
