import { isDryBetween } from './shore';
import { ahead, bearing, distance, type Spot } from './spot';

export type Task =
  /** `weave` is how far the dog swings off the straight line, in radians. */
  | { kind: 'run'; to: Spot; pace: number; weave: number }
  | { kind: 'bay'; seconds: number; bpm: number }
  | { kind: 'heel'; seconds: number };

type Dice = (from: number, to: number) => number;

const MIDDLE: Spot = { x: 0, y: 0 };
const HUNTING_GROUND = 1350;

/** What a dog does in an hour, in this order. The hour may be over before the last task. */
export function planRun(start: Spot, dice: Dice): Task[] {
  const tasks: Task[] = [{ kind: 'heel', seconds: dice(20, 150) }];
  let at = start;
  let direction = dice(-3, 3);

  /** Goes on as near to the wanted direction as lakes and the edge of the ground allow. */
  const run = (bend: number, metres: number, pace: number, weave: number) => {
    for (let attempt = 0; attempt < 15; attempt++) {
      const aside = Math.ceil(attempt / 2) * (attempt % 2 === 0 ? 0.45 : -0.45);
      const to = ahead(at, direction + bend + aside, metres);
      if (distance(to, MIDDLE) > HUNTING_GROUND || !isDryBetween(at, to)) continue;
      tasks.push({ kind: 'run', to, pace, weave });
      direction = bearing(at, to);
      at = to;
      return;
    }
  };
  const circle = (size: number, pace: number) => {
    const side = dice(0, 1) < 0.5 ? -1 : 1;
    for (let leg = 0; leg < 7; leg++) {
      run(side * dice(0.1, 1.5), size * dice(0.6, 1.4), pace * dice(0.85, 1.15), 0.7);
    }
  };
  const follow = (legs: number, pace: number, weave: number) => {
    for (let leg = 0; leg < legs; leg++) run(dice(-0.6, 0.6), dice(110, 260), pace, weave);
  };
  const hold = (shortest: number, longest: number) =>
    tasks.push({ kind: 'bay', seconds: dice(shortest, longest), bpm: dice(44, 78) });

  for (let circles = dice(1, 3); circles >= 1; circles--) circle(dice(130, 300), dice(3.2, 4.2));
  follow(dice(2, 6), 2.6, 0.9);
  if (dice(0, 1) < 0.8) {
    if (dice(0, 1) < 0.5) follow(dice(2, 5), dice(4.4, 5), 0.35);
    hold(180, 540);
    if (dice(0, 1) < 0.4) {
      follow(dice(2, 4), dice(4.4, 5), 0.35);
      hold(90, 300);
    }
  }
  for (let more = 0; more < 3; more++) {
    tasks.push({ kind: 'heel', seconds: dice(120, 400) });
    at = start;
    circle(dice(60, 130), dice(2.4, 3.4));
  }
  return tasks;
}
