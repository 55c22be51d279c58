/*
 * Tells whether a place is on a road by looking up its cell in a set of 12 metre squares. The set
 * is made for a whole district at the first question about it and then remembered, so later
 * questions there cost one lookup.
 */
import { DISTRICT } from './lattice';
import { countryRoads, forestRoads } from './roads';

/** As wide as a road, in Web Mercator metres. */
const CELL = 12;
const COLUMNS = DISTRICT / CELL;
const MOST_KNOWN = 100;

const known = new Map<string, Set<number>>();

function cellsIn(column: number, row: number): Set<number> {
  const cells = new Set<number>();
  const roads = [
    ...forestRoads(column, row),
    ...countryRoads(column, row),
    ...countryRoads(column - 1, row),
    ...countryRoads(column, row - 1),
  ];
  for (const { points } of roads) {
    for (let at = 0; at + 3 < points.length; at += 2) {
      const [x, y] = [points[at] - column * DISTRICT, points[at + 1] - row * DISTRICT];
      const [east, north] = [points[at + 2] - points[at], points[at + 3] - points[at + 1]];
      // Steps are at most half a cell long: 30 metres give 5 steps of 6. Two equal points give
      // none, so nothing is divided by zero.
      const steps = Math.ceil((2 * Math.hypot(east, north)) / CELL);
      for (let step = 0; step < steps; step++) {
        const across = Math.floor((x + (east * step) / steps) / CELL);
        const up = Math.floor((y + (north * step) / steps) / CELL);
        // Without this, a cell just past the eastern edge would get the number of the first cell
        // one row further north.
        if (across < 0 || across >= COLUMNS || up < 0 || up >= COLUMNS) continue;
        cells.add(up * COLUMNS + across);
      }
    }
  }
  return cells;
}

export function isOnRoad(x: number, y: number): boolean {
  const [column, row] = [Math.floor(x / DISTRICT), Math.floor(y / DISTRICT)];
  const key = `${column} ${row}`;
  let cells = known.get(key);
  if (!cells) {
    // Forgets all districts at once when 100 are known, which bounds the memory; they are worked
    // out again when asked for.
    if (known.size >= MOST_KNOWN) known.clear();
    cells = cellsIn(column, row);
    known.set(key, cells);
  }
  const across = Math.floor((x - column * DISTRICT) / CELL);
  return cells.has(Math.floor((y - row * DISTRICT) / CELL) * COLUMNS + across);
}
