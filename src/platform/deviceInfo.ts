import * as Device from 'react-native-device-info';
import type { DeviceInfo } from './deviceInfo.types';
import { inGib } from './inGib';

export const deviceInfo = {
  uniqueId: Device.getUniqueId,
  isEmulator: Device.isEmulator,
  appVersion: Device.getVersion,
  batteryLevel: Device.getBatteryLevel,
  figures: {
    totalMemory: inGib(Device.getTotalMemory),
    usedMemory: inGib(Device.getUsedMemory),
    totalDisk: inGib(Device.getTotalDiskCapacity),
    freeDisk: inGib(Device.getFreeDiskStorage),
    apiLevel: Device.getApiLevel,
  },
  model: () => ({
    systemName: Device.getSystemName(),
    systemVersion: Device.getSystemVersion(),
    code: Device.getDeviceId(),
    name: Device.getModel(),
    brand: Device.getBrand(),
  }),
} satisfies DeviceInfo;
