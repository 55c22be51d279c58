/*
 * Checks that dayAfter moves a span on by a day and keeps its hours, but after a release gives the
 * whole day that follows its start.
 */
import { dayAfter, wholeDay } from './span';

const at = (time: string) => new Date(`2026-10-${time}`);

it.each([
  ['a whole day the next one', wholeDay(at('03T12:00')), wholeDay(at('04T12:00'))],
  [
    'some hours the same of the next day',
    { from: at('03T06:00'), to: at('03T09:00') },
    { from: at('04T06:00'), to: at('04T09:00') },
  ],
  [
    'a release in the night one whole day',
    { from: at('03T21:00'), to: at('04T02:00'), releaseId: 5 },
    wholeDay(at('04T12:00')),
  ],
])('after %s', (_, span, next) => {
  expect(dayAfter(span)).toEqual(next);
});
