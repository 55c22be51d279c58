/*
 * Finds a road near the middle of the hunt and cuts out the part that passes it. The landscape
 * keeps roads in Mercator metres by district, so the centre is projected to pick the district, and
 * the road points are turned back into spots before anything is measured.
 */
import { PHONE_WALK_CENTRE } from '../../src/platform/phoneWalk';
import { DISTRICT } from '../landscape/lattice';
import { countryRoads, forestRoads } from '../landscape/roads';
import { distance, type Spot, toSpot } from './spot';

const EARTH_RADIUS = 6378137;
const MIDDLE: Spot = { x: 0, y: 0 };
const HALF_LENGTH = 800;
const SHORTEST = 1000;

const mercator = ({ latitude, longitude }: typeof PHONE_WALK_CENTRE) => ({
  x: (EARTH_RADIUS * longitude * Math.PI) / 180,
  y: EARTH_RADIUS * Math.asinh(Math.tan((latitude * Math.PI) / 180)),
});

const spotAt = (x: number, y: number) =>
  toSpot(
    (Math.atan(Math.sinh(y / EARTH_RADIUS)) * 180) / Math.PI,
    ((x / EARTH_RADIUS) * 180) / Math.PI,
  );

/**
 * The first point is measured against itself and adds 0.
 */
const lengthOf = (road: Spot[]) =>
  road.reduce((sum, spot, at) => sum + distance(road[Math.max(0, at - 1)], spot), 0);

/** The stretch of the nearest longer road that passes the hunt. */
export function roadNearby(): Spot[] {
  const middle = mercator(PHONE_WALK_CENTRE);
  const [column, row] = [Math.floor(middle.x / DISTRICT), Math.floor(middle.y / DISTRICT)];
  const gapTo = (road: Spot[]) => Math.min(...road.map(spot => distance(spot, MIDDLE)));
  // `points` is a flat list of x and y in turn, so six numbers make three spots.
  const [nearest] = [...countryRoads(column, row), ...forestRoads(column, row)]
    .map(({ points }) =>
      Array.from({ length: points.length / 2 }, (_, at) =>
        spotAt(points[2 * at], points[2 * at + 1]),
      ),
    )
    .filter(road => lengthOf(road) > SHORTEST)
    .sort((one, other) => gapTo(one) - gapTo(other));
  const passing = nearest.findIndex(spot => distance(spot, MIDDLE) === gapTo(nearest));
  const isClose = (spot: Spot) => distance(spot, nearest[passing]) < HALF_LENGTH;
  let [from, to] = [passing, passing];
  // Both walks stop at the first point 800 metres or more away, so the stretch stays unbroken even
  // if the road comes back later.
  while (from > 0 && isClose(nearest[from - 1])) from--;
  while (to < nearest.length - 1 && isClose(nearest[to + 1])) to++;
  return nearest.slice(from, to + 1);
}
