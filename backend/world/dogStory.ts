import { planRun, type Task } from './dogPlan';
import { move, settle, stride, type Walker } from './gait';
import { chance, drift, mix } from './random';
import { ahead, bearing, distance, type Spot } from './spot';
import { HOUR_MS, SAMPLE_MS, type Sample, type Story, type Whereabouts } from './story';
import { createWayBack } from './wayBack';

const HEEL_METRES = 6;
const HOME_PACE = 3.4;
const FASTEST = 5.5;
const MARK_MS = 20_000;
/** After so long the dog gives up a place that it can't get to. */
const LONGEST_LEG_MS = 200_000;
/** Time to spare on the way home, so that the dog is at heel when its hour ends. */
const SPARE_MS = 150_000;
const REST: Task = { kind: 'heel', seconds: Number.POSITIVE_INFINITY };

/**
 * An hour of a hunting dog: it circles ahead of its handler, takes up a scent, follows it, holds
 * the game at bay, and comes back. It starts and ends at the handler's heel, so the hours join.
 */
export function dogStory(id: number, worldSeed: number, handler: Whereabouts): Story {
  const heelAt = (timeMs: number) => ahead(handler(timeMs), id, HEEL_METRES);
  return start => hunt(start, mix(worldSeed, id, Math.floor(start / HOUR_MS)), heelAt);
}

function hunt(start: number, seed: number, heelAt: Whereabouts): Sample[] {
  let thrown = 0;
  const dice = (from: number, to: number) => from + (to - from) * chance(seed, thrown++);
  let heel = heelAt(start);
  const wayBack = createWayBack(heel);
  const dog: Sample & Walker = { ...heel, time: start, speed: 0, direction: dice(-3, 3), bpm: 0 };
  const samples: Sample[] = [];
  let tasks = planRun(dog, dice);
  let home = wayBack.find(dog, heel);
  let since = start;
  let game: Walker | undefined;

  const runTo = (to: Spot, pace: number, weave: number) => {
    const swing = weave * Math.min(1, distance(dog, to) / 80) * drift(dog.time / 22_000, seed, 1);
    stride(dog, bearing(dog, to) + swing, pace * (1 + 0.12 * drift(dog.time / 15_000, seed, 2)));
  };

  for (; dog.time < start + HOUR_MS; dog.time += 1000) {
    if (dog.time % SAMPLE_MS === 0) {
      samples.push({ ...dog });
      heel = heelAt(dog.time);
      home = wayBack.find(dog, heel);
    }
    if (dog.time % MARK_MS === 0) wayBack.mark(dog);
    const leftMs = start + HOUR_MS - SPARE_MS - dog.time;
    if ((1300 * home.metres) / HOME_PACE > leftMs) tasks = [];
    const task = tasks[0] ?? REST;
    const spentMs = dog.time - since;
    let done = false;
    dog.bpm = 0;

    if (task.kind === 'run') {
      runTo(task.to, task.pace, task.weave);
      done = distance(dog, task.to) < 25 || spentMs > LONGEST_LEG_MS;
    } else if (task.kind === 'bay') {
      game ??= { ...ahead(dog, dog.direction, 6), speed: 0, direction: dog.direction };
      // Game at bay moves on a little, and the dog with it.
      game.speed = Math.max(0, 0.25 + 0.4 * drift(dog.time / 40_000, seed, 5));
      move(game, game.direction + drift(dog.time / 90_000, seed, 6));
      settle(dog, ahead(game, 4 * drift(dog.time / 70_000, seed, 3), 5));
      dog.bpm = Math.round(task.bpm + 12 * drift(dog.time / 45_000, seed, 4));
      done = spentMs > task.seconds * 1000;
    } else if (distance(dog, heel) > 15) {
      const hurry = Math.min(FASTEST, (1000 * home.metres) / Math.max(1, leftMs));
      runTo(home.next, Math.max(HOME_PACE, hurry), 0.4);
      since = dog.time;
    } else {
      settle(dog, heel);
      done = spentMs > task.seconds * 1000;
    }

    if (done) {
      tasks.shift();
      since = dog.time;
      game = undefined;
    }
  }
  return samples;
}
