/*
 * Checks what becomes of the followed tracker and of the hidden layers when the user asks to see a
 * tracker or a team member. Each test starts from a store with a truck and a hunter among the
 * devices while device 7 is being followed. Actions then go through the real store, and the tests
 * read the map state after them.
 */
import { newStore } from '../app/testKit';
import type { DeviceRecord } from '../devices/records';
import { setDevices } from '../devices/setters';
import { setShowCompassHeading } from '../settings/setters';
import { goToTracker } from './dogs/listedTrackers';
import {
  setDisabledDogFilters,
  setDisabledVehicleFilters,
  setMapActiveTracking,
  setMapFilters,
} from './setters';
import { showMember, showTracker } from './showOnMap';

const position = { latitude: 59.3, longitude: 18.1 };
const truck: DeviceRecord = { id: 8, name: 'Truck', position };
const karin: DeviceRecord = { id: 10, name: 'Karin', hunter: true, user_id: 42, position };

/**
 * `map` reads the state anew at each call, so it shows the result of the latest dispatch. The
 * followed device 7 is neither of the two listed.
 */
const following = () => {
  const store = newStore(setDevices([truck, karin]), setMapActiveTracking('device', 7));
  return { ...store, map: () => store.getState().mapReducer };
};

it('whoever asks for somebody no longer follows the one before, nor himself by compass', () => {
  const store = following();
  store.dispatch(setShowCompassHeading(true));
  store.dispatch(showTracker(truck));
  expect(store.map().activeTracking.type).toBeNull();
  expect(store.getState().settingsReducer.showCompassHeading).toBe(false);
  // Unlike `showTracker`, this goes on to follow the tracker, which gives the next step something
  // to end.
  store.dispatch(goToTracker(truck));
  expect(store.map().activeTracking).toEqual({ type: 'device', id: 8 });
  store.dispatch(showMember(42));
  expect(store.map().activeTracking.type).toBeNull();
});

it('shows whom the filter hides, and leaves the others hidden', () => {
  const store = following();
  // The setters toggle, so this hides 7 and 8 as dogs. The truck, 8, is then hidden as a vehicle
  // too, and showing it must clear it from both lists while 7 stays.
  for (const id of [7, 8]) store.dispatch(setDisabledDogFilters(id));
  store.dispatch(setDisabledVehicleFilters(8));
  // The team layer is on at the start, so this one toggle switches it off.
  store.dispatch(setMapFilters('team'));
  store.dispatch(showTracker(truck));
  expect(store.map()).toMatchObject({ disabledDogFilters: [7], disabledVehiclesFilters: [] });
  // This member shares no position.
  store.dispatch(showMember(43));
  // No device belongs to user 43, so there is nothing to reveal and the layer stays off. User 42
  // is found through Karin's `user_id`, which brings it back.
  expect(store.map().mapFilters).not.toContain('team');
  store.dispatch(showMember(42));
  expect(store.map().mapFilters).toContain('team');
});
