/*
 * Blends property borders over a picture that may be partly transparent. Each row of the survey is
 * read first, then the distance to the nearest border decides how much line and rim a pixel gets.
 */
import { cover } from './ink';
import { parcelFinder, property } from './parcels';
import type { Survey } from './survey';

const LINE = [112, 52, 74];
const FARTHEST = 40;

/** Borders between properties on clear ground, with a light rim that shows on dark pictures. */
export function paintCadaster(survey: Survey, pixels: Uint8ClampedArray) {
  const { width, height, metresPerPixel, along, across, origin } = survey;
  if (metresPerPixel > FARTHEST) return;
  const propertyAt = parcelFinder(property);
  for (let y = 0; y < height; y++) {
    survey.read(y);
    for (let x = 0; x < width; x++) {
      const { border } = propertyAt(along[x] + origin.along, across[x] + origin.across);
      const distance = border / metresPerPixel;
      const core = cover(distance - 0.6);
      const rim = 0.45 * cover(distance - 1.6);
      const alpha = Math.max(core * 0.85, rim);
      // Besides saving work this keeps the division below from meeting zero on a transparent
      // pixel.
      if (alpha === 0) continue;
      const at = 4 * (y * width + x);
      // What still shows of the old pixel. On a transparent one it is 0, so the line keeps its
      // pure colour and its own alpha.
      const below = (pixels[at + 3] / 255) * (1 - alpha);
      for (let part = 0; part < 3; part++) {
        // White in the rim, turning into the line's colour as core goes to 1.
        const colour = 255 + (LINE[part] - 255) * core;
        pixels[at + part] = (colour * alpha + pixels[at + part] * below) / (alpha + below);
      }
      pixels[at + 3] = 255 * (alpha + below);
    }
  }
}
