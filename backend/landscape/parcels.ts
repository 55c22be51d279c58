import { chance } from './noise';

const { floor, min } = Math;

export interface Parcel {
  /** From 0 to 1, the parcel's own number. */
  character: number;
  /** Metres to the parcel's nearest border. */
  border: number;
}

/** How land is split up: into strips of about `width` metres, each cut at about `length`. */
interface Division {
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

/**
 * Finds the parcel at a place. It is asked for each pixel of a row, so it remembers the parcel it
 * found last, and always answers with the same record.
 */
export function parcelFinder({ length, width, seed }: Division) {
  const parcel: Parcel = { character: 0, border: 0 };
  const borderAt = (index: number, strip: number, size: number, random: number) =>
    (index + UNEVEN * (chance(index, strip, random) - 0.5)) * size;
  let strip = 0;
  let [bottom, top] = [0, 0];
  let [start, end] = [0, 0];
  let [offset, slant] = [0, 0];

  return (along: number, across: number): Parcel => {
    if (across < bottom || across >= top) {
      strip = floor(across / width);
      if (across < borderAt(strip, 0, width, seed)) strip--;
      else if (across >= borderAt(strip + 1, 0, width, seed)) strip++;
      bottom = borderAt(strip, 0, width, seed);
      top = borderAt(strip + 1, 0, width, seed);
      offset = chance(strip, 1, seed) * length;
      slant = SLANT * (chance(strip, 2, seed) - 0.5);
      end = start;
    }
    const shifted = along + offset + slant * (across - strip * width);
    if (shifted < start || shifted >= end) {
      let piece = floor(shifted / length);
      if (shifted < borderAt(piece, strip, length, seed + 1)) piece--;
      else if (shifted >= borderAt(piece + 1, strip, length, seed + 1)) piece++;
      start = borderAt(piece, strip, length, seed + 1);
      end = borderAt(piece + 1, strip, length, seed + 1);
      parcel.character = chance(piece, strip, seed + 2);
    }
    parcel.border = min(across - bottom, top - across, shifted - start, end - shifted);
    return parcel;
  };
}
