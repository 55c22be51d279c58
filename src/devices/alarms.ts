import type { Step } from '../store/types';
import type { DeviceRecord } from './records';
import { type DeviceReply, send } from './send';

type Alarm = Pick<DeviceRecord, 'id' | 'myDevice'> & {
  /** 1 for on; for a limit the limit itself. 0 is off. */
  value: number;
};

const alarm =
  (method: string, path: string, details: Record<string, string>) =>
  ({ id, myDevice, value }: Alarm): Step<Promise<DeviceReply>> =>
  (dispatch, getState) => {
    const userId = getState().userReducer.data.id;
    const body = { id, myDevice, userId, value, ...details };
    return dispatch(send({ method, path: `${path}/${id}`, body }));
  };

const watch = (method: string, setting: string, type: string, attributes = {}) =>
  alarm(method, 'devices/alarms', { setting, type, attributes: JSON.stringify(attributes) });

export const updateLowBatteryAlarm = watch('updateLowBatteryAlarm', 'low_battery_alarm', 'alarm', {
  alarms: 'lowBattery',
});
/** The tracker leaves the hunting ground. */
export const updateGeofenceAlarm = watch('updateGeofenceAlarm', 'geofence_alarm', 'geofenceExit');
/** Kilometres an hour. */
export const updateSpeedAlarmAttribute = watch(
  'updateSpeedAlarmAttribute',
  'speed_limit',
  'deviceOverspeed',
);
export const updateStopAlarm = watch('updateStopAlarm', 'stop_alarm', 'deviceStopped');

/** Whole degrees; those of the cool alarm count below zero. */
export const updateTempAlarm = (setting: 'heat_alarm' | 'cool_alarm', limit: Alarm) =>
  alarm('updateTempAlarm', 'devices/temp-alarm', { setting })(limit);
