/*
 * Checks age texts at 10:05 UTC, where a later fix counts as new.
 */
import { ageOf } from './age';

it.each([
  ['2027-01-01 10:00:00', '5 minutes'],
  ['2027-01-01 13:05:00', 'a few seconds'],
  [undefined, ''],
])('a fix of %s is old: "%s"', (fixTime, age) => {
  expect(ageOf(fixTime, Date.UTC(2027, 0, 1, 10, 5))).toBe(age);
});
