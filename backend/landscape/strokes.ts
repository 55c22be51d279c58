/*
 * Measures, for one picture, how far its pixels are from the roads. The scale decides which
 * classes are fetched; their points are turned into pixels and drawn piece by piece, tracks as
 * dashes. The layers start at `REACH` and are only ever lowered, so the order in which roads are
 * drawn makes no difference.
 */
import type { Bounds } from './bounds';
import { DISTRICT } from './lattice';
import { countryRoads, forestRoads, type Road, type RoadClass } from './roads';

const { ceil, floor, hypot, max, min, sqrt } = Math;

export type Strokes = Record<RoadClass, Float32Array>;

/** Pixels from the middle of a road up to which distances are measured; none is wider. */
const REACH = 7;
const DASH = 7;
const GAP = 4;
const FARTHEST_COUNTRY = 500;
/**
 * Gravel ink has faded to nothing at 1.7 * 50 = 85 metres a pixel, and track ink well before, so
 * beyond this the costly forest roads needn't be built.
 */
const FARTHEST_FOREST = 85;

/** For each pixel the distance in pixels to the nearest road of each kind. */
export function roadStrokes(bounds: Bounds, width: number, height: number): Strokes {
  const metres = (bounds.east - bounds.west) / width;
  const strokes: Strokes = {
    country: new Float32Array(width * height).fill(REACH),
    gravel: new Float32Array(width * height).fill(REACH),
    track: new Float32Array(width * height).fill(REACH),
  };
  const edge = REACH * metres;
  // Serves for rows as well, because districts are square.
  const column = (x: number) => floor(x / DISTRICT);
  const draw = (road: Road) => {
    const pen = { layer: strokes[road.kind], width, height };
    const { points } = road;
    let run = 0;
    for (let at = 0; at + 3 < points.length; at += 2) {
      const x1 = (points[at] - bounds.west) / metres;
      // Pixel rows count downwards from the north edge, while `y` grows northwards.
      const y1 = (bounds.north - points[at + 1]) / metres;
      const x2 = (points[at + 2] - bounds.west) / metres;
      const y2 = (bounds.north - points[at + 3]) / metres;
      const length = hypot(x2 - x1, y2 - y1);
      const away =
        max(x1, x2) < -REACH ||
        min(x1, x2) > width + REACH ||
        max(y1, y2) < -REACH ||
        min(y1, y2) > height + REACH;
      if (!away && road.kind !== 'track') stroke(pen, x1, y1, x2, y2);
      else if (!away) {
        // Counted from the road's start, so that dashes go on from one picture to the next.
        for (let dash = -(run % (DASH + GAP)); dash < length; dash += DASH + GAP) {
          // With `run` at 15, the first dash starts at -(15 % 11) = -4 and is cut to 0 to 3; the
          // next starts at 7.
          const from = max(0, dash) / length;
          const to = min(length, dash + DASH) / length;
          // The piece began in a gap, and this dash ended before it.
          if (to <= from) continue;
          const [dx, dy] = [x2 - x1, y2 - y1];
          stroke(pen, x1 + dx * from, y1 + dy * from, x1 + dx * to, y1 + dy * to);
        }
      }
      // Pieces outside the picture count too, or the dashes would shift with its edges.
      run += length;
    }
  };

  if (metres > FARTHEST_COUNTRY) return strokes;
  // Country roads are listed under the district they start in and lead east or north, so one more
  // district to the west and south is asked.
  for (let x = column(bounds.west - edge) - 1; x <= column(bounds.east + edge); x++) {
    for (let y = column(bounds.south - edge) - 1; y <= column(bounds.north + edge); y++) {
      countryRoads(x, y).forEach(draw);
    }
  }
  if (metres < FARTHEST_FOREST) {
    for (let x = column(bounds.west - edge); x <= column(bounds.east + edge); x++) {
      for (let y = column(bounds.south - edge); y <= column(bounds.north + edge); y++) {
        forestRoads(x, y).forEach(draw);
      }
    }
  }
  return strokes;
}

interface Pen {
  layer: Float32Array;
  width: number;
  height: number;
}

function stroke(pen: Pen, x1: number, y1: number, x2: number, y2: number) {
  const { layer, width, height } = pen;
  const [dx, dy] = [x2 - x1, y2 - y1];
  // The lower limit avoids dividing by zero when both ends coincide; the distance is then taken to
  // that point.
  const scale = 1 / max(1e-9, dx * dx + dy * dy);
  const left = max(0, floor(min(x1, x2) - REACH));
  const right = min(width - 1, ceil(max(x1, x2) + REACH));
  const top = max(0, floor(min(y1, y2) - REACH));
  const bottom = min(height - 1, ceil(max(y1, y2) + REACH));
  for (let row = top; row <= bottom; row++) {
    const y = row + 0.5 - y1;
    for (let column = left; column <= right; column++) {
      const x = column + 0.5 - x1;
      // Held between 0 and 1, so that past an end the distance is to the end itself: for a piece
      // from 0 to 10, a pixel at 12.5 on its line is 2.5 away.
      const along = min(1, max(0, (x * dx + y * dy) * scale));
      const distance = sqrt((x - along * dx) ** 2 + (y - along * dy) ** 2);
      const at = row * width + column;
      if (distance < layer[at]) layer[at] = distance;
    }
  }
}
