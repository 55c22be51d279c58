/*
 * Checks the simulated world from outside, through `createWorld` and its clock. Most tests build a
 * world at the same start and seed, advance it and compare the reported changes with `actor`,
 * `trail` and `historyRoute`. The terrain serves as an independent judge of where lakes are. The
 * last test measures the heap and needs the garbage collector at hand.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { phonePositionAt } from '../../src/platform/phoneWalk';
import { terrainAt } from '../landscape/terrain';
import { createWorld, demoCast, type Fix, type WorldChange } from '.';
import { distance, toSpot } from './spot';

const MINUTE_MS = 60_000;
const HOUR = 60 * MINUTE_MS;
/**
 * Months count from 0, so 9 is October. The afternoon hour lies outside the morning hunts of days
 * past.
 */
const start = Date.UTC(2026, 9, 3, 13, 20);
const dogs = demoCast.filter(({ kind }) => kind === 'dog');

const worldAt = (time = start, seed = 7) => createWorld({ seed, cast: demoCast, start: time });
const spotOf = ({ latitude, longitude }: Fix) => toSpot(latitude, longitude);

/**
 * A change carries no time of its own in each case, so the time of the step that reported it is
 * added.
 */
function watch(hours: number, stepMs: number) {
  const world = worldAt();
  const changes: (WorldChange & { at: number })[] = [];
  for (let at = start; at <= start + hours * HOUR; at += stepMs) {
    changes.push(...world.advanceTo(at).map(change => ({ ...change, at })));
  }
  return changes;
}

test('the state depends on the seed and the time alone', () => {
  const end = start + 2 * HOUR + 1234;
  const stepped = worldAt();
  const news: WorldChange[] = [];
  // Steps of 7013 ms don't fall in with whole seconds, so calls land at uneven places between
  // fixes.
  for (let at = start; at < end; at += 7013) news.push(...stepped.advanceTo(at));
  news.push(...stepped.advanceTo(end));
  const leapt = worldAt();
  leapt.advanceTo(end);
  // `late` is built at the end time and has lived through nothing, yet must agree with the world
  // that was stepped there.
  const [late, other] = [worldAt(end), worldAt(end, 8)];
  for (const { id } of demoCast) {
    // Starting 1 ms after `start` leaves out the fix that the world may already hold when it
    // begins; the filter on `told` below does the same.
    const trail = stepped.trail(id, start + 1, end);
    expect(leapt.actor(id)).toEqual(stepped.actor(id));
    expect(late.actor(id)).toEqual(stepped.actor(id));
    expect(late.trail(id, start + 1, end)).toEqual(trail);
    // The reported fixes make the same trail as the one that is asked for.
    const told = news.flatMap(n => (n.type === 'fix' && n.id === id ? [n.fix] : []));
    expect(told.filter(({ time }) => time > start)).toEqual(trail);
  }
  expect(other.actor(101)?.fix).not.toEqual(late.actor(101)?.fix);
});

test('a day of hunting stays on dry ground, close by, at the speed of dogs', () => {
  const world = worldAt();
  // A trail reaches back six hours at most, so the day is read in four pieces, each as soon as the
  // clock gets to its end.
  for (let hour = 6; hour <= 24; hour += 6) {
    const now = start + hour * HOUR;
    world.advanceTo(now);
    for (const { id, kind } of demoCast) {
      const trail = world.trail(id, now - 6 * HOUR, now);
      const wet = trail
        .filter((_, at) => at % 4 === 0)
        .filter(fix => terrainAt(fix.latitude, fix.longitude).kind === 'lake');
      expect({ id, wet }).toEqual({ id, wet: [] });
      if (kind !== 'dog') continue;
      // After `slice(1)` the index lags by one, so `trail[at]` is the fix before `fix`.
      const steps = trail.slice(1).map((fix, at) => distance(spotOf(trail[at]), spotOf(fix)));
      // One fix in five seconds makes 720 an hour and 4320 in six; at least 4105 must be there.
      expect(trail.length).toBeGreaterThan(5.7 * 720);
      // Metres in five seconds times 0.72 are kilometres an hour: 30 metres would be 21.6.
      expect(Math.max(...steps) * 0.72).toBeLessThan(25);
      expect(Math.max(...trail.map(fix => distance(spotOf(fix), { x: 0, y: 0 })))).toBeLessThan(
        1500,
      );
    }
    // The handler's phone walks too, and its path must keep out of the lakes as well.
    for (let at = now - 6 * HOUR; at < now; at += MINUTE_MS) {
      const { latitude, longitude } = phonePositionAt(at);
      expect(terrainAt(latitude, longitude).kind).not.toBe('lake');
    }
  }
});

