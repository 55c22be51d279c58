import { dayjs } from '../../resources/dates';
import type { HuntRecord } from '../records';

type Times = { start: Date; end: Date };

const afterHours = (date: Date, hours: number) => dayjs(date).add(hours, 'hour').toDate();

/** Those of the hunt, or by the clock for a day of the calendar, or else from now on. */
export const firstTimes = (hunt?: HuntRecord, day?: string): Times => {
  if (hunt) return { start: dayjs.utc(hunt.start).toDate(), end: dayjs.utc(hunt.end).toDate() };
  if (day) return { start: dayjs(`${day}T08:00`).toDate(), end: dayjs(`${day}T17:00`).toDate() };
  const now = new Date();
  return { start: now, end: afterHours(now, 3) };
};

/** A hunt that would begin after its end lasts three hours. */
export const startAt = (start: Date, { end }: Times) =>
  start > end ? { start, end: afterHours(start, 3) } : { start };
