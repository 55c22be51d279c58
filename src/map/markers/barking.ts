import type { BarkRecord } from '../../devices/records';

type Report = {
  /** Who barks. */
  barkingDevices: number[];
  barks: BarkRecord[];
  isAppActive: boolean;
};

/** Whose pulse the latest report starts or keeps going, and whose it ends. */
export const readBarks = ({ barkingDevices, barks, isAppActive }: Report) => {
  if (!barkingDevices.length || !barks.length) return { begin: [], end: [] };
  const end = barks.filter(({ stop }) => Number(stop) === 1).map(({ device_id }) => device_id);
  const begin = isAppActive ? barkingDevices.filter(id => !end.includes(id)) : [];
  return { begin, end };
};
