/*
 * Mixes each pixel from layers laid over one another by share, so the order of the calls decides
 * what covers what: forest first, then the other grounds, shading, contours and streams, and at
 * last water, shore line and roads. The survey is read one row at a time into lists indexed by
 * column, so a row must be read before its pixels are mixed. Distances passed to `cover` and
 * `line` are in pixels.
 */
import { contoursOf } from './contours';
import { TREE_LINE } from './ground';
import { cover, Ink, line } from './ink';
import type { MapLook } from './looks';
import { acre, parcelFinder } from './parcels';
import { nearerThan, roadInk } from './roadInk';
import type { Strokes } from './strokes';
import type { Survey } from './survey';

const { abs, max, min, round } = Math;

const HATCH = 5;

/** Paints a survey as a drawn map: soft grounds, contour lines, streams and roads. */
export function paintDrawnMap(
  survey: Survey,
  roads: Strokes,
  look: MapLook,
  pixels: Uint8ClampedArray,
) {
  const { width, height, metresPerPixel, bounds, elevation, light } = survey;
  const { shore, stream, bog, field, clearing, along, across, origin } = survey;
  const show = (metres: number) => nearerThan(metres, metresPerPixel);
  const showClearing = show(45);
  const showBog = show(70);
  const showHatch = 0.75 * show(24);
  const showField = show(160);
  const showAcres = 0.7 * show(11);
  const showStream = show(40);
  const showShore = 0.8 * show(70);
  const showContours = show(25) * look.contourStrength;
  // Half the width of shore and stream lines in pixels: 0.28 at 9 metres per pixel, about 0.67 at
  // 1, and at most 0.9.
  const thin = min(0.9, 0.28 * (9 / metresPerPixel) ** 0.4);
  // Counted over the whole world, so that the hatching goes on from one picture to the next.
  const firstRow = round(-bounds.north / metresPerPixel);
  const firstColumn = round(bounds.west / metresPerPixel);

  const ink = new Ink();
  const layRoads = roadInk(roads, look, metresPerPixel);
  const acreAt = parcelFinder(acre);
  const contourAt = contoursOf(survey);

  const layLand = (x: number, y: number) => {
    const fell = (elevation[x] - TREE_LINE) / 200;
    if (fell > 0) ink.lay(look.fell, min(0.8, fell));
    if (clearing[x] < 0.5) ink.lay(look.clearing, cover(clearing[x]) * showClearing);
    if (field[x] < 0.5) {
      const share = cover(field[x]) * showField;
      ink.lay(look.field, share);
      if (showAcres > 0) {
        const { character, border } = acreAt(along[x] + origin.along, across[x] + origin.across);
        const edge = cover(border / metresPerPixel - 0.4);
        // The border is strongest and fades out within 0.9 pixels; further in, the acre is tinted
        // by up to a quarter, depending on its own number.
        ink.lay(look.acre, max(edge, 0.25 * character) * share * showAcres);
      }
    }
    if (bog[x] < 0.5) {
      const share = cover(bog[x]) * showBog;
      ink.lay(look.bog, share);
      const row = firstRow + y;
      // Hatched rows lie 5 apart, so their gaps shift by 35, which is 8 in a pattern of 27. A sum
      // below zero leaves a remainder below zero, hence the 27 added in the next line.
      const gap = (firstColumn + x + 7 * row) % 27;
      if (row % HATCH === 0 && (gap + 27) % 27 > 4) ink.lay(look.hatch, showHatch * share);
    }
    const shade = light[x] * look.shading;
    ink.lay(shade > 0 ? look.sunny : look.shady, min(0.6, abs(shade)));
    if (showContours > 0) ink.lay(look.contour, contourAt(x) * showContours);
    if (showStream > 0 && abs(stream[x]) < 2) {
      // Streams have full strength up to 900 metres from water and are gone at 1800.
      const nearWater = min(1, max(0, 2 - (shore[x] * metresPerPixel) / 900));
      ink.lay(look.shore, line(stream[x], thin) * showStream * nearWater);
    }
  };

  for (let y = 0; y < height; y++) {
    survey.read(y);
    for (let x = 0; x < width; x++) {
      const water = cover(shore[x]);
      ink.lay(look.forest, 1);
      // Full water would hide the land anyway; on a shore pixel the water is laid over it by its
      // share.
      if (water < 1) layLand(x, y);
      ink.lay(look.water, water);
      if (showShore > 0) ink.lay(look.shore, line(shore[x], thin) * showShore);
      const at = y * width + x;
      layRoads(ink, at);
      ink.write(pixels, 4 * at);
    }
  }
}
