/*
 * Draws single-colour symbols, some from fixed paths and some computed when the module loads.
 * Repeated shapes come from small functions that take a position. The compass is assembled from
 * ticks and letters on a board of its own, 100 by 100, and both its colours share that one
 * drawing.
 */
import { colors } from '../../colors';
import { disc } from '../shapes';
import { symbol } from '../symbol';

export const FlagLight = symbol({
  fill: 'M6 3.7c3.2-1.8 5.9-1 8.4.2 2 .9 3.9 1 5.6.2v10.2c-2.2 1-4.3.6-6.3-.3-2.4-1.1-4.7-1.6-7.7-.1z',
  line: 'M5 3v19',
  pen: 2.4,
});

const picket = (x: number) => `M${x} 6.5l2.3-3 2.3 3v14.5h-4.6z`;
export const FenceLight = symbol({
  fill: [1.7, 9.7, 17.7].map(picket).join(''),
  line: 'M1.2 10.2h21.6M1.2 16.5h21.6',
  pen: 2.2,
});

/**
 * Listed in order round the shape, because `outline` joins them as they stand: `M12 3.2L21
 * 9.8L17.5 20.3L6.5 20.3L3 9.8z`.
 */
const corners = [
  [12, 3.2],
  [21, 9.8],
  [17.5, 20.3],
  [6.5, 20.3],
  [3, 9.8],
] as const;
const outline = `M${corners.map(corner => corner.join(' ')).join('L')}z`;
export const GeofenceWhite = symbol({
  line: outline,
  fill: [...corners, [12, 12.7] as const].map(([x, y]) => disc(x, y, 2.4)).join(''),
  pen: 1.6,
});

/**
 * `x` and `y` give the tip. The path runs down the right side and back up the left, 7.2 to each
 * side and 19.2 high, so `spruce(12, 1.5)` spans x 4.8 to 19.2 and y 1.5 to 20.7.
 */
const spruce = (x: number, y: number) =>
  `M${x} ${y}l4.3 6h-2l3.7 5h-2.2l3.4 5.2h-5.9v3h-2.6v-3h-5.9l3.4-5.2h-2.2l3.7-5h-2z`;
export const Trees = symbol({ fill: spruce(12, 1.5) });

export const HuntingGroundOrange = symbol(
  { fill: `M12 1.5 22.5 9l-3.7 13H5.2L1.5 9z${disc(12, 12.5, 3)}` },
  colors.yelow,
);
export const SubAreaOrange = symbol(
  { fill: 'M12 3.5 20.5 9.5l-3 10H12z', line: 'M12 3 20.8 9.4l-3.2 10.8H6.4L3.2 9.4z' },
  colors.yelow,
);
export const ForbiddenOrange = symbol(
  { line: `${disc(12, 12, 9)}M5.8 5.8l12.4 12.4`, pen: 3 },
  colors.yelow,
);

export const MapExpand = symbol({ line: 'M4.5 8.5l7.5 7.5 7.5-7.5', pen: 3 }, colors.yelow);

/**
 * The 36 ticks are 10 degrees apart. Where `tick % 9` is 0, at the four quarters, the tick starts
 * at radius 39 instead of 43 and so is longer.
 */
const ticks = [...Array(36).keys()].map(tick => {
  const angle = (tick * Math.PI) / 18;
  // Sine for x and minus cosine for y, since y grows downwards: tick 0 stands at the top and the
  // rest follow clockwise. For tick 9, `at(46)` is the point 96 50.
  const at = (r: number) => `${50 + r * Math.sin(angle)} ${50 - r * Math.cos(angle)}`;
  return `M${at(tick % 9 ? 43 : 39)}L${at(46)}`;
});
const letters = {
  north: 'M46 29v-9l8 9v-9',
  east: 'M80 46.5h-5v7h5M75 50h4',
  south: 'M52.5 73.3c-2-1.6-5-.9-5 1.1 0 2.2 5.2 1.3 5.2 3.7 0 2-3.4 2.5-5.4.7',
  west: 'M20 46.5l2 7 2.5-6 2.5 6 2-7',
};
const dial = {
  line: ticks.join('') + Object.values(letters).join(''),
  fill: 'M50 0l6 11-6-2.5L44 11z',
  pen: 1.8,
  box: [100, 100],
} as const;
export const CompassWhite = symbol(dial);
export const CompassBlack = symbol(dial, colors.black);

/** The markers whose size can be chosen in the settings. */
export const TagMarkerOrange = symbol(
  {
    fill: `M12 1.5c5.2 0 9 3.5 9 8.1 0 4.2-3.1 7.4-7.4 8L12 22.5l-1.6-4.9C6.1 17 3 13.8 3 9.6 3 5 6.8 1.5 12 1.5z${disc(12, 9.6, 3.4)}`,
  },
  colors.yelow,
);
export const FootprintOrange = symbol(
  {
    fill: `M12 11.2c2.8 0 6 3.2 6 6.1 0 2.7-2.4 3.1-4 2.5-1.3-.4-2.7-.4-4 0-1.6.6-4 .2-4-2.5 0-2.9 3.2-6.1 6-6.1z${disc(4.4, 11.2, 2.2)}${disc(8.8, 5.8, 2.6)}${disc(15.2, 5.8, 2.6)}${disc(19.6, 11.2, 2.2)}`,
  },
  colors.yelow,
);
export const HunterOrange = symbol(
  {
    fill:
      'M4 8.1c0-.8 1.8-1.4 3.4-1.7C7.7 3.6 9.3 2 12 2s4.3 1.6 4.6 4.4c1.6.3 3.4.9 3.4 1.7 0 .9-3.6 1.6-8 1.6s-8-.7-8-1.6z' +
      'M8.2 10.9c2.5.3 5.1.3 7.6 0-.1 2.3-1.7 4-3.8 4s-3.7-1.7-3.8-4z' +
      'M3.2 22.3c.3-3.7 2.7-6 5.8-6.4 1.8 1.2 4.2 1.2 6 0 3.1.4 5.5 2.7 5.8 6.4z',
  },
  colors.yelow,
);
/**
 * The line starts and ends under the two discs, so they cover its round ends.
 */
export const TrailOrange = symbol(
  {
    line: 'M5 19.5h8.5a3.8 3.8 0 0 0 0-7.6h-3a3.7 3.7 0 0 1 0-7.4H18',
    fill: disc(4.5, 19.5, 2.7) + disc(19.5, 4.5, 2.7),
    pen: 2.2,
  },
  colors.yelow,
);

/** A pin whose point stands on the place. */
export const Pin = symbol({
  fill: `M12 22.5C8.6 17.6 4.8 13.4 4.8 9a7.2 7.2 0 0 1 14.4 0c0 4.4-3.8 8.6-7.2 13.5z${disc(12, 9, 2.7)}`,
});

export const Crosshair = symbol({
  fill: disc(12, 12, 3.2),
  line: `${disc(12, 12, 7.5)}M12 1.5v3M12 19.5v3M1.5 12h3M19.5 12h3`,
  pen: 1.8,
});
