/** Gradient noise on an endless integer lattice, about -0.7 to 0.7, the same on every machine. */

const DIRECTIONS = 256;
const gradientX = new Float64Array(DIRECTIONS);
const gradientY = new Float64Array(DIRECTIONS);
for (let index = 0; index < DIRECTIONS; index++) {
  const angle = (index / DIRECTIONS) * 2 * Math.PI;
  gradientX[index] = Math.cos(angle);
  gradientY[index] = Math.sin(angle);
}

/** 32 well mixed bits for a lattice cell. */
export function hash(x: number, y: number, seed: number): number {
  let bits = Math.imul(x, 0x9e3779b1) ^ Math.imul(y, 0x85ebca77) ^ Math.imul(seed, 0xc2b2ae3d);
  bits = Math.imul(bits ^ (bits >>> 15), 0x2c1b3c6d);
  bits = Math.imul(bits ^ (bits >>> 12), 0x297a2d39);
  return (bits ^ (bits >>> 15)) >>> 0;
}

/** A number from 0 to 1 for a lattice cell. */
export const chance = (x: number, y: number, seed: number) => hash(x, y, seed) / 4294967296;

function corner(cellX: number, cellY: number, seed: number, x: number, y: number) {
  const direction = hash(cellX, cellY, seed) & (DIRECTIONS - 1);
  return gradientX[direction] * x + gradientY[direction] * y;
}

export function noise(x: number, y: number, seed: number): number {
  const cellX = Math.floor(x);
  const cellY = Math.floor(y);
  const u = x - cellX;
  const v = y - cellY;
  const fadeX = u * u * u * (u * (u * 6 - 15) + 10);
  const fadeY = v * v * v * (v * (v * 6 - 15) + 10);
  const topLeft = corner(cellX, cellY, seed, u, v);
  const topRight = corner(cellX + 1, cellY, seed, u - 1, v);
  const bottomLeft = corner(cellX, cellY + 1, seed, u, v - 1);
  const bottomRight = corner(cellX + 1, cellY + 1, seed, u - 1, v - 1);
  const top = topLeft + fadeX * (topRight - topLeft);
  const bottom = bottomLeft + fadeX * (bottomRight - bottomLeft);
  return top + fadeY * (bottom - top);
}
