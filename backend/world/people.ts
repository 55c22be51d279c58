/*
 * Gives each hunter a dry stand and tells where he is at any time, either fixed there or strolling
 * around it on a shrunken copy of the phone's walk. `hunterStory` then samples such whereabouts
 * for one hour. All of it follows from seed, id and time, so no state is kept.
 */
import { PHONE_WALK_RADIUS, phonePositionAt } from '../../src/platform/phoneWalk';
import type { CastMember } from './cast';
import { chance } from './random';
import { isDryAround } from './shore';
import { ahead, distance, type Spot, toSpot } from './spot';
import { HOUR_MS, type Sample, type Story, type Whereabouts } from './story';

const GOLDEN_ANGLE = 2.4;
const STROLL = 0.5;
const REPORT_MS = 10_000;

export const phoneWhereabouts: Whereabouts = timeMs => {
  const { latitude, longitude } = phonePositionAt(timeMs);
  return toSpot(latitude, longitude);
};

/** The hunters stand in a ring around the ground that the dogs search, well apart. */
function standOf({ id, walks }: CastMember, seed: number): Spot {
  // A stroll needs dry ground for its whole radius and 40 metres more.
  const room = walks ? PHONE_WALK_RADIUS * STROLL + 40 : 20;
  for (let attempt = 0; attempt < 200; attempt++) {
    const metres = 550 + 500 * chance(seed, id, attempt);
    // Each failed attempt turns 0.3 radians further and draws a new distance from 550 to 1050
    // metres.
    const stand = ahead({ x: 0, y: 0 }, id * GOLDEN_ANGLE + attempt * 0.3, metres);
    if (isDryAround(stand, room)) return stand;
  }
  return { x: 0, y: 0 };
}

export function hunterWhereabouts(member: CastMember, seed: number): Whereabouts {
  const stand = standOf(member, seed);
  if (!member.walks) return () => stand;
  // A shift of up to a day keeps the strollers from walking in step.
  const shift = chance(seed, member.id) * 24 * HOUR_MS;
  return timeMs => {
    const step = phoneWhereabouts(timeMs + shift);
    return { x: stand.x + STROLL * step.x, y: stand.y + STROLL * step.y };
  };
}

export function hunterStory(whereabouts: Whereabouts): Story {
  return start => {
    const samples: Sample[] = [];
    for (let time = start; time < start + HOUR_MS; time += REPORT_MS) {
      const here = whereabouts(time);
      // The distance covered in the next second is the speed in metres a second.
      samples.push({ ...here, time, speed: distance(here, whereabouts(time + 1000)), bpm: 0 });
    }
    return samples;
  };
}
