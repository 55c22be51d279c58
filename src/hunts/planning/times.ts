import { dayjs } from '../../resources/dates';
import type { HuntRecord } from '../records';

type Times = { start: Date; end: Date };

const afterHours = (date: Date, hours: number) => dayjs(date).add(hours, 'hour').toDate();

/** Those of the hunt, or by the clock for a day of the calendar, or else from now on. */
export const firstTimes = (hunt?: Pick<HuntRecord, 'start' | 'end'>, day?: string): Times => {
  if (hunt) {
    const [start, end] = [hunt.start, hunt.end].map(time => dayjs.utc(time).toDate());
    // It may have begun later than it was to end.
    return { end, ...startAt(start, { end }) };
  }
  if (day) return { start: dayjs(`${day}T08:00`).toDate(), end: dayjs(`${day}T17:00`).toDate() };
  const now = new Date();
  return { start: now, end: afterHours(now, 3) };
};

/** A hunt that would begin after its end lasts three hours. */
export const startAt = (start: Date, { end }: Pick<Times, 'end'>) =>
  start > end ? { start, end: afterHours(start, 3) } : { start };
