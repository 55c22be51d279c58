import { getBatteryPercentage } from '../resources/utils';
import type { DeviceRecord } from './records';

/** The vehicle tracker. Every other model, an unknown one too, is worn by a dog. */
export const KALLO = 'Korvalun Kallo';
export const VINTO = 'Korvalun Vinto';
export const DOVRA = 'Korvalun Dovra';
export const LIRRA4G = 'Korvalun Lirra 4G';
export const SEMLI_4G = 'Korvalun Semli Pro 4G';
export const TEVRIK_4G = 'Korvalun Tevrik 4G';

type Device = Pick<DeviceRecord, 'model' | 'hunter' | 'position'>;

export const isVehicle = ({ model }: Pick<DeviceRecord, 'model'>) => model === KALLO;

/** Leaves people out, who may have the same id as a tracker. */
export const findTracker = (devices: DeviceRecord[], id?: number | null) =>
  devices.find(device => !device.hunter && device.id === id);

export const findHunter = (devices: DeviceRecord[], userId?: number | null) =>
  devices.find(({ hunter, user_id }) => hunter && user_id === userId);

/** What a battery gauge shows: volts for a vehicle, percent for everyone else. */
export const batteryValue = ({ model, hunter, position }: Partial<Device>) => {
  const level = position?.attributes?.batteryLevel;
  if (typeof level !== 'number') return undefined;
  if (hunter) return level * 100;
  return model === DOVRA ? getBatteryPercentage(level) : level;
};
