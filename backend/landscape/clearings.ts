/*
 * Tells how far a place is from a block of felled forest. The plane is divided into square cells,
 * and the chances of a cell alone decide whether it holds a block and of what shape. The last cell
 * is remembered in module variables, so neighbouring queries are cheap.
 */
import { chance } from './noise';

const { cos, floor, hypot, max, min, sin } = Math;

const CELL = 1500;
const SHARE = 0.42;
const FAR_FROM_CLEARING = 120;

/**
 * For each side its normal x, normal y and offset, valid for the remembered cell while exists is
 * true.
 */
const sides = new Float64Array(12);
/**
 * NaN equals nothing, so the first query always lays out a cell.
 */
let knownX = Number.NaN;
let knownY = Number.NaN;
let exists = false;

/** Forest is cut in blocks with straight edges: each cell may hold one uneven four-sided block. */
function layOut(cellX: number, cellY: number) {
  knownX = cellX;
  knownY = cellY;
  exists = chance(cellX, cellY, 801) < SHARE;
  if (!exists) return;
  const turn = chance(cellX, cellY, 802) * Math.PI;
  const length = 240 + 260 * chance(cellX, cellY, 803);
  const width = 130 + 200 * chance(cellX, cellY, 804);
  // Room to move the block off the cell's middle. The largest one, 500 by 330, leaves about 1
  // metre, the smallest about 343.
  const reach = CELL / 2 - FAR_FROM_CLEARING - hypot(length, width) * 1.05;
  const centreX = (cellX + 0.5) * CELL + (chance(cellX, cellY, 805) * 2 - 1) * max(0, reach);
  const centreY = (cellY + 0.5) * CELL + (chance(cellX, cellY, 806) * 2 - 1) * max(0, reach);
  for (let side = 0; side < 4; side++) {
    const angle = turn + (side * Math.PI) / 2 + (chance(cellX, cellY, 810 + side) - 0.5) * 0.5;
    const normalX = cos(angle);
    const normalY = sin(angle);
    sides[side * 3] = normalX;
    sides[side * 3 + 1] = normalY;
    // Length and width are distances from the centre, so the block is about twice as long and
    // wide.
    sides[side * 3 + 2] = normalX * centreX + normalY * centreY + (side % 2 ? width : length);
  }
}

/** Metres to the edge of the nearest clear-cut block, below zero inside it. */
export function distanceToClearing(x: number, y: number): number {
  const cellX = floor(x / CELL);
  const cellY = floor(y / CELL);
  if (cellX !== knownX || cellY !== knownY) layOut(cellX, cellY);
  if (!exists) return FAR_FROM_CLEARING;
  let distance = -Infinity;
  for (let at = 0; at < 12; at += 3) {
    // Negative for each side the place lies within, so the largest is below zero just when the
    // place is inside all four.
    distance = max(distance, sides[at] * x + sides[at + 1] * y - sides[at + 2]);
  }
  return min(distance, FAR_FROM_CLEARING);
}
