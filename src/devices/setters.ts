import type { MapRegion } from '../map/records';
import type { Step } from '../store/types';
import * as type from './records';

const trail = type.hunterInfoActionType;

export const setActiveDevice = (device: type.DeviceRecord | null) => ({
  type: type.SET_ACTIVE_DEVICE,
  payload: device,
});

export const setDogsOnRelease = (deviceIds: number[]) => ({
  type: type.SET_DOGS_ON_RELEASE,
  payload: deviceIds,
});

export const setUpgradingDevice = (entry: type.UpgradingDevice) => ({
  type: type.SET_UPGRADING_DEVICES,
  payload: entry,
});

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
export const rerenderDeviceMarker = (deviceId: number | null) => ({
  type: type.SET_DEVICE_TO_RERENDER,
  payload: deviceId,
});

export const rerenderHunterMarker = (hunterId: number | null) => ({
  type: type.SET_HUNTER_TO_RERENDER,
  payload: hunterId,
});

export const setOldBarking = (region: MapRegion | false) => ({
  type: type.SET_OLD_BARKING,
  payload: region,
});

export const setGeofencePin = (region: MapRegion | false) => ({
  type: type.SET_GEOFENCE_PIN,
  payload: region,
});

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