test('a dog barks at bay for some minutes and stops', () => {
  const changes = watch(6, 5000);
  for (const { id, losesSignal } of dogs) {
    // Losing the signal also sets barking to null, which would cut a bout short.
    if (losesSignal) continue;
    const barking = changes.flatMap(c => (c.type === 'barking' && c.id === id ? [c] : []));
    const begun = barking.findIndex(({ bpm }) => bpm !== null);
    // Beginnings and ends take turns. Entries before the first beginning are skipped, and a bout
    // still going on at the end is dropped: 7 entries leave 6.
    const bouts = barking.slice(begun, begun + 2 * Math.floor((barking.length - begun) / 2));
    expect(bouts.length).toBeGreaterThan(1);
    for (let at = 0; at < bouts.length; at += 2) {
      const [first, last] = [bouts[at], bouts[at + 1]];
      expect(first.bpm).toBeGreaterThanOrEqual(30);
      expect(first.bpm).toBeLessThanOrEqual(90);
      expect(last.bpm).toBeNull();
      expect(last.at - first.at).toBeGreaterThan(MINUTE_MS);
      expect(last.at - first.at).toBeLessThan(10 * MINUTE_MS);
      // The step that reports the end is left out, since its fix may already be silent.
      const held = changes.flatMap(c =>
        c.type === 'fix' && c.id === id && c.at >= first.at && c.at < last.at ? [c.fix] : [],
      );
      expect(held.every(({ bpm }) => bpm > 0)).toBe(true);
      expect(Math.max(...held.map(f => distance(spotOf(f), spotOf(held[0]))))).toBeLessThan(250);
    }
  }
});

test('a tracker out of reach falls silent and delivers its fixes later', () => {
  const silent = dogs.find(({ losesSignal }) => losesSignal)?.id ?? 0;
  const world = worldAt();
  // Steps on until the online state fits and returns the news of the last step alone. It begins at
  // the last fix, which may lie behind the clock; such early steps don't turn the clock back.
  const seen = (until: (online: boolean) => boolean) => {
    let now = world.actor(silent)?.fix.time ?? 0;
    let news: WorldChange[] = [];
    while (!until(world.actor(silent)?.online ?? false)) {
      now += 5000;
      news = world.advanceTo(now).filter(({ id }) => id === silent);
    }
    return { now, news };
  };
  // Waiting for contact first makes sure that the loss is seen from its beginning.
  seen(online => online);
  const lost = seen(online => !online);
  expect(lost.news).toContainEqual({ type: 'online', id: silent, online: false });
  const last = world.actor(silent)?.fix;
  // The shortest silence is three minutes, so two minutes later the tracker is still out of reach.
  world.advanceTo(lost.now + 2 * MINUTE_MS);
  expect(world.actor(silent)).toMatchObject({ fix: last, online: false, barking: null });
  expect(world.trail(silent, lost.now - HOUR, lost.now + HOUR).at(-1)).toEqual(last);
  const back = seen(online => online);
  expect(back.news).toContainEqual({ type: 'online', id: silent, online: true });
  // A step of five seconds normally brings few fixes; more than 30 show that those from the
  // silence arrive together.
  expect(back.news.filter(({ type }) => type === 'fix').length).toBeGreaterThan(30);
});

