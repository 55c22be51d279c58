import { GROUND, GROUND_SIZE, groundFor } from './ground';
import { isOnRoad } from './roadCells';

type GroundKind = 'forest' | 'clearing' | 'lake' | 'bog' | 'field' | 'road';

export interface Terrain {
  kind: GroundKind;
  /** Metres above the sea. */
  height: number;
}

const EARTH_RADIUS = 6378137;
const ground = groundFor(0);
const place = new Float64Array(GROUND_SIZE);

function kindAt(x: number, y: number): GroundKind {
  if (isOnRoad(x, y)) return 'road';
  if (place[GROUND.shore] < 0) return 'lake';
  if (place[GROUND.bog] < 0) return 'bog';
  if (place[GROUND.field] < 0) return 'field';
  return place[GROUND.clearing] < 0 ? 'clearing' : 'forest';
}

/** Height and kind of ground at a place, the same that the map pictures show. */
export function terrainAt(latitude: number, longitude: number): Terrain {
  const x = (EARTH_RADIUS * longitude * Math.PI) / 180;
  const y = EARTH_RADIUS * Math.asinh(Math.tan((latitude * Math.PI) / 180));
  ground.sample(x, y, place);
  return { kind: kindAt(x, y), height: place[GROUND.height] };
}
