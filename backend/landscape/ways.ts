import type { Lattice } from './lattice';

const { abs } = Math;

export const UNREACHED = -1;
const SLANTED = Math.SQRT2;

/**
 * Finds the cheapest ways from everywhere to the nearest of `goals`. The answer holds for each
 * place the next one on its way; goals lead to themselves. Ways that meet go on together, which is
 * what makes the roads branch like real ones. With a `start`, only the way from there is sure.
 */
export function cheapestWays(
  { columns, rows, toll, height }: Lattice,
  goals: Iterable<number>,
  start = UNREACHED,
): Int32Array {
  const next = new Int32Array(columns * rows).fill(UNREACHED);
  const cost = new Float64Array(columns * rows).fill(Number.POSITIVE_INFINITY);
  const queue = new Queue();
  for (const goal of goals) {
    next[goal] = goal;
    cost[goal] = 0;
    queue.add(goal, 0);
  }
  while (queue.length > 0) {
    const paid = queue.lowest;
    const place = queue.take();
    if (place === start) break;
    if (paid > cost[place]) continue;
    const column = place % columns;
    const row = (place - column) / columns;
    for (let down = -1; down <= 1; down++) {
      if (row + down < 0 || row + down >= rows) continue;
      for (let right = -1; right <= 1; right++) {
        if (column + right < 0 || column + right >= columns) continue;
        const other = place + down * columns + right;
        if (other === place) continue;
        const length = down !== 0 && right !== 0 ? SLANTED : 1;
        const climb = 0.12 * abs(height[other] - height[place]);
        const total = paid + length * (toll[place] + toll[other]) + climb;
        if (total >= cost[other]) continue;
        cost[other] = total;
        next[other] = place;
        queue.add(other, total);
      }
    }
  }
  return next;
}

/** A binary heap: the cheapest item first. */
class Queue {
  private items: number[] = [];
  private costs: number[] = [];

  get length() {
    return this.items.length;
  }

  get lowest() {
    return this.costs[0];
  }

  add(item: number, cost: number) {
    let at = this.items.length;
    while (at > 0) {
      const parent = (at - 1) >> 1;
      if (this.costs[parent] <= cost) break;
      this.items[at] = this.items[parent];
      this.costs[at] = this.costs[parent];
      at = parent;
    }
    this.items[at] = item;
    this.costs[at] = cost;
  }

  take(): number {
    const first = this.items[0];
    const item = this.items.pop() as number;
    const cost = this.costs.pop() as number;
    const length = this.items.length;
    if (length === 0) return first;
    let at = 0;
    for (;;) {
      let child = 2 * at + 1;
      if (child >= length) break;
      if (child + 1 < length && this.costs[child + 1] < this.costs[child]) child++;
      if (this.costs[child] >= cost) break;
      this.items[at] = this.items[child];
      this.costs[at] = this.costs[child];
      at = child;
    }
    this.items[at] = item;
    this.costs[at] = cost;
    return first;
  }
}
