import { isDryBetween } from './shore';
import { distance, type Spot } from './spot';

interface Crumb {
  spot: Spot;
  /** Length of the way from here back to where the track began. */
  metres: number;
}

const CLOSE = 25;
const DETOUR = 60;

/** Remembers where a dog has been and leads it back, round the lakes, by its own track. */
export function createWayBack(start: Spot) {
  const crumbs: Crumb[] = [{ spot: start, metres: 0 }];

  const find = (from: Spot, heel: Spot) => {
    if (isDryBetween(from, heel)) return { next: heel, metres: distance(from, heel) };
    const best = { next: heel, metres: Number.POSITIVE_INFINITY };
    for (const { spot, metres } of crumbs) {
      const step = distance(from, spot);
      // A crumb close by counts as farther away, else the dog would stay with it.
      const total = step + metres + (step < CLOSE ? DETOUR : 0);
      if (total >= best.metres || !isDryBetween(from, spot)) continue;
      best.next = spot;
      best.metres = total;
    }
    return { next: best.next, metres: best.metres + distance(start, heel) };
  };

  return {
    find,
    mark(spot: Spot) {
      crumbs.push({ spot: { ...spot }, metres: find(spot, start).metres });
    },
  };
}
