import type { Bounds } from './bounds';
import { DISTRICT } from './lattice';
import { countryRoads, forestRoads, type Road, type RoadClass } from './roads';

export type Strokes = Record<RoadClass, Float32Array>;

/** Pixels beyond which a stroke is not felt. */
const REACH = 7;
const DASH = 7;
const GAP = 4;
const FARTHEST_COUNTRY = 500;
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
  const column = (x: number) => Math.floor(x / DISTRICT);
  const draw = (road: Road) => {
    const pen = { layer: strokes[road.kind], width, height };
    const { points } = road;
    let run = 0;
    for (let at = 0; at + 3 < points.length; at += 2) {
      const x1 = (points[at] - bounds.west) / metres;
      const y1 = (bounds.north - points[at + 1]) / metres;
      const x2 = (points[at + 2] - bounds.west) / metres;
      const y2 = (bounds.north - points[at + 3]) / metres;
      const length = Math.hypot(x2 - x1, y2 - y1);
      const away =
        Math.max(x1, x2) < -REACH ||
        Math.min(x1, x2) > width + REACH ||
        Math.max(y1, y2) < -REACH ||
        Math.min(y1, y2) > height + REACH;
      if (!away && road.kind !== 'track') stroke(pen, x1, y1, x2, y2);
      else if (!away) {
        // Counted from the road's start, so that dashes go on from one picture to the next.
        for (let dash = -(run % (DASH + GAP)); dash < length; dash += DASH + GAP) {
          const from = Math.max(0, dash) / length;
          const to = Math.min(length, dash + DASH) / length;
          if (to <= from) continue;
          const [dx, dy] = [x2 - x1, y2 - y1];
          stroke(pen, x1 + dx * from, y1 + dy * from, x1 + dx * to, y1 + dy * to);
        }
      }
      run += length;
    }
  };

  if (metres > FARTHEST_COUNTRY) return strokes;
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
  const scale = 1 / Math.max(1e-9, dx * dx + dy * dy);
  const left = Math.max(0, Math.floor(Math.min(x1, x2) - REACH));
  const right = Math.min(width - 1, Math.ceil(Math.max(x1, x2) + REACH));
  const top = Math.max(0, Math.floor(Math.min(y1, y2) - REACH));
  const bottom = Math.min(height - 1, Math.ceil(Math.max(y1, y2) + REACH));
  for (let row = top; row <= bottom; row++) {
    const y = row + 0.5 - y1;
    for (let column = left; column <= right; column++) {
      const x = column + 0.5 - x1;
      const along = Math.min(1, Math.max(0, (x * dx + y * dy) * scale));
      const distance = Math.sqrt((x - along * dx) ** 2 + (y - along * dy) ** 2);
      const at = row * width + column;
      if (distance < layer[at]) layer[at] = distance;
    }
  }
}
