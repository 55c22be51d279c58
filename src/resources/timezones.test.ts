/*
 * Checks the hooks that bring a written time from a fixed zone into the device's own. `inZone`
 * prepares a test with a process zone, a fixed clock and two imitations of how phones behave, and
 * `shown` then renders a hook once and gives its result. The server's times are expected to be
 * Stockholm time, which is why a device there shows them unchanged.
 */
import { runInThisContext } from 'node:vm';
import { renderHook } from '@testing-library/react';
import { dayjs } from './dates';
import {
  useTimezone,
  useTimezoneDT,
  useTimezoneOffset,
  useTimezoneServer,
  useTimezoneUTC,
} from './timezones';

/** A phone's `Date` reads no text with slashes. */
const limitDates = () => {
  const Full = Date;
  globalThis.Date = class extends Full {
    constructor(...values: unknown[]) {
      // A text with a slash becomes `NaN` and so an invalid date. Other arguments pass through,
      // and with none `new Date()` still gives the present.
      super(...((String(values[0]).includes('/') ? [Number.NaN] : values) as [number]));
    }
  } as DateConstructor;
};

const formatter = Intl.DateTimeFormat.prototype;
const { formatToParts } = formatter;

/** An iPhone takes the "1" of "GMT+1" for one more minute. */
const misreadZones = () => {
  formatter.formatToParts = function (date) {
    // `GMT+1` is followed by an extra minute part of 1, while `GMT+5:30` does not match and stays
    // as it is. `call` hands over the formatter, which the saved method has lost.
    return formatToParts.call(this, date).flatMap(part => {
      const [, value] = /^GMT[+-](\d+)$/.exec(part.value) ?? [];
      return value ? [part, { type: 'minute', value }] : [part];
    });
  };
};

/** The engine takes its zone from the real process, of which a test has only a copy. */
const setZone = (zone = '') =>
  runInThisContext(zone ? `process.env.TZ = '${zone}'` : 'delete process.env.TZ');

/**
 * The order counts: `useFakeTimers` puts its own `Date` in place, so `limitDates` must come after
 * it to wrap that one. The default clock is 11:00 in Stockholm on a winter day.
 */
const inZone = (zone: string, now = '2027-01-10T10:00:00Z') => {
  setZone(zone);
  jest.useFakeTimers().setSystemTime(new Date(now));
  limitDates();
  misreadZones();
};
const shown = <Result>(hook: () => Result) => renderHook(hook).result.current;

afterEach(() => jest.useRealTimers());
// `setZone` changes the real process and not the test's copy, so the copy still holds the first
// zone; if there was none, the variable is deleted.
afterAll(() => setZone(process.env.TZ));

// For Kolkata, 12:00 in Stockholm is 11:00 UTC in winter, and 5:30 on top gives 16:30.
test.each([
  ['Europe/Stockholm', '2027-01-10 12:00:00', '2027-01-10 12:00:00'],
  ['Asia/Kolkata', '2027-01-10 12:00:00', '2027-01-10 16:30:00'],
  ['America/New_York', '2027-01-10 02:00:00', '2027-01-09 20:00:00'],
  // Summer time seen in winter: New York changes its clocks some weeks before Stockholm.
  ['America/New_York', '2027-03-20 12:00:00', '2027-03-20 07:00:00'],
  ['UTC', '2026-07-01 12:00:00', '2026-07-01 10:00:00'],
])('shows a server time in %s', (zone, value, expected) => {
  inZone(zone);
  expect(shown(() => useTimezoneServer(value))).toBe(expected);
});

test('reads the other zones and the own offset', () => {
  inZone('Asia/Kolkata');
  expect(shown(() => useTimezoneUTC('2027-01-10 10:00:00', 'HH:mm'))).toBe('15:30');
  // The expected 14:30 is 9:00 UTC, so this hook must read its text as one hour ahead of UTC on
  // that July day.
  expect(shown(() => useTimezoneDT('2026-07-01 10:00:00', 'HH:mm'))).toBe('14:30');
  expect(shown(useTimezoneOffset)).toBe(5.5);
});

test('leaves out the date for today', () => {
  inZone('Europe/Stockholm');
  expect(shown(() => useTimezone('2027-01-10 09:05:00'))).toBe('9:05 AM');
  expect(shown(() => useTimezone('2027-01-09 09:05:00'))).toBe('2027-01-09 9:05 AM');
  // Today in Stockholm, but still yesterday where it is read.
  inZone('America/New_York');
  expect(shown(() => useTimezone('2027-01-10 02:00:00'))).toBe('2027-01-09 8:00 PM');
});

test.each([
  ['sv', '21:05'],
  ['el', '9:05 μ.μ.'],
])('writes the time as "%s" does', (language, expected) => {
  inZone('Europe/Stockholm');
  dayjs.locale(language);
  expect(shown(() => useTimezone('2027-01-10 21:05:00'))).toBe(expected);
  // The locale is global to dayjs and would carry over into the tests that follow.
  dayjs.locale('en');
});

test('keeps what it showed when a value can not be read', () => {
  inZone('Europe/Stockholm');
  // One mounted hook is rendered again with new values, since `shown` would mount a new one each
  // time, with no earlier result to keep.
  const { result, rerender } = renderHook(({ value }) => useTimezoneServer(value, 'HH:mm'), {
    initialProps: { value: undefined as string | undefined },
  });
  expect(result.current).toBeUndefined();
  rerender({ value: '2027-01-10 09:05:00' });
  rerender({ value: 'soon' });
  expect(result.current).toBe('09:05');
});
