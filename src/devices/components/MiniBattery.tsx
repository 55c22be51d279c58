import { BatteryGauge, type BatteryLook, type BatteryProps } from './gauge';

export const miniBatterySizes = { sm: 'sm', lg: 'lg' } as const;

export const looks: Record<keyof typeof miniBatterySizes, BatteryLook> = {
  sm: { width: 16, height: 10, bar: 1.5, nub: { width: 2, height: 5 }, font: 11 },
  lg: { width: 20, height: 12, bar: 2, nub: { width: 3, height: 6 }, font: 14 },
};

const BARS = 5;

const barsOf = (percent: number) =>
  percent === 0 ? 0 : Math.min(BARS, Math.max(1, Math.round((percent * BARS) / 100)));

type Props = BatteryProps & { size?: keyof typeof miniBatterySizes };

/** The battery gauge of the info panel and, in its small size, of the heads on the map. */
export const MiniBattery = ({ size = miniBatterySizes.lg, ...props }: Props) => (
  <BatteryGauge look={looks[size]} barsOf={barsOf} nearlyEmpty={5} {...props} />
);
