import type { DateWheelProps } from './DateWheel.types';

type Limits = Pick<DateWheelProps, 'minimumDate' | 'maximumDate'>;

/** The nearest date that may be chosen. */
export const withinLimits = (date: Date, { minimumDate, maximumDate }: Limits) => {
  if (minimumDate && date < minimumDate) return minimumDate;
  return maximumDate && date > maximumDate ? maximumDate : date;
};
