/** @jest-environment node */
import { standardLook } from './looks';
import { terrainAt } from './terrain';
import { drawMap, type MapStyle, tileBounds } from './tiles';

const EARTH_RADIUS = 6378137;
const HUNT = { latitude: 61.3, longitude: 14.6 };

const mercator = (latitude: number, longitude: number) => ({
  x: (EARTH_RADIUS * longitude * Math.PI) / 180,
  y: EARTH_RADIUS * Math.asinh(Math.tan((latitude * Math.PI) / 180)),
});

const tileAt = (zoom: number, latitude: number, longitude: number) => {
  const { x, y } = mercator(latitude, longitude);
  // Turns metres from the middle of the world into a share of its width, from 0 to 1. Rows count
  // from the north, so `y` goes in negated.
  const share = (metres: number) => metres / (2 * Math.PI * EARTH_RADIUS) + 0.5;
  return { x: Math.floor(share(x) * 2 ** zoom), y: Math.floor(share(-y) * 2 ** zoom) };
};

test.each<[MapStyle, number]>([
  ['standard', 11],
  ['topographic', 14],
  ['terrain', 13],
  ['aerial', 15],
  ['orthophoto', 14],
  ['hybrid', 17],
  ['cadaster', 14],
])('neighbouring tiles meet without a seam: %s at zoom %i', (style, zoom) => {
  // One tile of the zoom before covers the same ground as four of this zoom. Drawn at 256 pixels
  // against 128 each, both have the same metres per pixel and can be compared byte by byte.
  const { x, y } = tileAt(zoom - 1, HUNT.latitude, HUNT.longitude);
  const whole = drawMap(tileBounds(zoom - 1, x, y), 256, 256, style);
  let largest = 0;
  for (const [right, down] of [
    [0, 0],
    [1, 0],
    [0, 1],
    [1, 1],
  ]) {
    const part = drawMap(tileBounds(zoom, 2 * x + right, 2 * y + down), 128, 128, style);
    for (let at = 0; at < part.length; at++) {
      // A row takes 512 bytes in a part and 1024 in the whole. Byte 513 of the lower right part is
      // in row 1 + 128 = 129, at 512 + 1 bytes from its start.
      const row = Math.floor(at / 512) + 128 * down;
      const difference = Math.abs(part[at] - whole[row * 1024 + 512 * right + (at % 512)]);
      if (difference > largest) largest = difference;
    }
  }
  expect(largest).toBeLessThanOrEqual(2);
});

test('a place is water at every zoom, or at none', () => {
  const isWater = (latitude: number, longitude: number, zoom: number) => {
    const { x, y } = mercator(latitude, longitude);
    // Four pixels at this zoom, so that the picture of 8 by 8 has the same scale as a tile of 256.
    const reach = (4 * 2 * Math.PI * EARTH_RADIUS) / 256 / 2 ** zoom;
    const bounds = { west: x - reach, south: y - reach, east: x + reach, north: y + reach };
    // Byte 144, the start of the pixel in column 4 of row 4, whose upper left corner is the place
    // itself.
    const middle = 4 * (4 * 8 + 4);
    const colour = drawMap(bounds, 8, 8, 'standard').slice(middle, middle + 3);
    return standardLook.water.every((part, index) => Math.abs(part - colour[index]) <= 1);
  };
  const found = { lake: 0, land: 0 };
  for (let row = -9; row <= 9; row++) {
    for (let column = -9; column <= 9; column++) {
      const [latitude, longitude] = [61.3 + row * 0.002, 14.6 + column * 0.004];
      const around = [-0.0008, 0, 0.0008].flatMap(north =>
        [-0.0016, 0, 0.0016].map(east => terrainAt(latitude + north, longitude + east).kind),
      );
      const lakes = around.filter(kind => kind === 'lake').length;
      // At a shore the picture of a far zoom may be a pixel off.
      if (lakes !== 0 && lakes !== around.length) continue;
      // Counted so that the test can't pass by skipping nearly all places or by meeting only one
      // kind of ground.
      found[lakes ? 'lake' : 'land']++;
      const seen = [12, 13, 14, 15, 16, 17, 18].map(zoom => isWater(latitude, longitude, zoom));
      // The coordinates stand on both sides only to show in a failure which place it was.
      expect({ latitude, longitude, seen }).toEqual({
        latitude,
        longitude,
        seen: seen.map(() => lakes > 0),
      });
    }
  }
  expect(found.lake).toBeGreaterThan(5);
  expect(found.land).toBeGreaterThan(100);
});
