/*
 * Checks the conversion between zoom and region, and what one press on a zoom button gives near
 * both ends.
 */
import { getRegionForZoom, getZoomFromRegion, zoomStep } from './zoom';

const home = { latitude: 59.3, longitude: 18.1 };

it('tells the zoom of a region and the region of a zoom', () => {
  expect(getZoomFromRegion({ longitudeDelta: 360 })).toBe(0);
  expect(getZoomFromRegion({ longitudeDelta: 0.0439453125 })).toBe(13);
  expect(getZoomFromRegion(getRegionForZoom(59.3, 18.1, 13.37))).toBe(13.37);
});

it.each([
  [20.5, 1, 21.5, true],
  [21, 1, 21, false],
  [21.5, 1, 21, false],
  [13.25, -1, 12.25, true],
  [1, -1, 1, false],
  [0.9, -1, 1, false],
] as const)('from zoom %d by %d to %d', (zoom, direction, expected, moves) => {
  const step = zoomStep(zoom, direction, home);
  expect([step.zoom, step.region !== undefined]).toEqual([expected, moves]);
});
