import type { ReleaseRecord } from '../../devices/releases';
import { dayjs } from '../../resources/dates';

/** The time that the history shows: a day, a part of it, or one release of a dog. */
export type Span = { from: Date; to: Date; releaseId?: number };

const DAY = 'YYYY-MM-DD';

/** As the phone's calendar has it. */
export const dayOf = (date: Date) => dayjs(date).format(DAY);

export const wholeDay = (day: Date): Span => ({
  from: dayjs(day).startOf('day').toDate(),
  to: dayjs(day).endOf('day').toDate(),
});

const addDays = (date: Date, days: number) => dayjs(date).add(days, 'day').toDate();

/** The same hours. */
export const dayBefore = ({ from, to, releaseId }: Span): Span => ({
  from: addDays(from, -1),
  to: addDays(to, -1),
  releaseId,
});

/** The same hours; after a release, which may have gone on past midnight, the whole day. */
export const dayAfter = ({ from, to, releaseId }: Span): Span =>
  releaseId === undefined
    ? { from: addDays(from, 1), to: addDays(to, 1) }
    : wholeDay(addDays(from, 1));

const MONTHS_BACK = 6;

/** Nothing is kept for longer, and nothing from before the user came. */
export const earliestDay = (accountCreated?: string) => {
  const limit = dayjs().subtract(MONTHS_BACK, 'month').startOf('day');
  const created = dayjs(accountCreated ?? null).startOf('day');
  return (created.isAfter(limit) ? created : limit).toDate();
};

const clock = (time: dayjs.Dayjs) => (time.isValid() ? time.format('HH:mm') : '');

/** Points tell their time in UTC. */
export const pointClock = (time?: string) => clock(dayjs.utc(time ?? null).local());

/** Releases tell it as clocks in Stockholm show it. */
const releaseTime = (text?: string) => {
  const time = text ? dayjs.tz(text, 'Europe/Stockholm') : dayjs(null);
  return time.isValid() ? time.local() : dayjs(null);
};

export const releaseClock = (text?: string) => clock(releaseTime(text));

/** One that goes on is shown until now, and one whose start can not be read from the day's begin. */
export const releaseSpan = ({ id, started_at, ended_at }: ReleaseRecord, day: Date): Span => {
  const [start, end] = [releaseTime(started_at), releaseTime(ended_at)];
  return {
    from: start.isValid() ? start.toDate() : wholeDay(day).from,
    to: end.isValid() ? end.toDate() : new Date(),
    releaseId: id,
  };
};
