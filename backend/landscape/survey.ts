import type { Bounds } from './bounds';
import { GROUND, GROUND_SIZE, groundFor } from './ground';
import { MARGIN, STEP, spread } from './spread';

const NAMES = [
  'elevation',
  'slope',
  'light',
  'shore',
  'stream',
  'bog',
  'field',
  'clearing',
  'along',
  'across',
] as const;
type Name = (typeof NAMES)[number];

/**
 * The ground measured for one picture. After `read(row)` each list holds one number a pixel:
 * `elevation` in metres, `slope` in metres a pixel, `light` from the north-west (0 on flat ground,
 * at most 1), distances in pixels to the edge of lake, bog, field or clearing (below zero inside)
 * and to the middle of a stream, and the place in the land's division into parcels.
 */
export type Survey = Record<Name, Float32Array> & {
  width: number;
  height: number;
  bounds: Bounds;
  /** Web Mercator metres. */
  metresPerPixel: number;
  /** To be added to `along` and `across`, which would be too large for their lists. */
  origin: { along: number; across: number };
  read: (row: number) => void;
};

const EARTH_RADIUS = 6378137;
const FINEST_WAVE = 9;
const FARTHEST = 60;

export function surveyOf(bounds: Bounds, width: number, height: number): Survey {
  const pixelX = (bounds.east - bounds.west) / width;
  const pixelY = (bounds.north - bounds.south) / height;
  const metresPerPixel = Math.sqrt(pixelX * pixelY);
  const ground = groundFor(FINEST_WAVE * metresPerPixel);

  const columns = Math.ceil(width / STEP) + 1 + 2 * MARGIN;
  const rows = Math.ceil(height / STEP) + 1 + 2 * MARGIN;
  const raw = new Float64Array(columns * rows * GROUND_SIZE);
  const place = new Float64Array(GROUND_SIZE);
  for (let row = 0; row < rows; row++) {
    const y = bounds.north - (row - MARGIN) * STEP * pixelY;
    for (let column = 0; column < columns; column++) {
      ground.sample(bounds.west + (column - MARGIN) * STEP * pixelX, y, place);
      raw.set(place, (row * columns + column) * GROUND_SIZE);
    }
  }

  const grids = Object.fromEntries(
    NAMES.map(name => [name, new Float32Array(columns * rows)]),
  ) as Record<Name, Float32Array>;
  const origin = { along: raw[GROUND.along], across: raw[GROUND.across] };
  const down = columns * GROUND_SIZE;
  const eastward = (at: number) => (raw[at + GROUND_SIZE] - raw[at - GROUND_SIZE]) / (2 * STEP);
  const southward = (at: number) => (raw[at + down] - raw[at - down]) / (2 * STEP);
  const distance = (at: number, blur: number) => {
    const steepness = Math.sqrt(eastward(at) ** 2 + southward(at) ** 2 + blur ** 2 + 1e-12);
    return Math.max(-FARTHEST, Math.min(FARTHEST, raw[at] / steepness));
  };
  // Slopes are exaggerated, and more so from far away, where hills would look flat.
  const relief = 2.2 * Math.max(1, metresPerPixel / 12) ** 0.55;

  for (let row = 1; row < rows - 1; row++) {
    const y = bounds.north - (row - MARGIN) * STEP * pixelY;
    // Web Mercator stretches lengths towards the poles.
    const steepen = (relief * Math.cosh(y / EARTH_RADIUS)) / metresPerPixel;
    for (let column = 1; column < columns - 1; column++) {
      const node = row * columns + column;
      const at = node * GROUND_SIZE;
      const [east, south] = [eastward(at + GROUND.height), southward(at + GROUND.height)];
      const steep = Math.hypot(east, south);
      grids.elevation[node] = raw[at + GROUND.height];
      grids.slope[node] = steep;
      grids.light[node] =
        (steepen * (0.6 * east + 0.8 * south)) / Math.sqrt(1 + (steepen * steep) ** 2);
      grids.shore[node] = distance(at + GROUND.shore, ground.blur);
      grids.stream[node] = distance(at + GROUND.stream, 0);
      grids.bog[node] = distance(at + GROUND.bog, 0);
      grids.field[node] = distance(at + GROUND.field, 0);
      grids.clearing[node] = raw[at + GROUND.clearing] / metresPerPixel;
      grids.along[node] = raw[at + GROUND.along] - origin.along;
      grids.across[node] = raw[at + GROUND.across] - origin.across;
    }
  }

  const lists = Object.fromEntries(NAMES.map(name => [name, new Float32Array(width)])) as Record<
    Name,
    Float32Array
  >;
  const read = (row: number) => {
    for (const name of NAMES) spread(grids[name], columns, row, lists[name]);
  };
  return { ...lists, width, height, bounds, metresPerPixel, origin, read };
}