test('days past hold one hunt each or none, and nothing is known of the future', () => {
  const world = worldAt();
  const yesterday = Date.UTC(2026, 9, 2);
  const route = world.historyRoute(101, yesterday, yesterday + 24 * HOUR - 1, 60);
  const late = worldAt(start + 40 * MINUTE_MS);
  expect(late.historyRoute(101, yesterday, yesterday + 24 * HOUR - 1, 60)).toEqual(route);
  // The hunt lasts from 6 to 10, and one fix a minute makes about 240.
  expect(route.length).toBeGreaterThan(230);
  expect(route.length).toBeLessThan(250);
  expect(route.some(({ bpm }) => bpm > 0)).toBe(true);
  expect(route.slice(1).every(({ time }, at) => time - route[at].time >= MINUTE_MS)).toBe(true);
  // Two days ago was a day of rest, as 2 % 3 is not below 2.
  expect(world.historyRoute(101, yesterday - 24 * HOUR, yesterday - 1)).toEqual([]);
  // The clock stands at `start`, so at most the fix of that very moment is known.
  expect(world.historyRoute(101, start, start + HOUR).length).toBeLessThanOrEqual(1);
});

test('a test moves the actors itself', () => {
  const world = worldAt();
  world.freeze();
  const before = demoCast.map(({ id }) => world.actor(id));
  expect(world.advanceTo(start + HOUR)).toEqual([]);
  expect(demoCast.map(({ id }) => world.actor(id))).toEqual(before);

  world.setBarking(101, 42);
  world.place(101, 61.31, 14.61, start + 1000);
  world.place(101, 61.3101, 14.61, start + 6000);
  // Places may lie ahead of the stopped clock and are still reported, in order, with the barking
  // after them.
  expect(world.advanceTo(start + 6000)).toEqual([
    { type: 'fix', id: 101, fix: expect.objectContaining({ latitude: 61.31, bpm: 42 }) },
    { type: 'fix', id: 101, fix: expect.objectContaining({ latitude: 61.3101 }) },
    { type: 'barking', id: 101, bpm: 42 },
  ]);
  world.setBarking(101, null);
  expect(world.advanceTo(start + 6000)).toEqual([{ type: 'barking', id: 101, bpm: null }]);
  expect(world.actor(101)).toMatchObject({ fix: { time: start + 6000 }, barking: null });
  // The simulated fixes are gone from the trail; only the two places remain.
  expect(world.trail(101, start, start + HOUR).map(({ latitude }) => latitude)).toEqual([
    61.31, 61.3101,
  ]);
});

test('a world that runs for days does not grow', () => {
  setFlagsFromString('--expose-gc');
  // The flag works for contexts made after it is set, so `gc` is fetched from a new one.
  const collectGarbage = runInNewContext('gc') as () => void;
  const cast = demoCast.filter(({ id }) => id === 102 || id === 104 || id === 202);
  const world = createWorld({ seed: 7, cast, start });
  const heapAfter = (hours: number) => {
    // Each call begins at `start` again, but the clock only moves forward.
    for (let at = start; at <= start + hours * HOUR; at += 30 * MINUTE_MS) {
      world.advanceTo(at);
      for (const { id } of cast) world.trail(id, at - 6 * HOUR, at);
    }
    world.historyRoute(102, start - 48 * HOUR, start - 24 * HOUR);
    // Collecting first leaves only memory that is still held.
    collectGarbage();
    return process.memoryUsage().heapUsed;
  };
  // Ten hours are more than the eight that a recorder keeps, so its store is full by then. The 24
  // hours after that may add less than 2 MB.
  const settled = heapAfter(10);
  expect(heapAfter(34) - settled).toBeLessThan(2_000_000);
});
