/** Outlines to join into the paths of symbols. */
export const disc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

/**
 * Walks clockwise from the top edge, with a quarter arc at each corner. `r` may be at most half
 * the shorter side, or the straight runs turn negative and double back; at 0 the corners are
 * sharp.
 */
export const box = (x: number, y: number, width: number, height: number, r = 0) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}` +
  `a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}` +
  `a${r} ${r} 0 0 1 ${r} ${-r}z`;

/** Drawings that more than one symbol shows. */
const bubble =
  'M4.5 2.5h15A2.5 2.5 0 0 1 22 5v10.5a2.5 2.5 0 0 1-2.5 2.5h-7.6L6.5 22v-4h-2A2.5 2.5 0 0 1 2 15.5V5a2.5 2.5 0 0 1 2.5-2.5z';
const words = disc(7.3, 10.2, 1.4) + disc(12, 10.2, 1.4) + disc(16.7, 10.2, 1.4);
export const talk = { fill: bubble + words };

const one = `${disc(12, 7, 3.9)}M4.8 20.8c0-4.9 3-8 7.2-8s7.2 3.1 7.2 8z`;
const besides = [
  `${disc(4, 9, 2.5)}M.3 18.4c0-3.4 1.5-5.5 3.9-5.5.9 0 1.6.2 2.2.7-1.8 1.2-2.9 2.7-3.3 4.8z`,
  `${disc(20, 9, 2.5)}M23.7 18.4c0-3.4-1.5-5.5-3.9-5.5-.9 0-1.6.2-2.2.7 1.8 1.2 2.9 2.7 3.3 4.8z`,
];
export const people = { fill: one + besides.join('') };

const days = [7.2, 12, 16.8].map(x => disc(x, 13, 1.25) + disc(x, 17, 1.25)).join('');
/**
 * Even-odd nesting decides what is filled: the outer box is, the inner box is a hole, and the days
 * inside that hole are filled again.
 */
export const month = {
  fill: box(2, 4, 20, 18, 3) + box(4.2, 9.6, 15.6, 10.2, 1.2) + days,
  line: 'M7.2 2.2v3M16.8 2.2v3',
};
