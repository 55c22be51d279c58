/*
 * Checks the times a hunt form starts with and how an end before the start is moved. Stored times
 * are read as UTC, times picked for a day as local.
 */
import { endAt, firstTimes } from './times';

it.each([
  ['as planned', '06:00:00', '12:00:00'],
  ['later than it was to end', '13:30:00', '16:30:00'],
])('a hunt that began %s can be saved again', (_, start, end) => {
  const day = '2027-10-12';
  // In the second case 13:30 is past the stored end of 12:00, so the end becomes 16:30, three
  // hours after the start.
  expect(firstTimes({ start: `${day} ${start}`, end: `${day} 12:00:00` })).toEqual({
    start: new Date(`${day}T${start}Z`),
    end: new Date(`${day}T${end}Z`),
  });
});

afterEach(() => {
  jest.useRealTimers();
});

it.each([
  ['07:00', '08:00', '17:00'],
  ['10:00', '10:00', '17:00'],
  ['20:00', '20:00', '23:00'],
])('a hunt that is planned for today at %s is not over yet', (now, start, end) => {
  // There is no Z here, so the hours are local, as in firstTimes.
  const today = (time: string) => new Date(`2027-10-12T${time}`);
  jest.useFakeTimers({ now: today(now) });
  expect(firstTimes(undefined, '2027-10-12')).toEqual({ start: today(start), end: today(end) });
});

it('a hunt that begins in the evening may end at night', () => {
  const start = new Date('2027-10-12T20:00');
  const ending = (end: string) => endAt(new Date(end), { start }).end;
  expect(ending('2027-10-12T02:00')).toEqual(new Date('2027-10-13T02:00'));
  expect(ending('2027-10-12T23:00')).toEqual(new Date('2027-10-12T23:00'));
});
