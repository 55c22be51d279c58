import { distance, type Point } from '../../src/resources/utils/geometry';

const METRES_PER_DEGREE = 111_320;

/** A recorded walk has thousands of corners: too many to edit the outline. */
const MOST_CORNERS = 500;

const isSame = (one: Point, other: Point) =>
  one.latitude === other.latitude && one.longitude === other.longitude;

const legsOf = (corners: Point[]) =>
  corners.slice(1).map((corner, place) => distance(corners[place], corner));

const total = (lengths: number[]) => lengths.reduce((sum, length) => sum + length, 0);

/**
 * Removes repeated corners, also the last one that closes the line, and thins out long lines to
 * about `MOST_CORNERS`.
 */
export const toOutline = (line: Point[]) => {
  const corners = line.filter((corner, place) => !place || !isSame(corner, line[place - 1]));
  while (corners.length > 1 && isSame(corners[0], corners[corners.length - 1])) corners.pop();
  if (corners.length <= MOST_CORNERS) return corners;
  const step = total(legsOf(corners)) / MOST_CORNERS;
  const kept = corners.slice(0, 1);
  for (const corner of corners)
    if (distance(kept[kept.length - 1], corner) >= step) kept.push(corner);
  return kept;
};

/** The size of the area within, in square metres. */
export const sizeOf = (outline: Point[]) => {
  const [first] = outline;
  const width = METRES_PER_DEGREE * Math.cos((first.latitude * Math.PI) / 180);
  const flat = outline.map(({ latitude, longitude }) => ({
    x: (longitude - first.longitude) * width,
    y: (latitude - first.latitude) * METRES_PER_DEGREE,
  }));
  const parts = flat.map(({ x, y }, place) => {
    const next = flat[(place + 1) % flat.length];
    return x * next.y - next.x * y;
  });
  return Math.abs(total(parts)) / 2;
};

const LARGEST_GAP = 1 / 30;
const LEAST_ROUNDNESS = 1 / 200;

/**
 * Whether a line surrounds an area. A trail doesn't: it ends elsewhere, or comes back by the same
 * way.
 */
export const isClosed = (line: Point[]) => {
  const legs = legsOf(line);
  const gap = distance(line[line.length - 1], line[0]);
  const length = total(legs) + gap;
  const comesBack = gap <= Math.max(LARGEST_GAP * length, 1.5 * Math.max(...legs));
  return comesBack && sizeOf(line) > LEAST_ROUNDNESS * length ** 2;
};
