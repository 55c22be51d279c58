/*
 * Places houses beside roads without storing any. Each candidate spot on a road draws its luck
 * from its own rounded coordinates, so the same house comes out whichever picture asks for it. The
 * ground at the spot decides whether it stands, and buildingsIn keeps the results per district.
 */
import { GROUND, GROUND_SIZE, groundFor } from './ground';
import { chance } from './noise';
import { countryRoads, forestRoads, type Road } from './roads';

export interface Building {
  x: number;
  y: number;
  /** Length and width are half of the sides, in Web Mercator metres. */
  length: number;
  width: number;
  angle: number;
}

const ground = groundFor(0);
/**
 * Overwritten by each sample, so it has to be read before the next one.
 */
const place = new Float64Array(GROUND_SIZE);

/** Farms along the roads where fields are, and a cabin here and there in the forest. */
function buildingsAlong(road: Road): Building[] {
  if (road.kind === 'track') return [];
  const { points } = road;
  const buildings: Building[] = [];
  // The points are x and y in turn; the bound makes sure that a next point exists to give the
  // direction.
  for (let at = 0; at + 3 < points.length; at += 2) {
    const [x, y] = [points[at], points[at + 1]];
    const luck = (seed: number) => chance(Math.round(x), Math.round(y), seed);
    // The first point of a gravel road skips the first draw and has better odds in the forest
    // below.
    const isEnd = at === 0 && road.kind === 'gravel';
    if (!isEnd && luck(501) > 0.5) continue;
    const angle = Math.atan2(points[at + 3] - y, points[at + 2] - x);
    const side = luck(502) < 0.5 ? 1 : -1;
    // 42 to 87 metres to one side of the road; the sign picks the side.
    const away = side * (42 + 45 * luck(503));
    const houseX = x - Math.sin(angle) * away;
    const houseY = y + Math.cos(angle) * away;
    ground.sample(houseX, houseY, place);
    if (place[GROUND.shore] < 0.03 || place[GROUND.bog] < 0.02) continue;
    // A luck of 0.5 keeps a house by a field but drops it in the forest, where 0.03 is the limit,
    // or 0.4 at the end of a gravel road.
    if (luck(504) > (place[GROUND.field] < 0.03 ? 0.8 : isEnd ? 0.4 : 0.03)) continue;
    const house = { x: houseX, y: houseY, angle: angle + 0.3 * (luck(505) - 0.5) };
    buildings.push({ ...house, length: 11 + 5 * luck(506), width: 8 });
    if (luck(507) > 0.55) continue;
    // The second building stands 45 metres along the road and 14 farther from it, a quarter turn
    // to the house.
    const along = 45 * (luck(508) < 0.5 ? 1 : -1);
    buildings.push({
      x: houseX + Math.cos(angle) * along - Math.sin(angle) * side * 14,
      y: houseY + Math.sin(angle) * along + Math.cos(angle) * side * 14,
      angle: house.angle + Math.PI / 2,
      length: 9 + 14 * luck(509),
      width: 8 + 3 * luck(510),
    });
  }
  return buildings;
}

const known = new Map<string, Building[]>();
const MOST_KNOWN = 500;

/** The houses along the roads that start in a district. */
export function buildingsIn(column: number, row: number): Building[] {
  const key = `${column} ${row}`;
  let buildings = known.get(key);
  if (!buildings) {
    // Emptying the whole map bounds its size; dropped districts come out the same when they are
    // worked out again.
    if (known.size > MOST_KNOWN) known.clear();
    const roads = [...countryRoads(column, row), ...forestRoads(column, row)];
    buildings = roads.flatMap(buildingsAlong);
    known.set(key, buildings);
  }
  // This is the kept list itself, so callers must not change it.
  return buildings;
}
