import { BatteryGauge, type BatteryProps } from './gauge';

const look = { width: 15, height: 10, bar: 2, nub: { width: 2, height: 4 }, font: 13 };

const BARS = 4;

const barsOf = (percent: number) => Math.min(BARS, Math.max(1, Math.round((percent * BARS) / 100)));

/** The battery gauge of the device list. */
export const Battery = (props: BatteryProps) => (
  <BatteryGauge {...{ look, barsOf }} nearlyEmpty={10} {...props} />
);
