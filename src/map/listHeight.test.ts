/*
 * Checks list heights with a step of 70 points per row: for 225, (225 - 10) / 70 is about 3.07,
 * too near a whole row, which gives 10 + 2.5 * 70 = 185.
 */
import { listHeight } from './listHeight';

it.each([
  ['has all the room when its rows fit', 220, 3, 220],
  ['and when it ends in a row anyway', 240, 9, 240],
  ['ends earlier than after a whole row', 225, 9, 185],
  ['or right before the next one', 215, 9, 185],
])('a list %s', (_, highest, count, height) => {
  expect(listHeight(highest, { count, height: 60, gap: 10 })).toBe(height);
});
