/*
 * Checks how names are shortened for the labels of dogs and hunters.
 */
import { dogLabel, hunterLabel } from './looks';

it.each([
  ['  Bella av Skogen ', undefined, 'Bella'],
  ['', '860000000000007', '0007'],
  ['', undefined, ''],
])('labels the dog "%s"', (name, uniqueid, label) => {
  expect(dogLabel({ name, data: { uniqueid } })).toBe(label);
});

// Size 70 spares short first names only: Kristoffer has more than 5 letters and is still cut,
// while a single word stays whole.
it.each([
  ['Karin Lindberg', 50, 'Karin L.'],
  ['Karin Lindberg', 70, 'Karin Lindberg'],
  ['Kristoffer Nyström', 70, 'Kristoffer N.'],
  ['  Olof   Berg ', 70, 'Olof Berg'],
  ['Maximilian', 25, 'Maximilian'],
  [undefined, 50, ''],
])('labels the hunter "%s" at size %d', (name, size, label) => {
  expect(hunterLabel(name, size)).toBe(label);
});
