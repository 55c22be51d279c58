import type { MapRegion } from '../map/records';
import { setter } from '../store/setter';
import type { Step } from '../store/types';
import * as type from './records';

const trail = type.hunterInfoActionType;

export const setActiveDevice = setter<type.DeviceRecord | null>(type.SET_ACTIVE_DEVICE);

export const setDogsOnRelease = setter<number[]>(type.SET_DOGS_ON_RELEASE);

export const setUpgradingDevice = setter<type.UpgradingDevice>(type.SET_UPGRADING_DEVICES);

export const setDeviceTrailColor = (deviceId: number, color: string) => ({
  type: trail.setDeviceTrailColor,
  payload: { deviceId, color },
});

/** In seconds. */
export const setDeviceTrailDuration = (deviceId: number, duration: number) => ({
  type: trail.setDeviceTrailDuration,
  payload: { deviceId, duration },
});

/** Another trail length until `time` (ISO text); a duration of -1 ends it. */
export const setDeviceResetTrailDuration = (deviceId: number, duration: number, time: string) => ({
  type: trail.setDeviceResetTrailDuration,
  payload: { deviceId, duration, time },
});

/** Asks one marker to copy its looks into the map once more; null when it has done so. */
export const rerenderDeviceMarker = setter<number | null>(type.SET_DEVICE_TO_RERENDER);

export const rerenderHunterMarker = setter<number | null>(type.SET_HUNTER_TO_RERENDER);

export const setOldBarking = setter<MapRegion | false>(type.SET_OLD_BARKING);

export const setGeofencePin = setter<MapRegion | false>(type.SET_GEOFENCE_PIN);

export const updateBarkingDevices =
  (deviceId: number, add: boolean): Step =>
  (dispatch, getState) => {
    const { barkingDevices } = getState().devicesReducer;
    if (barkingDevices.includes(deviceId) === add) return;
    const payload = add
      ? [...barkingDevices, deviceId]
      : barkingDevices.filter(id => id !== deviceId);
    dispatch({ type: type.UPDATE_BARKING_DEVICES, payload });
  };

const barksUpdater =
  (member: 'barkingDevicesBpm' | 'barkingDevicesToStop', actionType: string) =>
  (deviceId: number, keep: boolean): Step =>
  (dispatch, getState) => {
    const barks = getState().devicesReducer[member];
    const others = barks.filter(bark => bark.device_id !== deviceId);
    if (!keep && others.length < barks.length) dispatch({ type: actionType, payload: others });
  };

export const updateBarkingDevicesBpm = barksUpdater(
  'barkingDevicesBpm',
  type.UPDATE_BARKING_DEVICES_BPM,
);

export const updateBarkingDevicesToStop = barksUpdater(
  'barkingDevicesToStop',
  type.UPDATE_BARKING_DEVICES_TO_STOP,
);
