import Constants from 'expo-constants';
import type { DeviceInfo } from './deviceInfo.types';
import { inGib } from './inGib';

type WideNavigator = Navigator & {
  getBattery?: () => Promise<{ level: number }>;
  /** GiB, rounded by the browser. */
  deviceMemory?: number;
};
type WidePerformance = Performance & { memory?: { usedJSHeapSize: number } };

const browser = () => navigator as WideNavigator;
const disk = async () => ({ quota: 0, usage: 0, ...(await navigator.storage?.estimate()) });

/** Browsers also name those whose pages they can show, so the rarer names are asked for first. */
const names = {
  Edg: 'Edge',
  OPR: 'Opera',
  Firefox: 'Firefox',
  Chrome: 'Chrome',
  Version: 'Safari',
};

const nameAndVersion = () => {
  for (const [mark, name] of Object.entries(names)) {
    const found = new RegExp(`${mark}/([\\d.]+)`).exec(navigator.userAgent);
    if (found) return { name, version: found[1] };
  }
  return { name: 'Browser', version: '' };
};

export const deviceInfo = {
  // A browser has no lasting id of its own: the app makes one and keeps it.
  uniqueId: async () => '',
  isEmulator: async () => false,
  appVersion: () => Constants.expoConfig?.version ?? '',
  batteryLevel: async () => (await browser().getBattery?.())?.level ?? 1,
  figures: {
    totalMemory: async () => browser().deviceMemory ?? 0,
    usedMemory: inGib(async () => (performance as WidePerformance).memory?.usedJSHeapSize ?? 0),
    totalDisk: inGib(async () => (await disk()).quota),
    freeDisk: inGib(async () => {
      const { quota, usage } = await disk();
      return quota - usage;
    }),
    apiLevel: async () => 0,
  },
  model: () => {
    const { name, version } = nameAndVersion();
    return { systemName: 'Browser', systemVersion: version, code: name, name, brand: name };
  },
} satisfies DeviceInfo;
