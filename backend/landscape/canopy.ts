/*
 * Makes a repeating texture of lit tree crowns and returns functions that sample it. The first
 * call to canopyFor grows the crowns, lights them and stores ever smaller copies in levels; later
 * calls reuse them. Each sampler picks the copy that suits its pixel size.
 */
import { chance } from './noise';

const { ceil, floor, hypot, log2, max, min, round } = Math;

/** Tree tops from above, as a picture that repeats, with halved copies for use from farther away. */

const SIZE = 512;
/** Side of one point of the picture in Web Mercator metres: one pixel at zoom 17. */
const POINT = 1.194328566955879;
/**
 * One crown per cell of 8 by 8 points, which makes 64 by 64 crowns.
 */
const CROWN = 8;

const levels: Float32Array[] = [];

function grow(): Float32Array {
  const tops = new Float32Array(SIZE * SIZE);
  const crowns = SIZE / CROWN;
  for (let crown = 0; crown < crowns * crowns; crown++) {
    const [column, row] = [crown % crowns, floor(crown / crowns)];
    const centreX = (column + chance(column, row, 401)) * CROWN;
    const centreY = (row + chance(column, row, 402)) * CROWN;
    const radius = 3.2 + 3.4 * chance(column, row, 403);
    const tall = 0.5 + 0.5 * chance(column, row, 404);
    for (let y = ceil(centreY - radius); y <= centreY + radius; y++) {
      for (let x = ceil(centreX - radius); x <= centreX + radius; x++) {
        const away = hypot(x - centreX, y - centreY) / radius;
        // Crowns that cross the border go on at the opposite side, which makes the picture repeat.
        // The mask needs a SIZE that is a power of two, and it handles negatives too: -1 becomes
        // 511.
        const at = (y & (SIZE - 1)) * SIZE + (x & (SIZE - 1));
        // Where crowns overlap the higher one is seen.
        tops[at] = max(tops[at], tall * (1 - away * away));
      }
    }
  }
  return tops;
}

function illuminate(tops: Float32Array): Float32Array {
  const lit = new Float32Array(SIZE * SIZE);
  const at = (x: number, y: number) => tops[(y & (SIZE - 1)) * SIZE + (x & (SIZE - 1))];
  let mean = 0;
  for (let y = 0; y < SIZE; y++) {
    for (let x = 0; x < SIZE; x++) {
      // Slopes that rise towards the lower right are brighter, as if lit from the upper left; the
      // height itself adds the rest.
      const value = 1.3 * (at(x + 1, y + 1) - at(x - 1, y - 1)) + 1.1 * at(x, y);
      lit[y * SIZE + x] = value;
      mean += value / (SIZE * SIZE);
    }
  }
  // With a mean of zero the texture doesn't shift the overall brightness, and the small copies
  // fade towards nothing.
  return lit.map(value => value - mean);
}

function halve(points: Float32Array, size: number): Float32Array {
  const half = size / 2;
  return Float32Array.from({ length: half * half }, (_, at) => {
    // Upper left of the four points to average: at 257 with size 512 is column 1 of row 1, so its
    // corner is 2 * 512 + 2 = 1026.
    const corner = 2 * floor(at / half) * size + 2 * (at % half);
    return (
      (points[corner] + points[corner + 1] + points[corner + size] + points[corner + size + 1]) / 4
    );
  });
}

/** Brightness of the tree tops at a place, about -1 to 1, for pixels of `metres`. */
export function canopyFor(metres: number): (x: number, y: number) => number {
  if (levels.length === 0) {
    levels.push(illuminate(grow()));
    // Ends with a copy of 8 by 8, seven levels in all.
    for (let size = SIZE; size > 8; size /= 2) levels.push(halve(levels[levels.length - 1], size));
  }
  // Pixels of 4.8 metres are about four points wide, which gives level 2 with 128 points a side.
  const level = min(levels.length - 1, max(0, round(log2(metres / POINT))));
  const points = levels[level];
  const size = SIZE >> level;
  const mask = size - 1;
  const scale = 1 / (POINT * 2 ** level);
  return (x, y) => {
    // Values belong to the centres of points, hence the half; the four nearest are then mixed.
    const across = x * scale - 0.5;
    const down = y * scale - 0.5;
    const column = floor(across);
    const row = floor(down);
    const u = across - column;
    const v = down - row;
    const top = (row & mask) * size;
    const bottom = ((row + 1) & mask) * size;
    const left = column & mask;
    const right = (column + 1) & mask;
    const above = points[top + left] + u * (points[top + right] - points[top + left]);
    const below = points[bottom + left] + u * (points[bottom + right] - points[bottom + left]);
    return above + v * (below - above);
  };
}
