import { backendCall } from '../api/backendCall';
import { apiClient } from '../api/client';
import { NODEJS_API_URL } from '../api/config';
import { oneAtATime } from '../api/oneAtATime';
import { showFailure, showSuccess } from '../components/toast';
import { dayjs } from '../resources/dates';
import type { Step } from '../store/types';
import type { DeviceCommandRecord } from './records';
import { type DeviceReply, send } from './send';
import { setLastSingleLocate } from './setters';

export type DeviceCommand = {
  /** The tracker's. */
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
  /** The entry that fits, if the tracker's model has one. */
  command_id?: number;
};

export const performDeviceCommand = (command: DeviceCommand) =>
  send({
    method: 'performDeviceCommand',
    path: `devices/settings/${command.id}`,
    body: command,
  });

/** What waits for the tracker will not reach it any more. */
export const removeCommandFromQueue = (deviceId: number) =>
  send({
    method: 'removeCommandFromQueue',
    path: `devices/remove-command/${deviceId}`,
    verb: 'post',
  });

/** Asks a tracker where it is now; on a bad signal the user may ask again and again. */
export const performRequestDeviceLocationCommand =
  (deviceId: number): Step<Promise<DeviceReply | false>> =>
  dispatch => {
    const method = 'performRequestDeviceLocationCommand';
    return oneAtATime(`${method} ${deviceId}`, '', async () => {
      const reply = await dispatch(send({ method, path: `devices/location/${deviceId}` }));
      if (reply.status === 200 || reply.status === 202)
        dispatch(setLastSingleLocate(dayjs().format('YY.MM.DD HH:mm:ss')));
      return reply;
    });
  };

/** Has another user's phone take fresh fixes. Nobody hears whether it did. */
export const kickHunterTransistor =
  (userId: number): Step<Promise<boolean>> =>
  dispatch => {
    const method = 'kickHunterTransistor';
    const kick = backendCall({
      method,
      url: `${NODEJS_API_URL}trigger-notifications?userId=${userId}&action=kickTransistor`,
      request: url => apiClient.get(url),
      accepts: () => true,
    });
    return oneAtATime(`${method} ${userId}`, '', () => dispatch(kick));
  };

const text = 'deviceAttributes.message';

export const showRefusal = () =>
  showFailure(`${text}.errorMessage`, { title: `${text}.error`, lasts: 2500 });

const showWaiting = () =>
  showFailure(`${text}.unableToSendDescription`, {
    title: `${text}.unableToSendTitle`,
    lasts: 10000,
  });

/**
 * Sends a command and tells the user how it went; true when the tracker has taken it. One that would
 * reach the tracker later is withdrawn: by then nobody expects it any more.
 */
export const commandDevice =
  (command: DeviceCommand): Step<Promise<boolean>> =>
  async dispatch => {
    const { status } = await dispatch(performDeviceCommand(command));
    if (status === 200) showSuccess(`${text}.sentMessage`, { title: `${text}.sent` });
    else if (status === 202) {
      showWaiting();
      dispatch(removeCommandFromQueue(command.id));
    } else showRefusal();
    return status === 200;
  };
