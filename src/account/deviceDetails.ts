import { deviceInfo } from '../platform/deviceInfo';
import type { DeviceFigures } from '../platform/deviceInfo.types';

type FigureName = keyof DeviceFigures;

/**
 * Reads the phone's figures. Some phones take their time to answer; a figure that has not arrived
 * yet is 0.
 */
const collect = () => {
  const figures = { totalMemory: 0, usedMemory: 0, totalDisk: 0, freeDisk: 0, apiLevel: 0 };
  for (const name of Object.keys(figures) as FigureName[]) {
    const store = (value: number) => {
      figures[name] = value;
    };
    deviceInfo.figures[name]().then(store, () => undefined);
  }
  return figures;
};

/**
 * Starts to read the phone's details. Gives a function that returns what is known when it is
 * called.
 */
export const collectDeviceDetails = () => {
  const figures = collect();
  return () => {
    const { systemName, systemVersion, code, name, brand } = deviceInfo.model();
    return JSON.stringify({
      ...figures,
      os_version: systemVersion,
      device_name: code,
      model_name: name,
      device_id: code,
      os: systemName,
      brand,
    });
  };
};
