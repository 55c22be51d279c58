import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { hideToast, showSuccess } from '../../components/toast';
import type { TextKey } from '../../resources/i18n';
import type { RootState, Step } from '../../store/types';
import type { ShownRecord } from '../../tracking/records';
import { changeShownSettings } from '../../tracking/setters';
import { syncDeviceSettings } from '../actions';
import * as alarm from '../alarms';
import { commandDevice, type DeviceCommand, showRefusal } from '../commands';
import { type DeviceCommandRecord, type DeviceRecord, deviceSettings } from '../records';

/** A tracker that the user may change. */
export type Tracker = ShownRecord & Pick<DeviceRecord, 'id'>;

const text = 'deviceAttributes.message';

type Alarm = {
  send: typeof alarm.updateStopAlarm;
  /** What the activity log calls the alarm, and the alarm's value. */
  type: string;
  measure?: 'value' | 'status';
  /** What the user is told when the alarm was switched on or off. */
  told?: [on: TextKey, off: TextKey];
};

const limits: Alarm['told'] = [`${text}.tempAlarmSet`, `${text}.tempAlarmRemoved`];

const alarms = {
  low_battery_alarm: {
    send: alarm.updateLowBatteryAlarm,
    type: 'low_battery',
    told: [`${text}.lowBatteryAlarmOn`, `${text}.lowBatteryAlarmOff`],
  },
  geofence_alarm: {
    send: alarm.updateGeofenceAlarm,
    type: 'geofence',
    told: [`${text}.geofenceAlarmOn`, `${text}.geofenceAlarmOff`],
  },
  stop_alarm: { send: alarm.updateStopAlarm, type: 'stop_alarm' },
  speed_limit: {
    send: alarm.updateSpeedAlarmAttribute,
    type: 'speed_limit',
    measure: 'value',
    told: [`${text}.speedLimitSet`, `${text}.speedLimitRemoved`],
  },
  heat_alarm: {
    send: limit => alarm.updateTempAlarm('heat_alarm', limit),
    type: 'heat_alarm',
    measure: 'value',
    told: limits,
  },
  cool_alarm: {
    send: limit => alarm.updateTempAlarm('cool_alarm', limit),
    type: 'cool_alarm',
    measure: 'value',
    told: limits,
  },
} satisfies Record<string, Alarm>;

export type AlarmName = keyof typeof alarms;

/**
 * Sets an alarm to its limit, or to 1 if it has none; 0 switches the alarm off. True when the
 * backend has taken the value.
 */
export const setAlarm =
  ({ id, myDevice }: Tracker, name: AlarmName, value: number): Step<Promise<boolean>> =>
  async dispatch => {
    hideToast();
    const { send, type, measure = 'status', told }: Alarm = alarms[name];
    const { status } = await dispatch(send({ id, myDevice, value }));
    const payload = JSON.stringify({ deviceId: id, type, [measure]: value });
    dispatch(logAction({ activityId: activity.deviceAlarmChanged, payload }));
    if (status !== 200) {
      showRefusal();
      return false;
    }
    if (told) showSuccess(told[value > 0 ? 0 : 1], { title: `${text}.sent` });
    dispatch(changeShownSettings(id, { [name]: value }));
    return true;
  };

export type Attribute = Extract<
  DeviceCommand['setting'],
  'speed_tracking' | 'bark_detector' | 'bark_sensitivity' | 'reboot'
>;

/**
 * Sends a setting to a tracker. `options` are the commands of the tracker's model for this setting.
 * True when the tracker has taken the value.
 */
export const setAttribute =
  (
    { id, data }: Tracker,
    name: Attribute,
    value: number,
    options: DeviceCommandRecord[],
  ): Step<Promise<boolean>> =>
  async dispatch => {
    const isSwitch = name === 'speed_tracking' || name === 'bark_detector';
    const option = options.find(entry => !isSwitch || Number(entry.value) === value);
    const command = { id, setting: name, value, command_id: option?.id };
    if (!(await dispatch(commandDevice(command, data)))) return false;
    const payload = JSON.stringify({ setting: name, value });
    dispatch(logAction({ activityId: activity.deviceAttributeChanged, payload }));
    return true;
  };

const shownSettings = ({ hunterInfoReducer: { deviceInfo } }: RootState) => deviceInfo?.data ?? {};

/**
 * Shows the tracker's own settings where they differ from the backend's, except for those that the
 * user has changed since the tracker was asked.
 */
export const readSettings =
  (deviceId: number): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const before = shownSettings(getState());
    const { replacements = [] } = (await dispatch(syncDeviceSettings(deviceId))) || {};
    if (!replacements.length) return;
    const now = shownSettings(getState());
    const answers = Object.entries(deviceSettings(Object.assign({}, ...replacements)) ?? {});
    const changes = answers.filter(([name]) => now[name as never] === before[name as never]);
    dispatch(changeShownSettings(deviceId, Object.fromEntries(changes)));
  };
