import * as Device from 'react-native-device-info';
import type { DeviceInfo } from './deviceInfo.types';

export const deviceInfo = {
  uniqueId: Device.getUniqueId,
  isEmulator: Device.isEmulator,
  appVersion: Device.getVersion,
  batteryLevel: Device.getBatteryLevel,
  figures: {
    totalMemory: Device.getTotalMemory,
    usedMemory: Device.getUsedMemory,
    totalDisk: Device.getTotalDiskCapacity,
    freeDisk: Device.getFreeDiskStorage,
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
