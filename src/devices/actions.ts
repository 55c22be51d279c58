import { isObject } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import type { Step } from '../store/types';
import { setAllCommands } from '../tracking/setters';
import { send } from './send';
import { setDogsOnRelease } from './setters';

export { getDevicesCombined } from './getDevicesCombined';

export const getDogsOnRelease = () =>
  backendRead({
    method: 'getDevicesOnRelease',
    path: 'devices/on-release',
    pick: body => body.data ?? [],
    onFailure: 'log',
    into: setDogsOnRelease,
  });

/** All that trackers can be told to do, by model. */
export const getAllCommands = () =>
  backendRead({
    method: 'getAllCommands',
    path: 'devices/commands',
    fits: (list: unknown) => Array.isArray(list) && list.every(isObject),
    onFailure: 'log',
    into: setAllCommands,
  });

/** `replacements` holds the settings that the tracker itself has otherwise than the backend. */
type Synced = { replacements?: Record<string, unknown>[] } | string | false;

export const syncDeviceSettings =
  (deviceId: number): Step<Promise<Synced>> =>
  async () => {
    const sent = apiClient.post(`${BASE_URL}devices/sync/${deviceId}`);
    return sent.then(
      ({ data }) => data,
      () => false,
    );
  };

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
