/** How much the phone has, in GiB with two decimals; `apiLevel` is Android's count of its versions. */
export type DeviceFigures = Record<
  'totalMemory' | 'usedMemory' | 'totalDisk' | 'freeDisk' | 'apiLevel',
  () => Promise<number>
>;

type DeviceModel = {
  systemName: string;
  systemVersion: string;
  /** The maker's code for the model, the same for all phones of that kind. */
  code: string;
  name: string;
  brand: string;
};

export type DeviceInfo = {
  uniqueId: () => Promise<string>;
  isEmulator: () => Promise<boolean>;
  appVersion: () => string;
  /** From 0 to 1. */
  batteryLevel: () => Promise<number>;
  figures: DeviceFigures;
  model: () => DeviceModel;
};
