import { mapActionType } from '../map/records';
import { dayjs } from '../resources/dates';
import { LOGOUT } from '../store/logout';
import { makeReducer, put } from '../store/makeReducer';
import { refreshList, setEntry } from '../store/refresh';
import { sharingActionType } from '../tracking/records';
import * as type from './records';

type State = type.DevicesState;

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

const setDevices = refreshList<State>('devices');

/** Each report of barking counts anew, even one equal to the last: the dog is still barking. */
const report =
  (member: keyof State) =>
  (state: State, payload?: unknown[]): State =>
    payload?.length ? put<State>(member)(state, payload) : refreshList<State>(member)(state);

export const devicesReducer = makeReducer<State>(initial, {
  [type.GET_DEVICES]: (state, devices) => ({
    ...setDevices(state, devices),
    lastFetch: dayjs().format('YYYY-MM-DD HH:mm:ss'),
  }),
  [sharingActionType.getDeviceTrails]: refreshList('trails'),
  [sharingActionType.getBarkingTrails]: refreshList('barkingTrails'),
  [type.GET_BARKING_DEVICES]: report('barkingDevices'),
  [type.GET_BARKING_DEVICES_BPM]: (state, barks) =>
    report('barkingDevicesToStop')(report('barkingDevicesBpm')(state, barks), barks),
  [type.UPDATE_BARKING_DEVICES]: report('barkingDevices'),
  [type.UPDATE_BARKING_DEVICES_BPM]: report('barkingDevicesBpm'),
  [type.UPDATE_BARKING_DEVICES_TO_STOP]: report('barkingDevicesToStop'),
  [type.hunterInfoActionType.setDeviceTrailColor]: (state, { deviceId, color }) =>
    setEntry(state, 'trailColors', deviceId, color),
  [type.hunterInfoActionType.setDeviceTrailDuration]: (state, { deviceId, duration }) =>
    setEntry(state, 'trailDurations', deviceId, duration),
  [type.hunterInfoActionType.setDeviceResetTrailDuration]: (state, { deviceId, duration, time }) =>
    setEntry(state, 'trailResetDurations', deviceId, { duration, expirationTime: time }),
  [type.UPDATE_DEVICE_SHARING]: (state, { id, value }) =>
    setDevices(
      state,
      state.devices.map(device =>
        // Some screens know the id as a text.
        device.myDevice && String(device.id) === String(id)
          ? { ...device, sharingPosition: value }
          : device,
      ),
    ),
  [type.SINGLE_LOCATE_UPDATE]: put('lastSingleLocate'),
  [type.SET_DOGS_ON_RELEASE]: refreshList('dogsOnRelease'),
  [type.SET_ACTIVE_DEVICE]: put('activeDevice'),
  [type.SET_UPGRADING_DEVICES]: (state, entry: type.UpgradingDevice) => ({
    ...state,
    upgradingDevices: [
      ...state.upgradingDevices.filter(({ deviceId }) => deviceId !== entry.deviceId),
      entry,
    ],
  }),
  [type.SET_DEVICE_TO_RERENDER]: put('deviceIdToRerender'),
  [type.SET_HUNTER_TO_RERENDER]: put('hunterIdToRerender'),
  [mapActionType.setShouldRedrawDeviceMarker]: put('shouldRedraw'),
  [mapActionType.setShouldRedrawHunterMarker]: put('shouldRedrawHunterMarker'),
  [type.SET_OLD_BARKING]: put('oldBarking'),
  [type.SET_GEOFENCE_PIN]: put('geofencePin'),
  [LOGOUT]: ({ trailColors }) => ({ ...initial, trailColors }),
});
