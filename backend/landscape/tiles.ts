import { paintAerialMap } from './aerialMap';
import type { Bounds } from './bounds';
import { drawBuildings } from './buildingInk';
import { paintCadaster } from './cadaster';
import { paintDrawnMap } from './drawnMap';
import { aerialRoads, hybridRoads, standardLook, terrainLook, topographicLook } from './looks';
import { roadStrokes } from './strokes';
import { surveyOf } from './survey';

export { encodeJpeg, encodePng } from './encode';

export type MapStyle = 'standard' | 'aerial' | 'topographic' | 'hybrid' | 'terrain' | 'cadaster';

const HALF_WORLD = Math.PI * 6378137;
const drawnLooks = { standard: standardLook, terrain: terrainLook, topographic: topographicLook };
const aerialLooks = { aerial: aerialRoads, hybrid: hybridRoads };

export function tileBounds(z: number, x: number, y: number): Bounds {
  const size = (2 * HALF_WORLD) / 2 ** z;
  const west = x * size - HALF_WORLD;
  const north = HALF_WORLD - y * size;
  return { west, south: north - size, east: west + size, north };
}

/** Draws a piece of the landscape as RGBA bytes. */
export function drawMap(bounds: Bounds, width: number, height: number, style: MapStyle) {
  const pixels = new Uint8ClampedArray(width * height * 4);
  const survey = surveyOf(bounds, width, height);
  if (style === 'cadaster') {
    paintCadaster(survey, pixels);
  } else {
    const roads = roadStrokes(bounds, width, height);
    if (style === 'aerial' || style === 'hybrid') {
      paintAerialMap(survey, roads, aerialLooks[style], pixels);
      drawBuildings(bounds, width, height, aerialLooks[style].building, pixels);
    } else {
      paintDrawnMap(survey, roads, drawnLooks[style], pixels);
      drawBuildings(bounds, width, height, drawnLooks[style].building, pixels);
    }
  }
  return new Uint8Array(pixels.buffer);
}
