import { distanceToClearing } from './clearings';
import { layers } from './layers';

const { abs, max, min, sqrt } = Math;

/** What `sample` writes for a place, by position in the list. */
export const GROUND = {
  height: 0,
  /** Above zero on land, below zero in a lake. */
  shore: 1,
  /** Zero along the floor of a valley, where a stream may run. */
  stream: 2,
  /** Below zero inside a bog, and for `field` inside a field. */
  bog: 3,
  field: 4,
  /** Metres to the edge of a clearing, below zero inside. */
  clearing: 5,
  /**
   * `along` and `across` are the coordinates by which land is cut into parcels. They bend a little,
   * so the borders do, too.
   */
  along: 6,
  across: 7,
} as const;
export const GROUND_SIZE = 8;

/** Metres above the sea where the forest thins out into bare fell. */
export const TREE_LINE = 760;

export interface Ground {
  /** `x` and `y` in Web Mercator metres. */
  sample: (x: number, y: number, into: Float64Array) => void;
  /** How blurred the shore is, because finer layers are left out. */
  blur: number;
}

const clamp = (value: number) => min(1, max(0, value));

// Moves the pattern so that the demo's hunting ground has a bit of everything.
const SHIFT_X = 350_457;
const SHIFT_Y = 1_924_038;

/** The ground as seen in a picture whose finest visible waves are `finest` metres long. */
export function groundFor(finest: number): Ground {
  const land = layers({ seed: 11, wavelength: 420_000, count: 4 }, finest);
  const bendEast = layers({ seed: 21, wavelength: 9000, count: 2 }, finest);
  const bendNorth = layers({ seed: 31, wavelength: 9000, count: 2 }, finest);
  const hills = layers({ seed: 41, wavelength: 9500, count: 7, gain: 0.47 }, finest);
  const valleys = layers({ seed: 51, wavelength: 13000, count: 5, gain: 0.26 }, finest);
  const wet = layers({ seed: 61, wavelength: 2600, count: 4 }, finest);
  const villages = layers({ seed: 101, wavelength: 21000, count: 5, gain: 0.55 }, finest);

  return {
    blur: 0.35 * hills.lost,
    sample(placeX, placeY, into) {
      const x0 = placeX + SHIFT_X;
      const y0 = placeY + SHIFT_Y;
      const aside = bendEast.sample(x0, y0);
      const x = x0 + 2200 * aside;
      const y = y0 + 2200 * bendNorth.sample(x0, y0);

      const upland = land.sample(x0, y0);
      const valley = valleys.sample(x, y);
      const rise = hills.sample(x, y) + 1.5 * sqrt(valley * valley + 0.0016) + 0.07 + 0.45 * upland;
      const dry = max(0, rise);
      const ruggedness = 190 + 260 * clamp(upland + 0.3);
      const moist = wet.sample(x, y);
      into[GROUND.height] = 330 + 500 * upland + (ruggedness * dry * dry) / (dry + 0.18);
      into[GROUND.shore] = rise;
      into[GROUND.stream] = valley;
      into[GROUND.bog] = 0.13 - moist + 2.2 * abs(rise - 0.1);
      into[GROUND.field] = 0.34 - villages.sample(x0, y0) + 0.5 * max(0, rise - 0.2);
      into[GROUND.clearing] = distanceToClearing(x0, y0);
      into[GROUND.along] = 0.88 * x0 - 0.47 * y0;
      into[GROUND.across] = 0.47 * x0 + 0.88 * y0 + 9000 * upland + 350 * aside;
    },
  };
}
