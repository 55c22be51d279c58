/*
 * Fills a pixel buffer row by row with a picture of the ground as seen from above. For each pixel
 * one ink is built up in layers: forest first, then bare fell, clearings, bogs and fields, then
 * light and contour lines, water and finally roads. The order matters, since a later layer covers
 * the earlier ones. The survey's arrays hold one row at a time, so each row has to be read before
 * its pixels are painted.
 */
import { canopyFor } from './canopy';
import { contoursOf } from './contours';
import { TREE_LINE } from './ground';
import { type Colour, cover, Ink } from './ink';
import type { AerialLook } from './looks';
import { noise } from './noise';
import { acre, parcelFinder, stand } from './parcels';
import { nearerThan, roadInk } from './roadInk';
import type { Strokes } from './strokes';
import type { Survey } from './survey';

const { max, min } = Math;

const spruce: Colour = [40, 54, 38];
const pine: Colour = [68, 80, 52];
const cut: Colour = [118, 114, 88];
const regrown: Colour = [92, 106, 66];
const moss: Colour = [106, 100, 72];
const sedge: Colour = [84, 86, 60];
const hay: Colour = [134, 134, 92];
const crop: Colour = [98, 112, 70];
const fell: Colour = [122, 118, 98];
const deep: Colour = [22, 33, 40];
const shallow: Colour = [46, 54, 48];

/** Paints a survey as it looks from an aeroplane in late summer. */
export function paintAerialMap(
  survey: Survey,
  roads: Strokes,
  look: AerialLook,
  pixels: Uint8ClampedArray,
) {
  const { width, height, metresPerPixel, bounds, elevation, light } = survey;
  const { shore, bog, field, clearing, along, across, origin } = survey;
  // A weight rather than a switch: it scales the stands, clearings and bogs below, so they fade
  // with the pixel size.
  const showStands = nearerThan(90, metresPerPixel);
  const crowns = canopyFor(metresPerPixel);
  // Shrubs are the same tree tops shrunk 2.6 times. The factor has to match the one at the call,
  // or the level of detail would not fit the steps between pixels.
  const shrubs = canopyFor(2.6 * metresPerPixel);
  const coarse = nearerThan(50, metresPerPixel);
  const fine = nearerThan(14, metresPerPixel);
  /** Patches of growth, about -1 to 1. */
  const patches = (x: number, y: number) =>
    (coarse > 0 ? 1.1 * coarse * noise(x / 170, y / 170, 601) : 0) +
    (fine > 0 ? 0.8 * fine * noise((x + y) / 62, (x - y) / 62, 602) : 0);
  const ink = new Ink();
  const layRoads = roadInk(roads, look, metresPerPixel);
  const acreAt = parcelFinder(acre);
  const standAt = parcelFinder(stand);
  const contourAt = contoursOf(survey);
  const showContours = look.contour ? nearerThan(25, metresPerPixel) : 0;

  for (let y = 0; y < height; y++) {
    // Refills the arrays taken from the survey above; without it every row would repeat old
    // ground.
    survey.read(y);
    const north = bounds.north - (y + 0.5) * metresPerPixel;
    for (let x = 0; x < width; x++) {
      const at = y * width + x;
      const water = cover(shore[x]);
      // Under full water the ground would be covered anyway, so its costly layers are skipped.
      if (water < 1) {
        const east = bounds.west + (x + 0.5) * metresPerPixel;
        const patch = patches(east, north);
        const [alongHere, acrossHere] = [along[x] + origin.along, across[x] + origin.across];
        // Fades to the middle value 0.4: a stand of character 1 gives 1 at full weight, 0.7 at
        // half and 0.4 at none.
        const age = 0.4 + (standAt(alongHere, acrossHere).character - 0.4) * showStands;
        // How much of the tree crowns shows: 0.42 in full forest, down to 0 on open ground.
        let rough = 0.42;
        ink.lay(spruce, 1);
        ink.lay(pine, min(1, max(0, 0.8 * age + 0.4 * patch)));
        // Fell sets in gradually: 100 above the tree line it covers half, from 160 on it stays at
        // 0.8.
        const bare = (elevation[x] - TREE_LINE) / 200;
        if (bare > 0) ink.lay(fell, min(0.8, bare));
        if (clearing[x] < 0.5) {
          const share = cover(clearing[x]) * showStands;
          ink.lay(cut, share);
          ink.lay(regrown, share * min(1, max(0, 0.5 + 0.8 * patch)));
          rough -= 0.42 * share;
        }
        if (bog[x] < 4) {
          // Trees thin out towards a bog.
          const share = min(1, max(0, 0.5 - bog[x] / 7)) * showStands;
          ink.lay(moss, share);
          ink.lay(sedge, share * min(1, max(0, 0.5 + 0.9 * patch)));
          // Clearing, bog and field may overlap, and each takes its share away, hence the floor at
          // zero.
          rough = max(0, rough - 0.42 * share);
        }
        if (field[x] < 0.5) {
          const share = cover(field[x]);
          ink.lay(crop, share);
          ink.lay(hay, share * acreAt(alongHere, acrossHere).character);
          rough = max(0, rough - 0.42 * share);
        }
        // Crowns fade out with rough while shrubs come in below 0.4, so that open ground keeps
        // some texture.
        const growth =
          rough * crowns(east, -north) +
          (rough < 0.4 ? (0.42 - rough) * 0.4 * shrubs(2.6 * east, -2.6 * north) : 0);
        ink.lighten(look.exposure + growth + 0.3 * light[x]);
        if (look.contour && showContours > 0) ink.lay(look.contour, contourAt(x) * showContours);
      }
      ink.lay(deep, water);
      if (water > 0) {
        // The shore distance is negative in water and counted in pixels. The shallow colour has
        // weight 0.7 at the shore, 0.35 at 35 metres out and none from 70.
        const depth = (-shore[x] * metresPerPixel) / 70;
        ink.lay(shallow, water * min(1, max(0, 1 - depth)) * 0.7);
      }
      // Comes after the water so that a road across it stays visible.
      layRoads(ink, at);
      ink.write(pixels, 4 * at);
    }
  }
}
