import { dayjs } from '../../resources/dates';
import type { HuntRecord } from '../records';

type Times = { start: Date; end: Date };

const afterHours = (date: Date, hours: number) => dayjs(date).add(hours, 'hour').toDate();

/**
 * The times with which the form begins: those of the hunt, or usual hours for a day of the
 * calendar, or else the three hours from now on.
 */
export const firstTimes = (hunt?: Pick<HuntRecord, 'start' | 'end'>, day?: string): Times => {
  if (hunt) {
    const [start, end] = [hunt.start, hunt.end].map(time => dayjs.utc(time).toDate());
    // A hunt may have begun later than it was planned to end.
    return { end, ...startAt(start, { end }) };
  }
  const now = new Date();
  if (day) {
    const [morning, end] = ['08:00', '17:00'].map(time => dayjs(`${day}T${time}`).toDate());
    // A hunt for today may be planned in the evening.
    return { end, ...startAt(morning < now ? now : morning, { end }) };
  }
  return { start: now, end: afterHours(now, 3) };
};

/** A hunt that would begin after its end lasts three hours. */
export const startAt = (start: Date, { end }: Pick<Times, 'end'>) =>
  start > end ? { start, end: afterHours(start, 3) } : { start };

/** An end before the start is the next day's: many a hunt lasts into the night. */
export const endAt = (end: Date, { start }: Pick<Times, 'start'>) => ({
  end: end < start ? dayjs(end).add(1, 'day').toDate() : end,
});
