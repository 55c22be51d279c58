import type { LatLng } from '../map.types';

/** How many points a piece has; it shares its last one with the next piece. */
const LENGTH = 51;

export type Piece = { id: number; points: LatLng[] };

const isSame = (one: LatLng, other?: LatLng) =>
  one.latitude === other?.latitude && one.longitude === other.longitude;

/** The old pieces, from the `first` one on, that the line still has, and where in it they are. */
const findKept = (points: LatLng[], before: Piece[], first: number) => {
  const start = points.findIndex(point => isSame(point, before[first]?.points[0]));
  const kept: Piece[] = [];
  let end = start;
  for (const piece of start < 0 ? [] : before.slice(first)) {
    // The last one grows until it is full.
    const mayGrow = piece === before.at(-1) && piece.points.length < LENGTH;
    if (mayGrow || !piece.points.every((point, at) => isSame(point, points[end + at]))) break;
    kept.push(piece);
    end += piece.points.length - 1;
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
  for (const first of [0, 1]) {
    const { kept, start, end } = findKept(points, before, first);
    if (kept.length)
      return [...cut(points.slice(0, start + 1)), ...kept, ...cut(points.slice(end))];
  }
  return cut(points);
};
