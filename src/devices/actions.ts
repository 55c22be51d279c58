import { isObject } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import type { Step } from '../store/types';
import { setAllCommands } from '../tracking/setters';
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
