import { terrainAt } from '../landscape/terrain';
import { ahead, bearing, distance, type Spot, toPlace } from './spot';

/** Side of a cell in metres; small enough for the smallest pond. */
const CELL = 10;
const SHORE_CELLS = 2;
const REACH = 3000;
const COLUMNS = (2 * REACH) / CELL;
const [UNKNOWN, NO, YES] = [0, 1, 2];

/**
 * What is known of each cell. Dogs ask at every step, and asking the landscape itself takes much
 * longer.
 */
const lake = new Uint8Array(COLUMNS * COLUMNS);
const dry = new Uint8Array(COLUMNS * COLUMNS);

function isLake(column: number, row: number) {
  if (column < 0 || row < 0 || column >= COLUMNS || row >= COLUMNS) return true;
  const cell = row * COLUMNS + column;
  if (lake[cell] === UNKNOWN) {
    const middle = { x: (column + 0.5) * CELL - REACH, y: (row + 0.5) * CELL - REACH };
    const { latitude, longitude } = toPlace(middle);
    lake[cell] = terrainAt(latitude, longitude).kind === 'lake' ? YES : NO;
  }
  return lake[cell] === YES;
}

function touchesLake(column: number, row: number) {
  for (let down = -SHORE_CELLS; down <= SHORE_CELLS; down++) {
    for (let right = -SHORE_CELLS; right <= SHORE_CELLS; right++) {
      if (isLake(column + right, row + down)) return true;
    }
  }
  return false;
}

/** Dry ground with a strip of shore around it that a jumping GPS fix doesn't leave. */
export function isDry({ x, y }: Spot): boolean {
  const column = Math.floor((x + REACH) / CELL);
  const row = Math.floor((y + REACH) / CELL);
  if (column < 0 || row < 0 || column >= COLUMNS || row >= COLUMNS) return false;
  const cell = row * COLUMNS + column;
  if (dry[cell] === UNKNOWN) dry[cell] = touchesLake(column, row) ? NO : YES;
  return dry[cell] === YES;
}

export function isDryBetween(from: Spot, to: Spot): boolean {
  const direction = bearing(from, to);
  for (let metres = distance(from, to); metres > 0; metres -= CELL) {
    if (!isDry(ahead(from, direction, metres))) return false;
  }
  return isDry(from);
}

export function isDryAround(middle: Spot, radius: number): boolean {
  for (let metres = 0; metres <= radius; metres += 4 * CELL) {
    for (let part = 0; part < 16; part++) {
      if (!isDry(ahead(middle, (part * Math.PI) / 8, metres))) return false;
    }
  }
  return true;
}
