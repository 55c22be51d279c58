export type DeviceInfo = {
  uniqueId: () => Promise<string>;
  isEmulator: () => Promise<boolean>;
  appVersion: () => string;
  /** From 0 to 1. */
  batteryLevel: () => Promise<number>;
};
