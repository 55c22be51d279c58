import Constants from 'expo-constants';
import type { DeviceInfo } from './deviceInfo.types';

type BatteryNavigator = Navigator & { getBattery?: () => Promise<{ level: number }> };

export const deviceInfo = {
  // A browser has no lasting id of its own: the app makes one and keeps it.
  uniqueId: async () => '',
  isEmulator: async () => false,
  appVersion: () => Constants.expoConfig?.version ?? '',
  batteryLevel: async () => (await (navigator as BatteryNavigator).getBattery?.())?.level ?? 1,
} satisfies DeviceInfo;
