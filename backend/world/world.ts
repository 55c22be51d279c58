import { type ActorState, createActor, TRAIL_MS, type WorldChange } from './actor';
import type { CastMember } from './cast';
import { dogStory } from './dogStory';
import { driveStory } from './driveStory';
import { hunterStory, hunterWhereabouts, phoneWhereabouts } from './people';
import type { Fix } from './recorder';
import { roadNearby } from './roadNearby';
import { HOUR_MS, type Story } from './story';

export interface WorldOptions {
  seed: number;
  cast: CastMember[];
  /** Milliseconds since 1970; by default now. */
  start?: number;
}

export interface World {
  /** Moves the clock on and tells what has happened since the last call. */
  advanceTo: (timeMs: number) => WorldChange[];
  /** Undefined for an id that is not in the cast. */
  actor: (id: number) => ActorState | undefined;
  /** At most the last six hours, in order of time. */
  trail: (id: number, fromMs: number, toMs: number) => Fix[];
  /** Days past as well, one fix for each `intervalSeconds`; at most a week at a time. */
  historyRoute: (id: number, fromMs: number, toMs: number, intervalSeconds?: number) => Fix[];
  /** From now on the actor only moves when it is placed, and its trail holds only these places. */
  place: (id: number, latitude: number, longitude: number, timeMs: number) => void;
  /** From now on the dog barks, or is silent with null, until told otherwise. */
  setBarking: (id: number, bpm: number | null) => void;
  /** Stops the clock: nothing happens any more but by `place` and `setBarking`. */
  freeze: () => void;
}

const DAY_MS = 24 * HOUR_MS;
const LONGEST_HISTORY_MS = 7 * DAY_MS;
/** On days past the trackers were on for one morning's hunt, in UTC. Every third day all rested. */
const [HUNT_BEGINS, HUNT_ENDS] = [6 * HOUR_MS, 10 * HOUR_MS];

export const wasHunt = (timeMs: number, today: number) => {
  const daysAgo = Math.floor(today / DAY_MS) - Math.floor(timeMs / DAY_MS);
  return timeMs % DAY_MS >= HUNT_BEGINS && timeMs % DAY_MS < HUNT_ENDS && daysAgo % 3 < 2;
};

function storyOf(member: CastMember, cast: CastMember[], seed: number): Story {
  if (member.kind === 'vehicle') return driveStory(member.id, seed, roadNearby());
  if (member.kind === 'hunter') return hunterStory(hunterWhereabouts(member, seed));
  const handler = cast.find(({ id }) => id === member.handler);
  const whereabouts = handler ? hunterWhereabouts(handler, seed) : phoneWhereabouts;
  return dogStory(member.id, seed, whereabouts);
}

export function createWorld({ seed, cast, start = Date.now() }: WorldOptions): World {
  const isOut = (hour: number) => hour + HOUR_MS > start - TRAIL_MS || wasHunt(hour, start);
  const actors = new Map(
    cast.map(member => [member.id, createActor(member, storyOf(member, cast, seed), isOut, start)]),
  );
  let now = start;
  let frozen = false;

  const known = (id: number) => {
    const actor = actors.get(id);
    if (!actor) throw new Error(`Nobody in the cast has the id ${id}`);
    return actor;
  };

  return {
    advanceTo(timeMs) {
      if (!frozen) now = Math.max(now, timeMs);
      return [...actors.values()].flatMap(actor => actor.news(now));
    },
    actor: id => actors.get(id)?.stateAt(now),
    trail: (id, fromMs, toMs) =>
      actors.get(id)?.fixes(Math.max(fromMs, now - TRAIL_MS), toMs, now) ?? [],
    historyRoute(id, fromMs, toMs, intervalSeconds = 60) {
      let next = 0;
      const from = Math.max(fromMs, Math.min(toMs, now) - LONGEST_HISTORY_MS);
      return (actors.get(id)?.fixes(from, toMs, now) ?? []).filter(({ time }) => {
        if (time < next) return false;
        next = time + intervalSeconds * 1000;
        return true;
      });
    },
    place: (id, latitude, longitude, timeMs) => known(id).place(latitude, longitude, timeMs, now),
    setBarking: (id, bpm) => known(id).setBarking(bpm),
    freeze() {
      frozen = true;
    },
  };
}
