import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { anyRecord, list, number, partial } from '../api/record';
import { setAllCommands } from '../tracking/setters';
import { deviceCommandRecord, deviceRecord } from './records';
import { send } from './send';
import { setActiveDevice, setDogsOnRelease } from './setters';

export { getDevicesCombined } from './getDevicesCombined';

const oneDevice = { method: 'getActiveDevice', isFresh: true, reply: deviceRecord };

/** Reads the open tracker anew; after a failure the old record stays. */
export const getActiveDevice = (deviceId: number) =>
  backendRead({
    ...oneDevice,
    path: ({ devicesReducer: { activeDevice } }) =>
      activeDevice?.id === deviceId && `devices/${deviceId}`,
    into: setActiveDevice,
  });

/** Reads a tracker for the caller alone: the open tracker in the store stays as it is. */
export const readDevice = (deviceId: number) =>
  backendRead({ ...oneDevice, path: `devices/${deviceId}` });

export const getDogsOnRelease = () =>
  backendRead({
    method: 'getDevicesOnRelease',
    path: 'devices/on-release',
    pick: body => body.data ?? [],
    reply: list(number),
    into: setDogsOnRelease,
  });

/** All that trackers can be told to do, by model. */
export const getAllCommands = () =>
  backendRead({
    method: 'getAllCommands',
    path: 'devices/commands',
    reply: list(deviceCommandRecord),
    into: setAllCommands,
  });

/**
 * Asks a tracker for its settings. `replacements` holds the values that differ from the backend's.
 */
export const syncDeviceSettings = (deviceId: number) =>
  backendSend({
    method: 'syncDeviceSettings',
    path: `devices/sync/${deviceId}`,
    reply: partial({ replacements: list(anyRecord) }),
  });

type TrailSetting = { trail_duration: number } | { trail_color: string };

/** Keeps a tracker's or the user's own trail settings for his other phones and the next start. */
export const updateDeviceTrails = (of: 'device' | 'user', id: number, change: TrailSetting) => {
  const [[setting, value]] = Object.entries(change);
  return send({
    method: 'updateDeviceTrails',
    path: `devices/trails/${id}`,
    body: { table: `${of}_data`, column: `${of}_id`, setting, value },
  });
};
