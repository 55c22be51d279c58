import * as Device from 'react-native-device-info';
import type { DeviceInfo } from './deviceInfo.types';

export const deviceInfo = {
  uniqueId: Device.getUniqueId,
  isEmulator: Device.isEmulator,
  appVersion: Device.getVersion,
  batteryLevel: Device.getBatteryLevel,
} satisfies DeviceInfo;
