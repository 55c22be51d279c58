import { backendCall, isObject } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { setActiveDevice } from '../devices/setters';
import type { Step } from '../store/types';
import { setFirmwareVersions, setLatestFirmware } from './setters';

/** Reads a tracker anew into `activeDevice`; after a failure the old record stays. */
export const getActiveDevice =
  (deviceId: number): Step<Promise<void>> =>
  async dispatch => {
    const read = backendRead({
      method: 'getActiveDevice',
      path: `devices/${deviceId}?time=${Date.now()}`,
      fits: isObject,
      into: setActiveDevice,
      onFailure: 'log',
    });
    await dispatch(read);
  };

export const getFirmwareVersions = () =>
  backendRead({
    method: 'getFirmwareVersions',
    path: 'cms/firmwareVersions',
    pick: body => body.data ?? [],
    into: setFirmwareVersions,
  });

export const getLatestFirmware = (version: string) =>
  backendRead({
    method: 'getLatestFirmware',
    path: `users/firmware?version=${encodeURIComponent(version)}`,
    fits: isObject,
    into: setLatestFirmware,
  });

export const getDeviceFirmwareVersion = (deviceId: number) =>
  backendCall<Record<string, unknown>>({
    method: 'getDeviceFirmwareVersion',
    url: `${BASE_URL}cms/deviceFirmwareVersion/${deviceId}`,
    request: url => apiClient.post(url),
  });

export const getDeviceFirmwareVersionName = (deviceId: number) =>
  backendRead<string>({
    method: 'deviceFirmwareVersionName',
    path: `cms/deviceFirmwareVersionName/${deviceId}`,
    pick: body => body.firmware,
    fits: () => true,
  });

export type FirmwareUpgrade = { devicesIds: number[]; versionId: number; userId: number };

/** The reply comes back as it is: a record, or a text that refuses. */
export const upgrdadeDeviceFirmware =
  (upgrade: FirmwareUpgrade): Step<Promise<{ result?: unknown; message?: string } | string>> =>
  async () =>
    (await apiClient.post(`${BASE_URL}cms/updateFirmwareAction`, upgrade)).data;

/** `progress` runs from 0 to 100. */
type UpgradeProgress = { finish?: boolean; statuses?: { progress: number }[] };

export const getFirmwareUpgradeProcess =
  (devicesIds: number[]): Step<Promise<UpgradeProgress | string>> =>
  async () =>
    (await apiClient.post(`${BASE_URL}cms/firmware/process`, { devicesIds })).data;
