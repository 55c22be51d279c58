/** 32 well mixed bits: the same numbers always give the same answer. */
export function mix(first: number, second: number, third = 0): number {
  let bits = Math.imul(first ^ 0x9e3779b9, 0x85ebca6b);
  bits = Math.imul(bits ^ (bits >>> 13) ^ second, 0xc2b2ae35);
  bits = Math.imul(bits ^ (bits >>> 15) ^ third, 0x27d4eb2f);
  bits = Math.imul(bits ^ (bits >>> 14), 0x85ebca6b);
  return (bits ^ (bits >>> 16)) >>> 0;
}

/** A number from 0 up to 1, always the same for the same arguments. */
export const chance = (first: number, second: number, third = 0) =>
  mix(first, second, third) / 4294967296;

/** A curve from -1 to 1 that takes a new turn at each whole number. */
export function drift(at: number, seed: number, kind: number): number {
  const before = Math.floor(at);
  const part = at - before;
  const from = chance(seed, kind, before);
  const to = chance(seed, kind, before + 1);
  return 2 * (from + (to - from) * part * part * (3 - 2 * part)) - 1;
}
