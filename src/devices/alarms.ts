import type { Step } from '../store/types';
import type { DeviceRecord } from './records';
import { type DeviceReply, send } from './send';

/** The backend watches the trackers and decides when an alarm rings: here it only hears what to watch for. */
type Alarm = Pick<DeviceRecord, 'id' | 'myDevice'> & {
  /** 0 switches the alarm off and 1 on; for an alarm with a limit the value is the limit. */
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
/** Warns when the tracker leaves the hunting ground. */
export const updateGeofenceAlarm = watch('updateGeofenceAlarm', 'geofence_alarm', 'geofenceExit');
/** The limit is in kilometres an hour. */
export const updateSpeedAlarmAttribute = watch(
  'updateSpeedAlarmAttribute',
  'speed_limit',
  'deviceOverspeed',
);
export const updateStopAlarm = watch('updateStopAlarm', 'stop_alarm', 'deviceStopped');

/** The limit is in whole degrees, for the cool alarm below zero. */
export const updateTempAlarm = (setting: 'heat_alarm' | 'cool_alarm', limit: Alarm) =>
  alarm('updateTempAlarm', 'devices/temp-alarm', { setting })(limit);
