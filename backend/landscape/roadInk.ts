/*
 * Turns a pixel's distances to the roads into ink. Widths and fading depend on the scale alone, so
 * they are worked out once and kept by the returned function, which lays tracks first and country
 * roads last, so that the greater road lies on top.
 */
import { type Ink, line } from './ink';
import type { RoadLook } from './looks';
import type { Strokes } from './strokes';

/** 1 when a pixel is much smaller than `metres`, 0 when it is much larger. */
export const nearerThan = (metres: number, metresPerPixel: number) =>
  Math.min(1, Math.max(0, 1.7 - metresPerPixel / metres));

export function roadInk(strokes: Strokes, look: RoadLook, metresPerPixel: number) {
  const { country, gravel, track } = strokes;
  // Is 1 at 9 metres a pixel and about 2.5 at 1 metre, so roads widen more slowly than the map is
  // enlarged.
  const wide = Math.min(3.2, Math.max(0.62, (9 / metresPerPixel) ** 0.42));
  const showCountry = nearerThan(420, metresPerPixel);
  const showGravel = nearerThan(50, metresPerPixel);
  const showTrack = nearerThan(16, metresPerPixel);
  return (ink: Ink, at: number) => {
    if (track[at] < 3) ink.lay(look.track, line(track[at], 0.42 * wide) * showTrack);
    if (gravel[at] < 5) {
      ink.lay(look.casing, line(gravel[at], 0.95 * wide + 0.55) * showGravel);
      ink.lay(look.gravel, line(gravel[at], 0.95 * wide - 0.25) * showGravel);
    }
    if (country[at] < 7) {
      ink.lay(look.casing, line(country[at], 1.6 * wide + 0.6) * showCountry);
      ink.lay(look.country, line(country[at], 1.6 * wide - 0.25) * showCountry);
    }
  };
}
