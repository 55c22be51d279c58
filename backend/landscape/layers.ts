import { noise as importedNoise } from './noise';

// An import is looked up anew at each call, which shows when there are millions.
const noise = importedNoise;

export interface Layers {
  sample: (x: number, y: number) => number;
  /** How much the layers that are too fine for the picture would still sway the value. */
  lost: number;
}

interface Shape {
  seed: number;
  /** Metres from wave to wave in the coarsest layer. */
  wavelength: number;
  count: number;
  /** Weight of each layer against the one before it. */
  gain?: number;
}

const FINER = 2.17;
const TURN = 0.65;
const TYPICAL_SWAY = 0.26;

/**
 * Noise in layers, each finer and weaker than the last. A layer fades out before its waves get
 * shorter than `finest` metres, so that a picture from far away is calm instead of grainy.
 */
export function layers({ seed, wavelength, count, gain = 0.5 }: Shape, finest: number): Layers {
  const matrix: number[] = [];
  let lost = 0;
  for (let index = 0; index < count; index++) {
    const length = wavelength / FINER ** index;
    const visible = finest > 0 ? Math.min(1, Math.max(0, length / finest - 1)) : 1;
    const weight = gain ** index;
    lost += (1 - visible * visible) * (weight * TYPICAL_SWAY) ** 2;
    if (visible === 0) continue;
    // Each layer is turned, or the lattice would show as straight lines.
    const angle = seed + index * TURN;
    matrix.push(Math.cos(angle) / length, Math.sin(angle) / length, weight * visible, seed + index);
  }
  const values = Float64Array.from(matrix);
  return {
    lost: Math.sqrt(lost),
    sample(x, y) {
      let sum = 0;
      for (let at = 0; at < values.length; at += 4) {
        const cos = values[at];
        const sin = values[at + 1];
        const layerSeed = values[at + 3];
        sum += values[at + 2] * noise(cos * x - sin * y + 0.37, sin * x + cos * y, layerSeed);
      }
      return sum;
    },
  };
}
