import type { ReleaseRecord } from '../../devices/releases';
import { dayjs } from '../../resources/dates';

/** The time that the history shows: a day, a part of it, or one release of a dog. */
export type Span = { from: Date; to: Date; releaseId?: number };

const DAY = 'YYYY-MM-DD';

/** The day by the phone's calendar. */
export const dayOf = (date: Date) => dayjs(date).format(DAY);

export const wholeDay = (day: Date): Span => ({
  from: dayjs(day).startOf('day').toDate(),
  to: dayjs(day).endOf('day').toDate(),
});

const addDays = (date: Date, days: number) => dayjs(date).add(days, 'day').toDate();

/** The same hours a day earlier. */
export const dayBefore = ({ from, to, releaseId }: Span): Span => ({
  from: addDays(from, -1),
  to: addDays(to, -1),
  releaseId,
});

/** The same hours a day later. After a release, which may have gone on past midnight, the whole next day. */
export const dayAfter = ({ from, to, releaseId }: Span): Span =>
  releaseId === undefined
    ? { from: addDays(from, 1), to: addDays(to, 1) }
    : wholeDay(addDays(from, 1));

const MONTHS_BACK = 6;

/**
 * The first day that can be shown: the backend keeps nothing for longer, and nothing from before
 * the account.
 */
export const earliestDay = (accountCreated?: string) => {
  const limit = dayjs().subtract(MONTHS_BACK, 'month').startOf('day');
  const created = dayjs(accountCreated ?? null).startOf('day');
  return (created.isAfter(limit) ? created : limit).toDate();
};

const clock = (time: dayjs.Dayjs) => (time.isValid() ? time.format('HH:mm') : '');

/** A point's time, which is in UTC, by the phone's clock. */
export const pointClock = (time?: string) => clock(dayjs.utc(time ?? null).local());

/** A release's time, which the backend writes as clocks in Stockholm show it. */
const releaseTime = (text?: string) => {
  const time = text ? dayjs.tz(text, 'Europe/Stockholm') : dayjs(null);
  return time.isValid() ? time.local() : dayjs(null);
};

export const releaseClock = (text?: string) => clock(releaseTime(text));

/**
 * The time of a release. One that goes on ends now, and one whose start can't be read begins with
 * the day.
 */
export const releaseSpan = ({ id, started_at, ended_at }: ReleaseRecord, day: Date): Span => {
  const [start, end] = [releaseTime(started_at), releaseTime(ended_at)];
  return {
    from: start.isValid() ? start.toDate() : wholeDay(day).from,
    to: end.isValid() ? end.toDate() : new Date(),
    releaseId: id,
  };
};
