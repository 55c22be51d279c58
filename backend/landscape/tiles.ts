/*
 * Draws a stretch of the landscape in one or more map styles. The ground is surveyed once and
 * shared by the styles, which paint in turn into the same pixels. Apart from the cadaster, a style
 * also needs road distances, and its buildings go on last, over ground and roads.
 */
import { paintAerialMap } from './aerialMap';
import type { Bounds } from './bounds';
import { drawBuildings } from './buildingInk';
import { paintCadaster } from './cadaster';
import { paintDrawnMap } from './drawnMap';
import * as looks from './looks';
import { roadStrokes } from './strokes';
import { surveyOf } from './survey';

export { encodeJpeg, encodePng } from './encode';

const HALF_WORLD = Math.PI * 6378137;
const lookOf = {
  standard: looks.standardLook,
  terrain: looks.terrainLook,
  topographic: looks.topographicLook,
  norwegian: looks.norwegianLook,
  finnish: looks.finnishLook,
  open: looks.openLook,
  aerial: looks.aerialRoads,
  hybrid: looks.hybridRoads,
  orthophoto: looks.orthophotoRoads,
};

export type MapStyle = keyof typeof lookOf | 'cadaster';

/**
 * Columns count from the west and rows from the north. At zoom 1, tile 1, 0 is the north-eastern
 * quarter, with `west` and `south` at 0.
 */
export function tileBounds(z: number, x: number, y: number): Bounds {
  const size = (2 * HALF_WORLD) / 2 ** z;
  const west = x * size - HALF_WORLD;
  const north = HALF_WORLD - y * size;
  return { west, south: north - size, east: west + size, north };
}

/** Draws a piece of the landscape as RGBA bytes: each style lies over the one before it. */
export function drawMap(bounds: Bounds, width: number, height: number, ...styles: MapStyle[]) {
  const pixels = new Uint8ClampedArray(width * height * 4);
  const survey = surveyOf(bounds, width, height);
  for (const style of styles) {
    if (style === 'cadaster') {
      paintCadaster(survey, pixels);
      continue;
    }
    const roads = roadStrokes(bounds, width, height);
    const look = lookOf[style];
    // The look's own `exposure` field, not the style's name, picks the painter and narrows the
    // type.
    if ('exposure' in look) paintAerialMap(survey, roads, look, pixels);
    else paintDrawnMap(survey, roads, look, pixels);
    drawBuildings(bounds, width, height, look.building, pixels);
  }
  return new Uint8Array(pixels.buffer);
}
