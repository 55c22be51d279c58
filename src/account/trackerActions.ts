/*
 * Reads a tracker and firmware data from the backend, and starts firmware upgrades and asks how
 * far they are. Each function describes one call: where it goes, what is picked from the body and
 * what shape the reply should have. Where `into` is given, it names the setter that takes the
 * reply; the other functions leave the answer to their caller.
 */
import { backendCall } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { anyRecord, flag, list, number, partial, record, text } from '../api/record';
import { deviceRecord } from '../devices/records';
import { setActiveDevice } from '../devices/setters';
import { firmwareRecord } from './records';
import { setFirmwareVersions, setLatestFirmware } from './setters';

/** Reads a tracker anew into `activeDevice`; after a failure the old record stays. */
export const getActiveDevice = (deviceId: number) =>
  backendRead({
    method: 'getActiveDevice',
    path: `devices/${deviceId}`,
    isFresh: true,
    reply: deviceRecord,
    onFailure: 'log',
    into: setActiveDevice,
  });

export const getFirmwareVersions = () =>
  backendRead({
    method: 'getFirmwareVersions',
    path: 'cms/firmwareVersions',
    // A body without `data` counts as an empty list, so `list` isn't handed undefined.
    pick: body => body.data ?? [],
    reply: list(firmwareRecord),
    into: setFirmwareVersions,
  });

/**
 * The version is encoded because it may hold characters with a meaning in a query: `1.0+2` goes
 * out as `1.0%2B2`.
 */
export const getLatestFirmware = (version: string) =>
  backendRead({
    method: 'getLatestFirmware',
    path: `users/firmware?version=${encodeURIComponent(version)}`,
    reply: firmwareRecord,
    into: setLatestFirmware,
  });

export const getDeviceFirmwareVersion = (deviceId: number) =>
  backendCall({
    method: 'getDeviceFirmwareVersion',
    url: `${BASE_URL}cms/deviceFirmwareVersion/${deviceId}`,
    // The post carries no body, as the id is already in the path.
    request: url => apiClient.post(url),
    reply: anyRecord,
  });

export const getDeviceFirmwareVersionName = (deviceId: number) =>
  backendRead({
    method: 'deviceFirmwareVersionName',
    path: `cms/deviceFirmwareVersionName/${deviceId}`,
    // The caller gets the text under `firmware`, not the whole body.
    pick: body => body.firmware,
    reply: text,
  });

/**
 * Sent to the backend as it is, so a field added here goes out too. One call covers several
 * trackers, all with the same `versionId`.
 */
export type FirmwareUpgrade = { devicesIds: number[]; versionId: number; userId: number };

/** `message` says why it was refused. */
export const upgrdadeDeviceFirmware = (upgrade: FirmwareUpgrade) =>
  backendCall({
    method: 'upgrdadeDeviceFirmware',
    url: `${BASE_URL}cms/updateFirmwareAction`,
    request: url => apiClient.post(url, upgrade),
    reply: partial({ result: flag, message: text }),
  });

/** `progress` runs from 0 to 100. */
export const getFirmwareUpgradeProcess = (devicesIds: number[]) =>
  backendCall({
    method: 'getFirmwareUpgradeProcess',
    url: `${BASE_URL}cms/firmware/process`,
    request: url => apiClient.post(url, { devicesIds }),
    reply: partial({ finish: flag, statuses: list(record({ progress: number })) }),
  });
