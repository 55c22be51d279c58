import { createAction } from '@reduxjs/toolkit';
import type { MapRegion } from '../map/records';
import { sharingActionType } from '../tracking/records';
import * as type from './records';

const trail = type.hunterInfoActionType;

export const setDevices = createAction<type.DeviceRecord[]>(type.GET_DEVICES);
export const setDeviceTrails = createAction<type.DeviceTrail[]>(sharingActionType.getDeviceTrails);
export const setBarkingTrails = createAction<type.BarkingTrail[]>(
  sharingActionType.getBarkingTrails,
);

export const setActiveDevice = createAction<type.DeviceRecord | null>(type.SET_ACTIVE_DEVICE);
export const setDogsOnRelease = createAction<number[]>(type.SET_DOGS_ON_RELEASE);
export const setUpgradingDevice = createAction<type.UpgradingDevice>(type.SET_UPGRADING_DEVICES);
export const setLastSingleLocate = createAction<string>(type.SINGLE_LOCATE_UPDATE);
export const updateDeviceSharing = createAction<{ id: number | string; value: boolean }>(
  type.UPDATE_DEVICE_SHARING,
);

export const setDeviceTrailColor = createAction(
  trail.setDeviceTrailColor,
  (deviceId: number, color: string) => ({ payload: { [deviceId]: color } }),
);
/** The duration is in seconds. */
export const setDeviceTrailDuration = createAction(
  trail.setDeviceTrailDuration,
  (deviceId: number, duration: number) => ({ payload: { [deviceId]: duration } }),
);
/**
 * Clears a trail, which has its length again at `time` (ISO text). A duration of -1 undoes that.
 */
export const setDeviceResetTrailDuration = createAction(
  trail.setDeviceResetTrailDuration,
  (deviceId: number, duration: number, time: string) => ({
    payload: { [deviceId]: { duration, expirationTime: time } },
  }),
);

/** Asks one marker to copy its looks into the map once more; null when the marker has done so. */
export const rerenderDeviceMarker = createAction<number | null>(type.SET_DEVICE_TO_RERENDER);
export const rerenderHunterMarker = createAction<number | null>(type.SET_HUNTER_TO_RERENDER);

export const setOldBarking = createAction<MapRegion | false>(type.SET_OLD_BARKING);
export const setGeofencePin = createAction<MapRegion | false>(type.SET_GEOFENCE_PIN);

export const setBarkingDevices = createAction<number[]>(type.GET_BARKING_DEVICES);
export const setBarkingDevicesBpm = createAction<type.BarkRecord[]>(type.GET_BARKING_DEVICES_BPM);
export const updateBarkingDevices = createAction(
  type.UPDATE_BARKING_DEVICES,
  (deviceId: number, add: boolean) => ({ payload: { deviceId, add } }),
);

const barkEnd = (deviceId: number, keep: boolean) => ({ payload: { deviceId, keep } });

export const updateBarkingDevicesBpm = createAction(type.UPDATE_BARKING_DEVICES_BPM, barkEnd);
export const updateBarkingDevicesToStop = createAction(
  type.UPDATE_BARKING_DEVICES_TO_STOP,
  barkEnd,
);
