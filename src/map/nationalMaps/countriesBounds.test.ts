/*
 * Looks up places near borders, on islands and at sea in the real outlines, and expects the
 * country's maps in the order of the list, or none.
 */
import { countriesBounds, mapsCovering } from './countriesBounds';

const swedish = ['TOPOGRAPHIC_SE', 'ORTHOPHOTO_SE'];

it.each([
  ['Stockholm', 59.33, 18.07, swedish],
  ['Visby, on an island', 57.64, 18.3, swedish],
  ['Haparanda', 65.83, 24.14, swedish],
  ['Tornio, across the river', 65.86, 24.2, ['TOPOGRAPHIC_FI']],
  ['Mariehamn', 60.1, 19.94, ['TOPOGRAPHIC_FI']],
  ['Røros', 62.57, 11.38, ['TOPOGRAPHIC_NO']],
  ['Copenhagen', 55.68, 12.57, []],
  ['the Baltic', 58.5, 20, []],
  ['nowhere', 0, 0, []],
])('knows the maps of %s', (_, latitude, longitude, maps) => {
  expect(mapsCovering({ latitude, longitude })).toEqual(maps);
});

it('has closed rings', () => {
  // A ring counts as closed when its last point repeats its first.
  for (const { coordinates } of countriesBounds)
    for (const ring of coordinates) expect(ring.at(-1)).toEqual(ring[0]);
});
