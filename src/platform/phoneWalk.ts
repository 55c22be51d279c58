/**
 * The demo user's phone: a hunter who follows the dogs at walking pace and halts to listen.
 * It needs nothing but the clock, so the browser app can play the very same walk by itself.
 */

export interface PhonePosition {
  latitude: number;
  longitude: number;
  /** Metres a second. */
  speed: number;
  /** Degrees from north, clockwise. */
  heading: number;
}

export const PHONE_WALK_CENTRE = { latitude: 61.3, longitude: 14.6 };

/** The walk never leaves this circle. */
export const PHONE_WALK_RADIUS = 250;

const HALT_EVERY_SECONDS = 420;
const METRES_PER_DEGREE = 111320;
const MINUTE_MS = 60_000;

/** Circles that turn on one another; their times never meet, so no round is like the last. */
const TURNS = [
  { metres: 110, seconds: 2100 },
  { metres: 90, seconds: 3700 },
  { metres: 40, seconds: -1570 },
  { metres: 8, seconds: 270 },
];

/** Metres east and north of the centre. */
function stepAt(seconds: number) {
  const halts = (2 * Math.PI * seconds) / HALT_EVERY_SECONDS;
  const walked = seconds - (HALT_EVERY_SECONDS / (2 * Math.PI)) * Math.sin(halts);
  const step = { east: 0, north: 0 };
  for (const turn of TURNS) {
    const angle = (2 * Math.PI * walked) / turn.seconds;
    step.east += turn.metres * Math.cos(angle);
    step.north += turn.metres * Math.sin(angle);
  }
  return step;
}

export function phonePositionAt(timeMs: number): PhonePosition {
  const here = stepAt(timeMs / 1000);
  const next = stepAt(timeMs / 1000 + 1);
  const east = next.east - here.east;
  const north = next.north - here.north;
  const narrowing = Math.cos((PHONE_WALK_CENTRE.latitude * Math.PI) / 180);
  return {
    latitude: PHONE_WALK_CENTRE.latitude + here.north / METRES_PER_DEGREE,
    longitude: PHONE_WALK_CENTRE.longitude + here.east / (METRES_PER_DEGREE * narrowing),
    speed: Math.hypot(east, north),
    heading: ((Math.atan2(east, north) * 180) / Math.PI + 360) % 360,
  };
}

/** Metres from one time to another. */
export const walkedBetween = (fromMs: number, toMs: number) => {
  let metres = 0;
  for (let time = fromMs; time < toMs; time += MINUTE_MS)
    metres += phonePositionAt(time).speed * (Math.min(MINUTE_MS, toMs - time) / 1000);
  return metres;
};

const FIRST_USER = 1001;
const APART_MS = 3_150_000;

/**
 * Where the browser app is in place of a phone. The demo user walks where the demo dogs look for
 * him; everyone else walks the same round at another time, so that two of them can meet.
 */
export const browserWalk = (userId: number, timeMs: number) =>
  phonePositionAt(timeMs + (userId - FIRST_USER) * APART_MS);
