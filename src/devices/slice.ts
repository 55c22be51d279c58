/*
 * Keeps the state of the trackers, their trails, the barking dogs and the requests to redraw
 * markers. The reducer is a table in which each `on` ties an action to a function from old state
 * to new. Simple members use the shared helpers `put`, `merge` and `refreshList`, while the
 * barking lists have helpers of their own here. Handlers copy what they change, so an unchanged
 * reference means unchanged content.
 */
import { setShouldRedrawDeviceMarker, setShouldRedrawHunterMarker } from '../map/setters';
import { dayjs } from '../resources/dates';
import { makeReducer, merge, on, put, refreshList, signedOut } from '../store/makeReducer';
import type { DevicesState as State } from './records';
import * as set from './setters';

/**
 * Also the state after signing out, except for `trailColors`. `lastFetch` is false until the first
 * list arrives.
 */
const initial: State = {
  devices: [],
  activeDevice: null,
  deviceIdToRerender: null,
  hunterIdToRerender: null,
  trailColors: {},
  trailDurations: {},
  trailResetDurations: {},
  trails: [],
  barkingTrails: [],
  barkingDevices: [],
  barkingDevicesBpm: [],
  barkingDevicesToStop: [],
  shouldRedraw: false,
  shouldRedrawHunterMarker: false,
  oldBarking: false,
  geofencePin: false,
  lastFetch: false,
  lastSingleLocate: false,
  dogsOnRelease: [],
  upgradingDevices: [],
};

/**
 * Used for a fetched list and for a change of sharing alike; only the fetch notes its time as
 * well.
 */
const setDevices = refreshList<State, 'devices'>('devices');

/** Each report of barking counts anew, even one equal to the last: the dog is still barking. */
const report =
  <Member extends 'barkingDevices' | 'barkingDevicesBpm' | 'barkingDevicesToStop'>(
    member: Member,
  ) =>
  (state: State, list?: State[Member]): State =>
    list?.length ? { ...state, [member]: list } : refreshList<State, Member>(member)(state, null);

/**
 * Takes one dog out of one list. With entries for 7 and 9, ending 7 leaves 9. Ending 8 removes
 * nothing, the lengths match and the same state object comes back, as it does when `keep` is true.
 */
const endBark =
  (member: 'barkingDevicesBpm' | 'barkingDevicesToStop') =>
  (state: State, { deviceId, keep }: { deviceId: number; keep: boolean }) => {
    const others = state[member].filter(bark => bark.device_id !== deviceId);
    return keep || others.length === state[member].length ? state : { ...state, [member]: others };
  };

/**
 * A report of rates fills `barkingDevicesBpm` first and passes that state on to fill
 * `barkingDevicesToStop` with the same list; from then on each has its own action to end a bark.
 * An empty or missing report goes to `refreshList` as null. A new upgrade entry replaces the one
 * of the same device and moves to the end, so there is one per device.
 */
export const devicesReducer = makeReducer<State>(initial, [
  on(set.setDevices, (state, devices) => ({
    ...setDevices(state, devices),
    lastFetch: dayjs().format('YYYY-MM-DD HH:mm:ss'),
  })),
  on(set.setDeviceTrails, refreshList('trails')),
  on(set.setBarkingTrails, refreshList('barkingTrails')),
  on(set.setBarkingDevices, report('barkingDevices')),
  on(set.setBarkingDevicesBpm, (state, barks) =>
    report('barkingDevicesToStop')(report('barkingDevicesBpm')(state, barks), barks),
  ),
  on(set.updateBarkingDevices, (state, { deviceId, add }) => {
    const { barkingDevices } = state;
    // True on both sides means already listed, false on both means already absent. Either way
    // there is nothing to do, and a dog can't be listed twice.
    if (barkingDevices.includes(deviceId) === add) return state;
    const others = barkingDevices.filter(id => id !== deviceId);
    return { ...state, barkingDevices: add ? [...others, deviceId] : others };
  }),
  on(set.updateBarkingDevicesBpm, endBark('barkingDevicesBpm')),
  on(set.updateBarkingDevicesToStop, endBark('barkingDevicesToStop')),
  on(set.setDeviceTrailColor, merge('trailColors')),
  on(set.setDeviceTrailDuration, merge('trailDurations')),
  on(set.setDeviceResetTrailDuration, merge('trailResetDurations')),
  on(set.updateDeviceSharing, (state, { id, value }) =>
    setDevices(
      state,
      state.devices.map(device =>
        // Some screens know the id as a text.
        device.myDevice && String(device.id) === String(id)
          ? { ...device, sharingPosition: value }
          : device,
      ),
    ),
  ),
  on(set.setLastSingleLocate, put('lastSingleLocate')),
  on(set.setDogsOnRelease, refreshList('dogsOnRelease')),
  on(set.setActiveDevice, put('activeDevice')),
  on(set.setUpgradingDevice, (state, entry) => ({
    ...state,
    upgradingDevices: [
      ...state.upgradingDevices.filter(({ deviceId }) => deviceId !== entry.deviceId),
      entry,
    ],
  })),
  on(set.rerenderDeviceMarker, put('deviceIdToRerender')),
  on(set.rerenderHunterMarker, put('hunterIdToRerender')),
  on(setShouldRedrawDeviceMarker, put('shouldRedraw')),
  on(setShouldRedrawHunterMarker, put('shouldRedrawHunterMarker')),
  on(set.setOldBarking, put('oldBarking')),
  on(set.setGeofencePin, put('geofencePin')),
  on(signedOut, ({ trailColors }) => ({ ...initial, trailColors })),
]);
