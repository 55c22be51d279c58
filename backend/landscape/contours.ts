import { line } from './ink';
import type { Survey } from './survey';

const { max, min, round } = Math;

/** How much of a pixel in the row that was read last its contour line covers. */
export function contoursOf({ elevation, slope, metresPerPixel }: Survey) {
  const equidistance = metresPerPixel < 3 ? 5 : metresPerPixel < 14 ? 10 : 50;
  return (x: number) => {
    const steep = slope[x];
    const level = round(elevation[x] / equidistance);
    const distance = (elevation[x] - level * equidistance) / max(steep, 1e-4);
    if (distance > 2 || distance < -2) return 0;
    const major = level % 5 === 0;
    // On flat ground a line would spread into a patch, on a steep one lines would run together.
    const calm = min(1, steep / (0.005 * metresPerPixel)) * min(1, equidistance / steep / 5);
    const share = major ? line(distance, 0.5) : line(distance, 0.3) * 0.75;
    return share * calm;
  };
}
