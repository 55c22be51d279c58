import { chance } from './noise';

export interface Parcel {
  /** From 0 to 1, the parcel's own number. */
  character: number;
  /** Metres to its nearest border. */
  border: number;
}

/** How a piece of land is split up: strips of about `width` metres, each cut at about `length`. */
export interface Division {
  length: number;
  width: number;
  seed: number;
}

export const property: Division = { length: 2300, width: 760, seed: 301 };
/** Forest of one age and kind. */
export const stand: Division = { length: 760, width: 430, seed: 311 };
export const acre: Division = { length: 420, width: 170, seed: 321 };

const UNEVEN = 0.8;
/** Strips are cut at a slant, each at its own. */
const SLANT = 0.9;
const borderAt = (index: number, strip: number, size: number, seed: number) =>
  (index + UNEVEN * (chance(index, strip, seed) - 0.5)) * size;

/** Writes the parcel at a place into `parcel`; called for each pixel, so it makes no new record. */
export function findParcel(along: number, across: number, cut: Division, parcel: Parcel) {
  const { length, width, seed } = cut;
  let strip = Math.floor(across / width);
  if (across < borderAt(strip, 0, width, seed)) strip--;
  else if (across >= borderAt(strip + 1, 0, width, seed)) strip++;
  const slant = SLANT * (chance(strip, 2, seed) - 0.5);
  const shifted = along + chance(strip, 1, seed) * length + slant * (across - strip * width);
  let piece = Math.floor(shifted / length);
  if (shifted < borderAt(piece, strip, length, seed + 1)) piece--;
  else if (shifted >= borderAt(piece + 1, strip, length, seed + 1)) piece++;
  parcel.character = chance(piece, strip, seed + 2);
  parcel.border = Math.min(
    across - borderAt(strip, 0, width, seed),
    borderAt(strip + 1, 0, width, seed) - across,
    shifted - borderAt(piece, strip, length, seed + 1),
    borderAt(piece + 1, strip, length, seed + 1) - shifted,
  );
}
