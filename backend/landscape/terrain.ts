import { noise } from './noise';

export type GroundKind = 'forest' | 'clearing' | 'lake' | 'bog' | 'field' | 'road';

export interface Terrain {
  kind: GroundKind;
  /** Metres above the sea. */
  height: number;
}

const EARTH_RADIUS = 6378137;

/** What a person finds at a place; the map pictures show the same. */
export function terrainAt(latitude: number, longitude: number): Terrain {
  const x = (EARTH_RADIUS * longitude * Math.PI) / 180;
  const y = EARTH_RADIUS * Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360));
  const relief = noise(x / 6000, y / 6000, 1) + 0.4 * noise(x / 2100, y / 2100, 2);
  return { kind: relief < -0.33 ? 'lake' : 'forest', height: 400 + 150 * relief };
}
