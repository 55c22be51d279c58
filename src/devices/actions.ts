import { isObject } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import type { Step } from '../store/types';
import { SET_ALL_COMMANDS } from '../tracking/records';
import { type DeviceCommandRecord, SET_DOGS_ON_RELEASE } from './records';

export { getDevicesCombined } from './getDevicesCombined';

export const getDogsOnRelease = () =>
  backendRead<number[]>({
    method: 'getDevicesOnRelease',
    path: 'devices/on-release',
    pick: body => body.data ?? [],
    onFailure: 'log',
    into: SET_DOGS_ON_RELEASE,
  });

/** All that trackers can be told to do, by model. */
export const getAllCommands = () =>
  backendRead<DeviceCommandRecord[]>({
    method: 'getAllCommands',
    path: 'devices/commands',
    fits: (list: unknown) => Array.isArray(list) && list.every(isObject),
    onFailure: 'log',
    into: SET_ALL_COMMANDS,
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
