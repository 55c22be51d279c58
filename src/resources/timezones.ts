import { dayjs } from './dates';
import { useLastKnown } from './utils/hooks';

/** The backend writes most of its times as this zone's wall-clock time, without naming it. */
export const ServerTimeZone = 'Europe/Stockholm';

type ServerTime = string | null | undefined;

/** A server's wall-clock text as a moment; nothing for a text that is no time. */
const readTime = (value: ServerTime, zone: string) => {
  if (!value || !dayjs(value).isValid()) return;
  // Not `.tz` with the phone's own zone: it makes a formatter for each time, which is slow.
  return dayjs.tz(value, zone).local();
};

/** Gives the last readable time while the new value can't be read. */
const useConverted = (value: ServerTime, converted: string | undefined) =>
  useLastKnown(converted) ?? value;

export const useTimezoneServer = (value: ServerTime, pattern = 'YYYY-MM-DD HH:mm:ss') =>
  useConverted(value, readTime(value, ServerTimeZone)?.format(pattern));

export const useTimezoneDT = (value: ServerTime, pattern = 'YYYY-MM-DD LT') =>
  useConverted(value, readTime(value, 'Europe/London')?.format(pattern));

/** A UTC text of the backend as the phone's clock tells it. */
export const inPhonesZone = (value: ServerTime, pattern: string) =>
  readTime(value, 'UTC')?.format(pattern);

export const useTimezoneUTC = (value: ServerTime, pattern = 'YYYY-MM-DD LT') =>
  useConverted(value, inPhonesZone(value, pattern));

/** Today's times without the date. */
export const useTimezone = (value: ServerTime, _unused?: boolean) => {
  const today = dayjs().startOf('day');
  const isOlder = readTime(value, ServerTimeZone)?.isBefore(today);
  return useTimezoneServer(value, isOlder ? 'YYYY-MM-DD LT' : 'LT');
};

export const useTimezoneServerFromNow = (value: ServerTime) =>
  useConverted(value, readTime(value, ServerTimeZone)?.fromNow());

/** The phone's offset from UTC in hours; 5.5 in India. */
export const useTimezoneOffset = () => dayjs().utcOffset() / 60;
