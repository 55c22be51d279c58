import { backendCall } from '../api/backendCall';
import { apiClient } from '../api/client';
import { NODEJS_API_URL } from '../api/config';
import { oneStepAtATime } from '../api/oneAtATime';
import { hideToast, showFailure, showSuccess } from '../components/toast';
import { dayjs } from '../resources/dates';
import { INTERVALS } from '../resources/intervals';
import type { Step } from '../store/types';
import { changeShownSettings } from '../tracking/setters';
import type { DeviceCommandRecord, DeviceSettings } from './records';
import { type DeviceReply, send } from './send';
import { setLastSingleLocate } from './setters';

export type DeviceCommand = {
  /** The tracker's id. */
  id: number;
  setting:
    | 'flashlight'
    | 'signal_dog'
    | 'update_interval'
    | 'vibration'
    | 'speed_tracking'
    | 'bark_detector'
    | 'bark_sensitivity'
    | 'reboot';
  /** A vibration is sent as the whole entry of the list of commands. */
  value: number | DeviceCommandRecord;
  /** The id of the command in the list of commands, if the tracker's model has one that fits. */
  command_id?: number;
};

export const performDeviceCommand = (command: DeviceCommand) =>
  send({
    method: 'performDeviceCommand',
    path: `devices/settings/${command.id}`,
    body: command,
  });

/** Withdraws the commands that still wait for a tracker out of reach. */
export const removeCommandFromQueue = (deviceId: number) =>
  send({
    method: 'removeCommandFromQueue',
    path: `devices/remove-command/${deviceId}`,
    verb: 'post',
  });

/**
 * Several devices are asked for their positions together, and none may keep the others waiting for
 * long.
 */
const limit = { timeout: INTERVALS.minute };

const locate =
  (deviceId: number): Step<Promise<DeviceReply>> =>
  async dispatch => {
    const method = 'performRequestDeviceLocationCommand';
    const path = `devices/location/${deviceId}`;
    const reply = await dispatch(send({ method, path, options: limit }));
    if (reply.status === 200 || reply.status === 202)
      dispatch(setLastSingleLocate(dayjs().format('YY.MM.DD HH:mm:ss')));
    return reply;
  };

/**
 * Asks a tracker where it is now. Only one request goes out at a time, for on a bad signal the user
 * may ask again and again.
 */
export const performRequestDeviceLocationCommand = (deviceId: number) =>
  oneStepAtATime(`locate ${deviceId}`, locate(deviceId));

/**
 * Makes another user's phone take new fixes. The answer doesn't tell whether the phone has done so.
 */
export const kickHunterTransistor = (userId: number) =>
  oneStepAtATime(
    `kick ${userId}`,
    backendCall({
      method: 'kickHunterTransistor',
      url: `${NODEJS_API_URL}trigger-notifications?userId=${userId}&action=kickTransistor`,
      request: url => apiClient.get(url, limit),
      accepts: () => true,
    }),
  );

const text = 'deviceAttributes.message';

export const showRefusal = () =>
  showFailure(`${text}.errorMessage`, { title: `${text}.error`, lasts: 2500 });

const showWaiting = () =>
  showFailure(`${text}.unableToSendDescription`, {
    title: `${text}.unableToSendTitle`,
    lasts: 10000,
  });

const USUAL_INTERVAL = 30;
const noModes = { speed_tracking: 0, hunt: 0, low_power_mode: 0, duration: undefined };

/** The settings that a command changes. */
const changesBy = (
  { setting, value }: DeviceCommand,
  before: DeviceSettings = {},
): DeviceSettings => {
  switch (setting) {
    case 'flashlight':
    case 'bark_detector':
    case 'bark_sensitivity':
      return { [setting]: value };
    case 'update_interval':
      return { ...noModes, update_interval: Number(value), last_update_interval: Number(value) };
    case 'speed_tracking':
      return value
        ? { ...noModes, speed_tracking: 1, update_interval: 1 }
        : { speed_tracking: 0, update_interval: before.last_update_interval || USUAL_INTERVAL };
    default:
      return {};
  }
};

/**
 * Sends a command, tells the user how it went and shows what it has changed. True when the tracker
 * has taken the command. A command that would reach the tracker later is withdrawn: by then nobody
 * expects it any more.
 */
export const commandDevice =
  (command: DeviceCommand, before?: DeviceSettings): Step<Promise<boolean>> =>
  async dispatch => {
    // The message about the last command says nothing of this one.
    hideToast();
    const { status } = await dispatch(performDeviceCommand(command));
    if (status === 200) dispatch(changeShownSettings(command.id, changesBy(command, before)));
    if (status === 200) showSuccess(`${text}.sentMessage`, { title: `${text}.sent` });
    else if (status === 202) {
      showWaiting();
      dispatch(removeCommandFromQueue(command.id));
    } else showRefusal();
    return status === 200;
  };
