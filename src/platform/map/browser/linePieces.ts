import type { LatLng } from '../map.types';

/** How many points a piece has; it shares its last one with the next piece. */
const LENGTH = 26;

export type Piece = { id: number; points: LatLng[] };

const isSame = (one: LatLng, other?: LatLng) =>
  one.latitude === other?.latitude && one.longitude === other.longitude;

/** A loop of the plainest kind: a refresh has a hundred thousand points. */
const isAt = (place: number, points: LatLng[], piece: LatLng[]) => {
  for (let at = 0; at < piece.length; at++)
    if (!isSame(piece[at], points[place + at])) return false;
  return true;
};

/** The old pieces, from the first one on, that the line still has, and where in it they are. */
const findKept = (points: LatLng[], [first, ...others]: Piece[]) => {
  const start = first ? points.findIndex((_, place) => isAt(place, points, first.points)) : -1;
  if (start < 0) return;
  const kept = [first];
  let end = start + LENGTH - 1;
  for (const piece of others) {
    if (!isAt(end, points, piece.points)) break;
    kept.push(piece);
    end += LENGTH - 1;
  }
  return { kept, start, end };
};

/**
 * A long line in pieces, with those that it had before wherever they still fit: a trail that moves on
 * gains a point at one end and loses one at the other.
 */
export const cutLine = (points: LatLng[], before: Piece[], newId: () => number): Piece[] => {
  const cut = (part: LatLng[]) => {
    const pieces: Piece[] = [];
    for (let at = 0; at < part.length - 1; at += LENGTH - 1)
      pieces.push({ id: newId(), points: part.slice(at, at + LENGTH) });
    return pieces;
  };
  // Only whole pieces can fit again: the shorter ones at the line's ends change.
  const whole = before.filter(piece => piece.points.length === LENGTH);
  const found = findKept(points, whole) ?? findKept(points, whole.slice(1));
  return found
    ? [...cut(points.slice(0, found.start + 1)), ...found.kept, ...cut(points.slice(found.end))]
    : cut(points);
};
