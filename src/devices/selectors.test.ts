/*
 * Checks the device selectors against a store filled with nine devices: own, shared and hunter
 * ones, of two models, with good, zero, text and missing positions. Tests open their own store,
 * dispatch plain actions and read the selectors from the resulting state, so the reducers take
 * part too. Most expectations are ids in order, which shows filtering and sorting at once. The
 * last test compares by identity instead.
 */
import { SET_USER } from '../account/records';
import { newStore } from '../app/testKit';
import { setAllDogFiltersDisabled, setAllVehicleFiltersDisabled } from '../map/setters';
import type { RootState } from '../store/types';
import { sharingActionType } from '../tracking/records';
import { KALLO, VINTO } from './models';
import { GET_DEVICES } from './records';
import * as select from './selectors';
import { setDeviceTrailDuration } from './setters';

/**
 * The coordinates are `unknown` so that a latitude can also be a text, as for device 3.
 */
const at = (latitude: unknown, longitude: unknown = 18) => ({ position: { latitude, longitude } });
const own = { myDevice: true, hunter: false, model: VINTO };
const shared = { myDevice: false, hunter: false };
const hunter = { myDevice: false, hunter: true };

/**
 * The order of the spreads matters: Truck names its model after `...own`, so KALLO replaces VINTO.
 * Stray has neither flag and therefore belongs to no group.
 */
const devices = [
  { id: 1, name: 'anna', ...own, ...at(59), status: 'online' },
  { id: 2, name: 'bert', ...own, ...at(0), sharingPosition: true },
  { id: 3, name: 'Bert', ...own, ...at('59'), status: 'offline' },
  { id: 4, name: 'Truck', ...own, model: KALLO, ...at(59), sharingPosition: true },
  { id: 5, name: 'Rex', ...shared, ...at(59) },
  { id: 6, name: 'Van', ...shared, model: KALLO, ...at(59) },
  { id: 7, name: 'Ulla', ...hunter, ...at(0) },
  { id: 8, name: 'Olle', ...hunter, position: null },
  { id: 9, name: 'Stray', ...at(59) },
];

const openStore = () => {
  const store = newStore();
  store.dispatch({ type: GET_DEVICES, payload: devices });
  return store;
};

/**
 * A group without devices is absent from the grouped result, so a missing list counts as an empty
 * one.
 */
const ids = (list: { id?: number }[] = []) => list.map(({ id }) => id);

// Device 2 has latitude 0 and device 3 has its latitude as text, so neither is a tracker with a
// place. Ulla, also at latitude 0, does stay among the people. Olle sorts before Ulla, hence 8
// before 7.
it.each<[string, (state: RootState) => { id?: number }[], number[]]>([
  ['own dogs, capitals first', select.userDevices$, [3, 1, 2]],
  ['own vehicles', select.userVehicles$, [4]],
  ['own dogs online', select.onlineDevices$, [1]],
  ['people', select.hunterDevices$, [8, 7]],
  ['own dogs that nobody else sees', select.notSharedDevices$, [1, 3]],
  ['own devices that others see', select.sharedDevices$, [2, 4]],
  ['people with a place, the equator included', select.filteredHunterDevices$, [7]],
  ['trackers with a place', select.filteredDogDevices$, [1, 4, 5, 6, 9]],
])('%s', (_, selector, expected) => {
  expect(ids(selector(openStore().getState()))).toEqual(expected);
});

it('groups own dogs, shared trackers and own vehicles', () => {
  const state = openStore().getState();
  // Sections keep the order of the store, 1, 2, 3, and not the name order that `userDevices$`
  // gives.
  const titles = select.devicesSections$(state).map(({ title, data }) => [title, ids(data)]);
  expect(titles).toEqual([
    ['myDevices', [1, 2, 3]],
    ['sharedDevices', [5, 6]],
    ['myVehicles', [4]],
  ]);
  expect(Object.keys(select.groupedDogDevices$(state))).toEqual(['myDevices', 'sharedDevices']);
  expect(ids(select.groupedVehicleDevices$(state).myVehicles)).toEqual([4]);

  const empty = newStore().getState();
  expect(select.groupedDevices$(empty)).toEqual({});
  expect(select.devicesSections$(empty)).toEqual([]);
});

it('hides whoever is on a list: a shared vehicle stands among the dogs', () => {
  const store = openStore();
  // Of the located trackers 1, 4, 5, 6 and 9, this list takes out 5 and the vehicle 6, and the
  // next one takes out 4.
  store.dispatch(setAllDogFiltersDisabled([5, 6]));
  store.dispatch(setAllVehicleFiltersDisabled([4]));
  expect(ids(select.filteredDogDevices$(store.getState()))).toEqual([1, 9]);
});

it('draws the trails of shown devices whose trail length is not 0', () => {
  const store = openStore();
  // The first id is a text while the hidden list below holds the number 1, so the trail disappears
  // only if the selector converts it. Trail 4 gets no duration at all and is still drawn.
  const trails = ['1', 2, 3, 4].map(device_id => ({ device_id, positions: [] }));
  store.dispatch({ type: sharingActionType.getDeviceTrails, payload: trails });
  store.dispatch(setDeviceTrailDuration(2, 0));
  store.dispatch(setDeviceTrailDuration(3, 600));
  store.dispatch(setAllVehicleFiltersDisabled([1]));
  const shown = select.filteredDevicesTrails$(store.getState());
  expect(shown.map(({ device_id }) => device_id)).toEqual([3, 4]);
});

it('puts the user before the other people', () => {
  const store = openStore();
  store.dispatch({ type: SET_USER, payload: { id: 42, name: 'Zoe', email: 'zoe@example.com' } });
  const [user, ...others] = select.userAndHunters$(store.getState());
  // The email is not passed on. `icon` and `photo` are undefined here, which `toEqual` ignores.
  expect(user).toEqual({ id: 42, name: 'Zoe' });
  expect(ids(others)).toEqual([8, 7]);
});

it('gives the same lists back as long as nobody in them changed', () => {
  const store = openStore();
  const lists = () =>
    [
      select.userDevices$,
      select.userVehiclesIds$,
      select.hunterDevices$,
      select.groupedVehicleDevices$,
      select.filteredHunterDevices$,
    ].map(selector => selector(store.getState()));
  const before = lists();
  // Every device becomes a new object, but only device 5 has new content. The lists can stay the
  // same only if equal content is recognised on the way.
  const moved = devices.map(device => (device.id === 5 ? { ...device, ...at(60) } : { ...device }));
  store.dispatch({ type: GET_DEVICES, payload: moved });
  // Index 2 is device 5 in 1, 4, 5, 6, 9, which proves that the move did arrive.
  expect(select.filteredDogDevices$(store.getState())[2].position.latitude).toBe(60);
  lists().forEach((list, index) => {
    expect(list).toBe(before[index]);
  });
});
