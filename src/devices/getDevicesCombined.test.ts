/*
 * Runs getDevicesCombined in a signed-in store against a faked backend, and checks both ends: the
 * query that each request carries and what the reply leaves in the store. A test hands its reply
 * to `refresh`, which puts it in the shared `body` before it dispatches; the route reads `body`
 * when a request arrives, so a follow-up request gets the same reply. The clock is faked, and
 * requests that nobody awaits are settled by advancing it.
 */
import { storeUser } from '../account/setters';
import { answering, signedIn } from '../app/testKit';
import { setDisabledDogFilters, setDisabledVehicleFilters, setMapFilters } from '../map/setters';
import { signedOut } from '../store/makeReducer';
import {
  loadHunterData,
  setHunterInfoVisible,
  setHunterTrailDuration,
  setRestHunterTrailDuration,
} from '../tracking/setters';
import { getDevicesCombined } from './actions';
import { setDeviceResetTrailDuration, setDeviceTrailDuration } from './setters';

/**
 * Months count from 0 here, so this is 1 January 2027, 08:00 UTC.
 */
const NOW = Date.UTC(2027, 0, 1, 8);
const soon = new Date(NOW + 1000).toISOString();
const past = new Date(NOW - 1000).toISOString();
// The clock stands at NOW until a test advances it, so `soon` stays ahead and `past` behind, by
// one second each.
jest.useFakeTimers({ now: NOW });

let body: unknown;
let backend: ReturnType<typeof answering>;
// A new backend for each test, so that the requests and log entries counted below are the test's
// own.
beforeEach(() => {
  backend = answering({ 'GET devices/devices-trails': () => body });
});
const queries = () => backend.requests.map(({ query }) => query);

/**
 * `more` is spread last and so replaces the defaults, as with `myDevice: false`.
 */
const dog = (id: number, more = {}) => ({
  id,
  name: 'Rex',
  myDevice: true,
  hunter: false,
  ...more,
});
const empty = {
  devices: [],
  deviceTrails: [],
  barkingDevices: [],
  barks: [],
  hunterTrails: [],
  barkingTrails: [],
};

const open = () => {
  const store = signedIn();
  return {
    ...store,
    // Resolves once this reply is handled. A second request that the reply sets off is not
    // awaited, which is why tests advance the timers by 0 ms before they look at it.
    refresh: (reply: unknown, firstLoad?: boolean) => {
      body = reply;
      return store.dispatch(getDevicesCombined(firstLoad));
    },
    devices: () => store.getState().devicesReducer,
    info: () => store.getState().hunterInfoReducer,
  };
};

it('asks for the trails that are shown, in their lengths', async () => {
  const store = open();
  await store.refresh(empty);
  // Object keys are strings, hence Number(id); integer keys also come in ascending order, whatever
  // order they are written in.
  for (const [id, seconds] of Object.entries({ 12: 3600, 5: 600, 9: 1800, 7: 0 }))
    store.dispatch(setDeviceTrailDuration(Number(id), seconds));
  // Both resets are still running, but only that of 12 is expected in the query, because 5 is
  // filtered out below.
  for (const id of [5, 12]) store.dispatch(setDeviceResetTrailDuration(id, 600, soon));
  // A reset with the duration -1 is not sent, while the tracker's own length of 0 still is.
  store.dispatch(setDeviceResetTrailDuration(7, -1, soon));
  // This reset has expired, so `resetHunters` stays empty although the hunter's trail is asked
  // for.
  store.dispatch(setRestHunterTrailDuration(42, 600, past));
  store.dispatch(setHunterTrailDuration(42, 600));
  // Hidden vehicles and dogs end up in one list, '5,9', and both drop out of `from`.
  store.dispatch(setDisabledVehicleFilters(9));
  store.dispatch(setDisabledDogFilters(5));
  store.dispatch(setMapFilters('team'));
  await store.refresh(empty);

  const layers = [
    'korvalun',
    'tags',
    'hunting_ground',
    'forbidden_area',
    'sub_area',
    'dogGeofences',
  ];
  // toEqual ignores the order of keys in an object, so the order of the parameters is checked
  // apart.
  expect(Object.keys(queries()[0])).toEqual([
    'version',
    'resetHunters',
    'resetDevices',
    'dogFilters',
    'filters',
    'hunterFrom',
    'from',
  ]);
  expect(queries()).toEqual([
    {
      version: '2',
      resetHunters: '{}',
      resetDevices: '{}',
      dogFilters: '',
      filters: JSON.stringify(['team', ...layers]),
      hunterFrom: '[]',
      from: '{}',
    },
    {
      version: '2',
      resetHunters: '{}',
      resetDevices: `{"12":{"duration":600,"expirationTime":"${soon}"}}`,
      dogFilters: '5,9',
      filters: JSON.stringify(layers),
      hunterFrom: '{"42":600}',
      from: '{"7":0,"12":3600}',
    },
  ]);
});

