import { browserWalk } from '../../src/platform/phoneWalk';
import type { PhoneFix } from '../positions';
import { type Fix, type World, wasHunt } from '../world';
import { distance, toSpot } from '../world/spot';

const LONGEST_TRAIL_MS = 6 * 3_600_000;
const SILENT_AFTER_MS = 600_000;
/** How long the trail is with which a phone on the demo walk starts. */
const WALKED_MS = 3_600_000;
/** Time between two fixes of that trail. */
const STEP_MS = 10_000;
/** How far from the demo walk a phone still counts as on it. */
const NEAR_METRES = 20;
const KNOTS = 3600 / 1852;

/**
 * Ids of the demo hunters' phones in the app's device list; the phones of others have the user's
 * id.
 */
const phoneIds: Record<number, number> = { 1001: 200, 1002: 201, 1003: 203, 1005: 202, 1006: 204 };

export const phoneIdOf = (userId: number) => phoneIds[userId] ?? userId;

const toFix = ({ coords, timestamp, battery }: PhoneFix, last?: Fix): Fix => {
  const time = new Date(timestamp ?? Date.now()).getTime() || Date.now();
  return {
    id: Math.max((last?.id ?? 0) + 1, Math.floor(time / 1000)),
    latitude: coords.latitude,
    longitude: coords.longitude,
    speedKnots: (coords.speed ?? 0) * KNOTS,
    time,
    accuracy: coords.accuracy ?? 0,
    battery: battery?.level ?? 1,
    bpm: 0,
  };
};

const spotOf = ({ latitude, longitude }: PhoneFix['coords']) => toSpot(latitude, longitude);

const walk = (userId: number, from: number, to: number) =>
  Array.from({ length: Math.max(0, Math.ceil((to - from) / STEP_MS)) }, (_, index) => {
    const time = from + index * STEP_MS;
    return toFix({ coords: browserWalk(userId, time), timestamp: time });
  });

/**
 * The trail before a phone's first fix. A browser without a position of its own walks the demo's
 * round, which is known for any time; other phones have no earlier trail.
 */
const walkUntil = (userId: number, { coords, timestamp }: PhoneFix) => {
  const end = new Date(timestamp ?? 0).getTime();
  const isWalking = distance(spotOf(browserWalk(userId, end)), spotOf(coords)) <= NEAR_METRES;
  return isWalking ? walk(userId, end - WALKED_MS, end) : [];
};

/**
 * Where people are: as their phones have uploaded it, or as the simulation has it before the first
 * upload.
 */
export const createPhones = (world: World, uploaded: Map<number, PhoneFix>) => {
  const tracks = new Map<number, Fix[]>();
  const taken = new Map<number, PhoneFix>();

  const take = (userId: number, fix: PhoneFix) => {
    const track = tracks.get(userId) ?? walkUntil(userId, fix);
    const next = toFix(fix, track.at(-1));
    tracks.set(userId, [...track.filter(({ time }) => time > next.time - LONGEST_TRAIL_MS), next]);
    taken.set(userId, fix);
  };

  return {
    /** Takes over the fixes uploaded since the last call, and returns the ids of their users. */
    update: () => {
      const news = [...uploaded].filter(([userId, fix]) => taken.get(userId) !== fix);
      for (const [userId, fix] of news) take(userId, fix);
      return news.map(([userId]) => userId);
    },
    /** Undefined for a phone that has never been located. */
    stateOf: (userId: number) => {
      const fix = tracks.get(userId)?.at(-1);
      if (fix) return { fix, online: fix.time > Date.now() - SILENT_AFTER_MS };
      return world.actor(phoneIdOf(userId));
    },
    trail: (userId: number, from: number) =>
      tracks.get(userId)?.filter(({ time }) => time >= from) ??
      world.trail(phoneIdOf(userId), from, Date.now()),
    /** The fixes between two times, also of past days. */
    route: (userId: number, from: number, to: number) => {
      const track = tracks.get(userId) ?? [];
      const known = track.filter(({ time }) => time >= from && time <= to);
      const before = Math.min(to, track[0]?.time ?? Date.now());
      const past = world.actor(phoneIdOf(userId))
        ? world.historyRoute(phoneIdOf(userId), from, before, 1)
        : walk(userId, from, before).filter(({ time }) => wasHunt(time, Date.now()));
      return [...past, ...known];
    },
  };
};
