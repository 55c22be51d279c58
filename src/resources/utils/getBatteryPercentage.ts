const curve = [
  [4.2, 100],
  [4.1, 89],
  [4.0, 78],
  [3.9, 67],
  [3.8, 56],
  [3.7, 44],
  [3.6, 33],
  [3.5, 22],
  [3.4, 11],
  [3.3, 0],
];

/** For trackers that report their battery in volts. */
export const getBatteryPercentage = (volts: number): number | undefined => {
  if (typeof volts !== 'number' || Number.isNaN(volts)) return undefined;
  if (volts > curve[0][0]) return 100;
  const below = curve.findIndex(([voltage]) => voltage < volts);
  if (below < 1) return 0;
  const [[high, highPercent], [low, lowPercent]] = [curve[below - 1], curve[below]];
  const percent = highPercent + ((lowPercent - highPercent) * (volts - high)) / (low - high);
  // Binary fractions would lift a reading such as 4.0 V to the next whole percent.
  return Math.ceil(Number(percent.toFixed(6)));
};
