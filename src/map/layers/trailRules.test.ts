/*
 * Checks how barking is matched to trail points by id, and which dogs' barking is shown for given
 * trail lengths.
 */
import { pointColors, shownBarking } from './trailRules';

/**
 * All points share one place, so only their ids can tell them apart.
 */
const point = (id: number) => ({ id, latitude: 61, longitude: 15 });
const barking = (device_id: number, position_ids: number[] = []) => ({
  device_id,
  position_ids,
  positions: [],
});

it('colours the points where this dog barked', () => {
  // Id 2 occurs twice and both points turn red; 99 belongs to no point and changes nothing.
  const trail = { device_id: 7, positions: [1, 2, 3, 2].map(point) };
  const red = '#cb1515';
  expect(pointColors(trail, barking(7, [2, 99]), 'blue')).toEqual(['blue', red, 'blue', red]);
  expect(pointColors(trail, undefined, 'blue')).toEqual(Array(4).fill('blue'));
});

it('hides barking only where the trail is switched off, or before any length is known', () => {
  const trails = [barking(7), barking(8), barking(9)];
  const shown = (lengths: Record<string, number>) =>
    shownBarking(trails, lengths).map(({ device_id }) => device_id);
  // Dog 7 is off with 0. Dog 9 has no entry, which becomes `NaN` and not 0, so it stays.
  expect(shown({ 7: 0, 8: 600 })).toEqual([8, 9]);
  expect(shown({})).toEqual([]);
});
