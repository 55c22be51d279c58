import { firmwareRecord } from '../account/records';
import { setFirmwareVersions, setLatestFirmware } from '../account/setters';
import { isObjectReply } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { anyRecord, flag, list, number, partial, record, text } from '../api/record';

export const getFirmwareVersions = () =>
  backendRead({
    method: 'getFirmwareVersions',
    path: 'cms/firmwareVersions',
    pick: body => body.data ?? [],
    reply: list(firmwareRecord),
    into: setFirmwareVersions,
  });

export const getLatestFirmware = (version: string) =>
  backendRead({
    method: 'getLatestFirmware',
    path: `users/firmware?version=${encodeURIComponent(version)}`,
    reply: firmwareRecord,
    into: setLatestFirmware,
  });

export const getDeviceFirmwareVersion = (deviceId: number) =>
  backendSend({
    method: 'getDeviceFirmwareVersion',
    path: `cms/deviceFirmwareVersion/${deviceId}`,
    reply: anyRecord,
  });

export const getDeviceFirmwareVersionName = (deviceId: number) =>
  backendRead({
    method: 'deviceFirmwareVersionName',
    path: `cms/deviceFirmwareVersionName/${deviceId}`,
    pick: body => body.firmware,
    reply: text,
  });

type FirmwareUpgrade = { devicesIds: number[]; versionId: number; userId: number };

/** In the answer `message` says why the upgrade was refused. */
export const upgrdadeDeviceFirmware = (upgrade: FirmwareUpgrade) =>
  backendSend({
    method: 'upgrdadeDeviceFirmware',
    path: 'cms/updateFirmwareAction',
    body: upgrade,
    accepts: isObjectReply,
    reply: partial({ result: flag, message: text }),
  });

/** `progress` runs from 0 to 100. */
export const getFirmwareUpgradeProcess = (devicesIds: number[]) =>
  backendSend({
    method: 'getFirmwareUpgradeProcess',
    path: 'cms/firmware/process',
    body: { devicesIds },
    reply: partial({ finish: flag, statuses: list(record({ progress: number })) }),
  });