it('takes the own trail settings from the first reply that comes and asks again with them', async () => {
  const store = open();
  const devices = [
    dog(7, { data: { trail_duration: 1800, trail_color: '#285ae6' } }),
    dog(8, { data: {} }),
    dog(9, { myDevice: false, data: { trail_duration: 600 } }),
  ];
  // The failed request leaves the first load pending, so the next reply brings the settings
  // although its call doesn't ask for a first load.
  await store.refresh(new Error('lost'), true);
  await store.refresh({ ...empty, devices });
  await jest.advanceTimersByTimeAsync(0);
  // Tracker 8 has no settings and gets length 0 and the default colour. Tracker 9 isn't the user's
  // own; toMatchObject would overlook an extra entry for it, but the queries below would show it.
  expect(store.devices()).toMatchObject({
    devices,
    trailDurations: { 7: 1800, 8: 0 },
    trailColors: { 7: '#285ae6', 8: '#CE6619' },
  });
  expect(queries().map(({ from }) => from)).toEqual(['{}', '{}', '{"7":1800,"8":0}']);

  // Another tracker comes later.
  await store.refresh({
    ...empty,
    devices: [...devices, dog(10, { data: { trail_duration: 600 } })],
  });
  // Tracker 10 has no stored length yet and brings 600, so one more request follows. The 0 stored
  // for 8 counts as known.
  await jest.advanceTimersByTimeAsync(0);
  expect(
    queries()
      .slice(3)
      .map(({ from }) => from),
  ).toEqual(['{"7":1800,"8":0}', '{"7":1800,"8":0,"10":600}']);
});

it('counts each report of barking, also when the reply is the same', async () => {
  const store = open();
  const reply = { ...empty, barkingDevices: [7], barks: [{ device_id: 7, bpm: 40 }] };
  await store.refresh(reply);
  const { barkingDevices } = store.devices();
  await store.refresh(reply);
  // Compares identity, not content: an equal list must still be a new one.
  expect(store.devices().barkingDevices).not.toBe(barkingDevices);
});

it.each([
  ['a refusal', 'HTTP 400 Bad Request'],
  ['a record without devices', { status: 500 }],
  ['trails that are no list', { ...empty, deviceTrails: 'none' }],
])('keeps what is on the map and logs %s', async (_what, refusal) => {
  const store = open();
  await store.refresh({ ...empty, devices: [dog(7)] });
  const before = store.getState();
  await store.refresh(refusal);
  await jest.advanceTimersByTimeAsync(0);
  expect(store.getState()).toEqual(before);
  // One entry for the one refused reply. The error is the body as JSON, so the plain text is
  // logged in quotes.
  expect(backend.logged).toEqual([
    expect.objectContaining({ method: 'getDevicesCombined', error: JSON.stringify(refusal) }),
  ]);
});

