/*
 * Lays out the landscape's roads district by district. Country roads join villages; gravel roads
 * and then tracks are led to whatever roads are already there. Each course is first searched as a
 * chain of places in a lattice and then smoothed into a curve. Villages and finished roads share
 * one cache, since pictures ask for the same districts again and a district also needs its
 * neighbours' roads.
 */
import { curveThrough, even, type Point } from './curves';
import { GROUND, GROUND_SIZE } from './ground';
import { DISTRICT, latticeOver, overview, placeAt, pointOf } from './lattice';
import { chance } from './noise';
import { cheapestWays, UNREACHED } from './ways';

/** Country roads join the villages, gravel roads lead off them into the forest, tracks go on. */
export type RoadClass = 'country' | 'gravel' | 'track';

export interface Road {
  kind: RoadClass;
  /** x, y, x, y … in Web Mercator metres. */
  points: Float64Array;
}

const COUNTRY_PLACES = 40;
const FOREST_PLACES = 96;
const MOST_REMEMBERED = 4000;

/** Neighbours in the lattice, the closest first. */
const nearest = [-2, -1, 0, 1, 2]
  .flatMap(down => [-2, -1, 0, 1, 2].map(right => ({ down, right })))
  .sort((one, other) => Math.hypot(one.down, one.right) - Math.hypot(other.down, other.right));

/**
 * Shared by all samples, so its values must be read before the next sample overwrites them.
 */
const place = new Float64Array(GROUND_SIZE);
const remembered = new Map<string, unknown>();

/**
 * Going past the limit empties the whole cache, so `make` must be able to build the same value
 * again. Callers get the remembered object itself and must not change it. The cast to `T` is
 * unchecked, which is why the keys begin with a word for their kind of value.
 */
function remember<T>(key: string, make: () => T): T {
  const known = remembered.get(key);
  if (known !== undefined) return known as T;
  if (remembered.size > MOST_REMEMBERED) remembered.clear();
  const made = make();
  remembered.set(key, made);
  return made;
}

/** The village that a district's country roads lead to: dry ground, where the fields are. */
function villageOf(column: number, row: number): Point {
  return remember(`village ${column} ${row}`, () => {
    let best: Point = [(column + 0.5) * DISTRICT, (row + 0.5) * DISTRICT];
    let bestWorth = Number.NEGATIVE_INFINITY;
    for (let attempt = 0; attempt < 24; attempt++) {
      const x = (column + 0.2 + 0.6 * chance(column, row, 900 + attempt)) * DISTRICT;
      const y = (row + 0.2 + 0.6 * chance(column, row, 930 + attempt)) * DISTRICT;
      overview.sample(x, y, place);
      // Field values fall below zero inside a field, so the deepest place in a field wins. Water
      // or a shore nearer than 0.06 costs 9: a field value of -0.3 is worth 0.3 on dry ground, but
      // -8.7 there.
      const worth = -place[GROUND.field] - (place[GROUND.shore] < 0.06 ? 9 : 0);
      if (worth <= bestWorth) continue;
      bestWorth = worth;
      best = [x, y];
    }
    return best;
  });
}

/**
 * The search has the far village as its single goal and ends at the near one, so `next` may be
 * followed from `start` but not from other places. The road begins and ends at the villages' exact
 * points, which lets the roads of neighbouring districts meet there.
 */
function countryRoad(column: number, row: number, east: number, north: number): Road {
  const lattice = latticeOver(column, row, COUNTRY_PLACES, east, north);
  const [from, to] = [villageOf(column, row), villageOf(column + east, row + north)];
  const [start, goal] = [placeAt(lattice, from), placeAt(lattice, to)];
  const next = cheapestWays(lattice, [goal], start);
  const points: Point[] = [from];
  // Leaves out the first and last places, for which `from` and `to` stand. If both villages fall
  // into one place, the goal leads to itself and no step is added.
  for (let at = next[start]; at !== goal; at = next[at]) {
    points.push(pointOf(lattice, at));
  }
  return { kind: 'country', points: curveThrough(even([...points, to], 3), 6) };
}

/** The country roads that start in a district, to its eastern and northern neighbour. */
export function countryRoads(column: number, row: number): Road[] {
  return remember(`country ${column} ${row}`, () => {
    const roads = [countryRoad(column, row, 1, 0)];
    if (chance(column, row, 990) < 0.65) roads.push(countryRoad(column, row, 0, 1));
    return roads;
  });
}

/** Gravel roads and tracks, which never leave their district. */
export function forestRoads(column: number, row: number): Road[] {
  return remember(`forest ${column} ${row}`, () => {
    const lattice = latticeOver(column, row, FOREST_PLACES);
    const reached = new Map<number, Point>();
    // The western district's road leads east into this one, and the southern district's leads
    // north, so their points are needed as well as those of its own roads.
    const passing = [
      [column, row] as const,
      [column - 1, row] as const,
      [column, row - 1] as const,
    ];
    for (const { points } of passing.flatMap(district => countryRoads(...district))) {
      for (let at = 0; at < points.length; at += 2) {
        const [x, y] = [points[at], points[at + 1]];
        if (Math.floor(x / DISTRICT) !== column || Math.floor(y / DISTRICT) !== row) continue;
        reached.set(placeAt(lattice, [x, y]), [x, y]);
      }
    }

    /** The place on another road nearby, which a new road joins instead of running beside it. */
    const roadBeside = (at: number): Point | undefined => {
      for (const { right, down } of nearest) {
        // Places are numbered row after row, so one step right of the last column would be the
        // first place of the next row. Rows outside the lattice need no check, as `reached` has no
        // such numbers.
        const across = (at % FOREST_PLACES) + right;
        if (across < 0 || across >= FOREST_PLACES) continue;
        const point = reached.get(at + down * FOREST_PLACES + right);
        if (point) return point;
      }
    };

    const roads: Road[] = [];
    const build = (kind: RoadClass, cells: number, longest: number, seed: number) => {
      // Searched once for the whole class. Roads built later in the same class are not goals here,
      // but `roadBeside` still finds them on the way.
      const next = cheapestWays(lattice, reached.keys());
      for (let cell = 0; cell < cells * cells; cell++) {
        const [across, up] = [cell % cells, Math.floor(cell / cells)];
        const spot = (from: number, random: number) => {
          const offset = chance(column * cells + across, row * cells + up, random);
          // Picks a spot within the cell: cell 2 of 5 with an offset of 0.5 gives 2.5 * 96 / 5 =
          // 48.
          return Math.floor(((from + offset) * FOREST_PLACES) / cells);
        };
        let at = spot(up, seed) * FOREST_PLACES + spot(across, seed + 1);
        if (lattice.toll[at] > 2) continue;
        const course: number[] = [];
        let end = roadBeside(at);
        while (!end && next[at] !== UNREACHED) {
          course.push(at);
          at = next[at];
          end = roadBeside(at);
        }
        // A spot right beside a road has an empty course and is dropped here too, like stubs of
        // under four steps.
        if (!end || course.length < 4 || course.length > longest) continue;
        const points = even([...course.map(step => pointOf(lattice, step)), end], 2);
        // Later roads join this one on its smoothed line.
        course.forEach((step, index) => {
          reached.set(step, points[index]);
        });
        roads.push({ kind, points: curveThrough(points, 4) });
      }
    };
    build('gravel', 5, 60, 950);
    // Comes after the gravel roads, so that tracks can branch off them.
    build('track', 13, 16, 960);
    return roads;
  });
}
