// Under the tests, looking up `Math` at each call would take longer than the calculation.
const { floor, imul } = Math;

const DIRECTIONS = 256;
const gradientX = new Float64Array(DIRECTIONS);
const gradientY = new Float64Array(DIRECTIONS);
for (let index = 0; index < DIRECTIONS; index++) {
  const angle = (index / DIRECTIONS) * 2 * Math.PI;
  gradientX[index] = Math.cos(angle);
  gradientY[index] = Math.sin(angle);
}

const MIX_X = 0x9e3779b1;
const MIX_Y = 0x85ebca77;
const MIX_SEED = 0xc2b2ae3d;

/** A number from 0 to 1 for a lattice cell, always the same one. */
export function chance(x: number, y: number, seed: number): number {
  let bits = imul(x, MIX_X) ^ imul(y, MIX_Y) ^ imul(seed, MIX_SEED);
  bits = imul(bits ^ (bits >>> 15), 0x2c1b3c6d);
  bits = imul(bits ^ (bits >>> 12), 0x297a2d39);
  return ((bits ^ (bits >>> 15)) >>> 0) / 4294967296;
}

function slope(cell: number, x: number, y: number): number {
  const bits = imul(cell ^ (cell >>> 15), 0x2c1b3c6d);
  const direction = (bits ^ (bits >>> 13)) & (DIRECTIONS - 1);
  return gradientX[direction] * x + gradientY[direction] * y;
}

/** Gradient noise over an endless plane, about -0.7 to 0.7, with waves about 1 long. */
export function noise(x: number, y: number, seed: number): number {
  const cellX = floor(x);
  const cellY = floor(y);
  const u = x - cellX;
  const v = y - cellY;
  const left = imul(cellX, MIX_X);
  const right = left + MIX_X;
  const top = imul(cellY, MIX_Y) ^ imul(seed, MIX_SEED);
  const bottom = imul(cellY + 1, MIX_Y) ^ imul(seed, MIX_SEED);
  const fadeX = u * u * u * (u * (u * 6 - 15) + 10);
  const fadeY = v * v * v * (v * (v * 6 - 15) + 10);
  const a = slope(left ^ top, u, v);
  const b = slope(right ^ top, u - 1, v);
  const c = slope(left ^ bottom, u, v - 1);
  const d = slope(right ^ bottom, u - 1, v - 1);
  const above = a + fadeX * (b - a);
  return above + fadeY * (c + fadeX * (d - c) - above);
}
