/*
 * Pins how readPolygon turns the text of an outline into corners, with or without its wrapper, and
 * what malformed text becomes.
 */
import { readPolygon } from './geometry';

it.each([
  ['POLYGON((59.1 18.2, 59.2 18.3, 59.1 18.2))', 'the usual text'],
  ['POLYGON ((59.1 18.2, 59.2 18.3, 59.1 18.2))', 'a blank before the corners'],
  ['59.1 18.2, 59.2 18.3, 59.1 18.2', 'the bare corners'],
])('reads %s: %s', text => {
  expect(readPolygon(text)).toEqual([
    { latitude: 59.1, longitude: 18.2 },
    { latitude: 59.2, longitude: 18.3 },
    { latitude: 59.1, longitude: 18.2 },
  ]);
});

// Only a comma with a blank parts corners, so the first text is one corner whose longitude stops
// at the comma. Two blanks leave an empty longitude, and "(5" is no number.
it.each([
  ['59.1 18.2,59.2 18.3', [{ latitude: 59.1, longitude: 18.2 }]],
  ['59.1  18.2', [{ latitude: 59.1, longitude: Number.NaN }]],
  [
    'POLYGON((1 2, 3 4), (5 6))',
    [
      { latitude: 1, longitude: 2 },
      { latitude: 3, longitude: 4 },
      { latitude: Number.NaN, longitude: 6 },
    ],
  ],
])('reads the unusual %s as other readers do', (text, corners) => {
  expect(readPolygon(text)).toEqual(corners);
});
