import type { CastMember } from './cast';
import { chance, drift } from './random';
import { batteryAt } from './readings';
import { type Spot, toPlace } from './spot';
import { HOUR_MS, SAMPLE_MS, type Sample, type Story } from './story';

export interface Fix {
  /** Grows with time. */
  id: number;
  latitude: number;
  longitude: number;
  speedKnots: number;
  /** Milliseconds since 1970. */
  time: number;
  /** Metres. */
  accuracy: number;
  /** Percent; volts for a vehicle and a Korvalun Dovra; a fraction of 1 for a hunter's phone. */
  battery: number;
  /** Barks a minute, 0 while silent. */
  bpm: number;
}

export interface Recorder {
  /** The fixes of a span of time, both ends included. */
  between: (fromMs: number, toMs: number) => Fix[];
  /** The last fix up to a time. */
  latest: (timeMs: number) => Fix;
}

const KNOTS = 3600 / 1852;
/** Hours whose fixes stay in memory: enough for the longest trail and the hour that is going on. */
const HOURS_KEPT = 8;

export const fixIdAt = (timeMs: number) => Math.floor(timeMs / 1000);

const rounded = (value: number, digits: number) => Number(value.toFixed(digits));

/** Under trees a position strays slowly by some metres and trembles a little. */
function strayed({ x, y, time }: Sample, { id, kind }: CastMember): Spot {
  if (kind === 'vehicle') return { x, y };
  const off = (axis: number) =>
    3 * drift(time / 50_000, id, axis) + 0.8 * drift(time / SAMPLE_MS, id, axis + 2);
  return { x: x + off(2), y: y + off(3) };
}

function toFix(sample: Sample, member: CastMember): Fix {
  const { latitude, longitude } = toPlace(strayed(sample, member));
  return {
    id: fixIdAt(sample.time),
    latitude: rounded(latitude, 6),
    longitude: rounded(longitude, 6),
    speedKnots: rounded(sample.speed * KNOTS, 1),
    time: sample.time,
    accuracy: Math.round(6 + 3 * drift(sample.time / 50_000, member.id, 4)),
    battery: batteryAt(member, sample.time, sample.speed > 0),
    bpm: sample.bpm,
  };
}

/** How many of the fixes, which stand in order of time, are not later than `timeMs`. */
function countUntil(fixes: Fix[], timeMs: number): number {
  let [low, high] = [0, fixes.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if (fixes[middle].time <= timeMs) low = middle + 1;
    else high = middle;
  }
  return low;
}

/** `isOut` tells whether the tracker was on in the hour that begins at a time. */
export function createRecorder(
  member: CastMember,
  story: Story,
  isOut: (hourStart: number) => boolean,
): Recorder {
  const interval = (member.fixInterval ?? 5) * 1000;
  /** The hours of each actor begin at another time, else all dogs would be at heel at once. */
  const shift = Math.floor(chance(member.id, 5) * 12) * (HOUR_MS / 12);
  const kept = new Map<number, Fix[]>();

  const startOf = (timeMs: number) => Math.floor((timeMs - shift) / HOUR_MS) * HOUR_MS + shift;

  const hourFrom = (start: number) => {
    const known = kept.get(start);
    if (known) return known;
    const fixes = story(start)
      .filter(({ time }) => time === start || time % interval === 0)
      .map(sample => toFix(sample, member));
    kept.set(start, fixes);
    // The oldest hour is dropped, so that looking at past days needs no more memory than the
    // present.
    if (kept.size > HOURS_KEPT) kept.delete(Math.min(...kept.keys()));
    return fixes;
  };

  return {
    between(fromMs, toMs) {
      const found: Fix[] = [];
      for (let start = startOf(fromMs); start <= toMs; start += HOUR_MS) {
        if (!isOut(start)) continue;
        const fixes = hourFrom(start);
        found.push(...fixes.slice(countUntil(fixes, fromMs - 1), countUntil(fixes, toMs)));
      }
      return found;
    },
    latest(timeMs) {
      const fixes = hourFrom(startOf(timeMs));
      return fixes[countUntil(fixes, timeMs) - 1];
    },
  };
}