it('leaves out what cannot be drawn and keeps the rest', async () => {
  const store = open();
  const point = { latitude: 61, longitude: 15 };
  // Only the last of the four points has two usable coordinates.
  const line = [null, { ...point, latitude: null }, { ...point, longitude: 'east' }, point];
  await store.refresh({
    devices: [null, 'Rex', dog(7, { name: 12 }), dog(8, { name: null })],
    deviceTrails: [null, { device_id: 7 }, { device_id: 8, positions: line }],
    hunterTrails: [5, { user_id: 42, positions: 'none' }],
    barkingTrails: [
      null,
      { device_id: 7, position_ids: 5 },
      { device_id: 8, positions: [null, line], position_ids: [null, '4'] },
    ],
    barks: [null, { device_id: 8, bpm: 40 }],
  });
  // Arrays must match in length here, so the broken records are really gone. A record with an id
  // but unusable positions stays with an empty list, and a missing `barkingDevices` becomes one
  // too.
  expect(store.devices()).toMatchObject({
    devices: [
      { id: 7, name: '12' },
      { id: 8, name: '' },
    ],
    trails: [
      { device_id: 7, positions: [] },
      { device_id: 8, positions: [point] },
    ],
    barkingTrails: [
      { device_id: 7, positions: [] },
      { device_id: 8, positions: [[], [point]], position_ids: [4] },
    ],
    barkingDevices: [],
    barkingDevicesBpm: [{ device_id: 8 }],
  });
  expect(store.info().trails).toEqual([{ user_id: 42, positions: [] }]);
});

it('drops what arrives for a user who has signed out', async () => {
  const store = open();
  // The second user has no id at all.
  for (const next of [{ id: 2 }, {}]) {
    // Not awaited, so that the user changes while the request is under way.
    const reply = store.refresh({ ...empty, devices: [dog(7)] }, true);
    store.dispatch(signedOut());
    store.dispatch(storeUser(next));
    await reply;
  }
  await jest.runAllTimersAsync();
  expect(store.devices().devices).toEqual([]);
  // One request for each round: a stored reply to a first load would have sent another.
  expect(queries()).toHaveLength(2);
});

it('does not touch the lists when nothing has changed, but undoes what only the phone knew', async () => {
  const store = open();
  // Hides the outer `body`, which `refresh` still sets.
  const body = {
    ...empty,
    devices: [dog(7, { sharingPosition: false })],
    deviceTrails: [{ device_id: 7, positions: [{ id: 1, latitude: 61, longitude: 14 }] }],
  };
  await store.refresh(body);
  const { devices, trails } = store.devices();
  // An unchanged reply must not even be parsed again.
  const parse = jest.spyOn(JSON, 'parse');
  await store.refresh(body);
  expect(parse).not.toHaveBeenCalled();
  parse.mockRestore();
  expect(store.devices().devices).toBe(devices);
  expect(store.devices().trails).toBe(trails);

  // Changes the store but not the backend: the same reply must now be stored again and put
  // `sharingPosition` back to false.
  store.dispatch({ type: 'UPDATE_DEVICE_SHARING', payload: { id: 7, value: true } });
  await store.refresh(body);
  expect(store.devices().devices).toEqual(devices);
});

it.each([
  ['a dog', dog(7), 'Bella'],
  ['a hunter by his account', { id: 99, name: 'Karin', hunter: true, user_id: 42 }, 'Karin Holm'],
  ['nobody when the record is gone', dog(8), 'Rex'],
])('refreshes in the open info panel %s', async (_what, shown, name) => {
  const store = open();
  store.dispatch(loadHunterData(shown));
  // The id differs from the shown 99, so only the account 42 can link the two records.
  const hunter = { id: 10, name: 'Karin Holm', hunter: true, user_id: 42 };
  const devices = [dog(7, { name: 'Bella' }), hunter];
  await store.refresh({ ...empty, devices });
  expect(store.info().hunterData?.name).toBe(name);

  // With the panel closed the shown record is left alone, so 'Other' must not appear.
  store.dispatch(setHunterInfoVisible(false));
  await store.refresh({ ...empty, devices: devices.map(device => ({ ...device, name: 'Other' })) });
  expect(store.info().hunterData?.name).toBe(name);
});
