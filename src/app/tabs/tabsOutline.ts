import { NAVIGATION_BOTTOM_TABS_HEIGHT as HEIGHT } from '../../map/constants';

type Spot = [x: number, y: number];

/** Room above the bar's top edge for the two small peaks beside the notch. */
export const PEAK = 8;

const times = (count: number, spot: Spot) => Array<Spot>(count).fill(spot);

/** A flat bar with a notch in the middle; a spot given three times in a row is a sharp corner. */
const spots = (width: number): Spot[] => {
  const middle = width / 2;
  const depth = HEIGHT * 0.59;
  return [
    ...times(3, [0, 0]),
    ...times(2, [middle - 42, -2]),
    [middle - 36, -10],
    [middle - 42, -2],
    [middle - 30, depth],
    [middle + 30, depth],
    [middle + 42, -2],
    [middle + 36, -10],
    ...times(2, [middle + 42, -2]),
    ...times(3, [width, 0]),
    ...times(3, [width, HEIGHT]),
    ...times(3, [0, HEIGHT]),
    ...times(3, [0, 0]),
  ];
};

const mix = (parts: [weight: number, spot: Spot][]) => {
  const total = parts.reduce((sum, [weight]) => sum + weight, 0);
  const along = (axis: 0 | 1) =>
    parts.reduce((sum, [weight, spot]) => sum + weight * spot[axis], 0) / total;
  return `${along(0).toFixed(2)} ${along(1).toFixed(2)}`;
};

/** The bar's outline as a uniform cubic B-spline, each piece of which is one Bézier curve. */
export const tabsOutline = (width: number) => {
  const all = spots(width);
  const pieces = all.slice(3).map((next, index) => {
    const [before, from, to] = all.slice(index);
    const first = mix([
      [2, from],
      [1, to],
    ]);
    const second = mix([
      [1, from],
      [2, to],
    ]);
    const end = mix([
      [1, from],
      [4, to],
      [1, next],
    ]);
    return {
      start: mix([
        [1, before],
        [4, from],
        [1, to],
      ]),
      curve: `C${first} ${second} ${end}`,
    };
  });
  return `M${pieces[0].start}${pieces.map(({ curve }) => curve).join('')}Z`;
};
