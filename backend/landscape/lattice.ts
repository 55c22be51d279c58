import type { Point } from './curves';
import { GROUND, GROUND_SIZE, groundFor } from './ground';
import { chance } from './noise';

/** Side of a district in Web Mercator metres. Roads and houses are planned district by district. */
export const DISTRICT = 24_000;

/** A square net of places over one or more districts, `step` metres apart. */
export interface Lattice {
  west: number;
  north: number;
  columns: number;
  rows: number;
  step: number;
  /** What it costs to build a road at each place. */
  toll: Float32Array;
  height: Float32Array;
}

export const overview = groundFor(600);
const place = new Float64Array(GROUND_SIZE);

/** The net over the district at `column`, `row`, and `east` and `north` more of them. */
export function latticeOver(column: number, row: number, size: number, east = 0, north = 0) {
  const columns = size * (1 + east);
  const rows = size * (1 + north);
  const lattice: Lattice = {
    west: column * DISTRICT,
    north: (row + 1 + north) * DISTRICT,
    columns,
    rows,
    step: DISTRICT / size,
    toll: new Float32Array(columns * rows),
    height: new Float32Array(columns * rows),
  };
  for (let at = 0; at < columns * rows; at++) {
    const [x, y] = pointOf(lattice, at);
    overview.sample(x, y, place);
    lattice.height[at] = place[GROUND.height];
    const shore = place[GROUND.shore];
    // Roads avoid bog and nearly always water, and like to lead through fields, where villages are.
    const soil = (place[GROUND.bog] < 0 ? 2.5 : 1) * (place[GROUND.field] < 0.05 ? 0.6 : 1);
    lattice.toll[at] = shore < 0 ? 25 : shore < 0.05 ? 5 : soil * (0.6 + 0.8 * whim(x, y, 7));
  }
  return lattice;
}

const whim = (x: number, y: number, seed: number) => chance(Math.round(x), Math.round(y), seed);

export function pointOf({ west, north, columns, step }: Lattice, at: number): Point {
  const column = at % columns;
  const x = west + (column + 0.5) * step;
  const y = north - ((at - column) / columns + 0.5) * step;
  // Each place lies a little off the lattice, or long stretches of road would run dead straight.
  return [x + (whim(x, y, 8) - 0.5) * 0.8 * step, y + (whim(x, y, 9) - 0.5) * 0.8 * step];
}

export function placeAt({ west, north, columns, rows, step }: Lattice, [x, y]: Point): number {
  const column = Math.min(columns - 1, Math.max(0, Math.floor((x - west) / step)));
  return Math.min(rows - 1, Math.max(0, Math.floor((north - y) / step))) * columns + column;
}
