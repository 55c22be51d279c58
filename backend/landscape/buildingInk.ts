/*
 * Paints houses as rotated rectangles with soft edges straight into a picture that is already
 * there. It goes through the districts around the picture, gets their houses from buildingsIn and
 * blends each one over the pixels it touches. The alpha bytes stay as they are.
 */
import type { Bounds } from './bounds';
import { type Building, buildingsIn } from './buildings';
import { type Colour, cover } from './ink';
import { DISTRICT } from './lattice';

const FARTHEST = 6;

/** Adds houses to a finished picture; they are too small to be seen from far away. */
export function drawBuildings(
  bounds: Bounds,
  width: number,
  height: number,
  colour: Colour,
  pixels: Uint8ClampedArray,
) {
  const metres = (bounds.east - bounds.west) / width;
  if (metres > FARTHEST) return;

  const draw = ({ x, y, angle, length, width: depth }: Building) => {
    // From map metres to pixels; rows count downwards from the north edge.
    const centreX = (x - bounds.west) / metres;
    const centreY = (bounds.north - y) / metres;
    // Half the diagonal covers the house at whatever angle it stands; the extra pixel is for the
    // soft edge.
    const reach = Math.hypot(length, depth) / metres + 1;
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    const bottom = Math.min(height - 1, Math.ceil(centreY + reach));
    const right = Math.min(width - 1, Math.ceil(centreX + reach));
    for (let row = Math.max(0, Math.floor(centreY - reach)); row <= bottom; row++) {
      for (let column = Math.max(0, Math.floor(centreX - reach)); column <= right; column++) {
        const east = column + 0.5 - centreX;
        const north = centreY - row - 0.5;
        // The pixel's centre is turned into the house's own axes. Lengths are half sides: at 2
        // metres per pixel a length of 13 reaches 6.5 pixels from the centre.
        const along = cover(Math.abs(east * cos + north * sin) - length / metres);
        const across = cover(Math.abs(north * cos - east * sin) - depth / metres);
        const share = along * across;
        const at = 4 * (row * width + column);
        for (let part = 0; part < 3; part++) {
          pixels[at + part] += (colour[part] - pixels[at + part]) * share;
        }
      }
    }
  };

  const edge = 100;
  const district = (metre: number) => Math.floor(metre / DISTRICT);
  // Houses are listed under the district where their road starts, so the row and column of
  // districts before the picture are included for roads that run on into it.
  for (let x = district(bounds.west - edge) - 1; x <= district(bounds.east + edge); x++) {
    for (let y = district(bounds.south - edge) - 1; y <= district(bounds.north + edge); y++) {
      buildingsIn(x, y).forEach(draw);
    }
  }
}
