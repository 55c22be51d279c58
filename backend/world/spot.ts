/*
 * Converts between degrees and a flat plane in metres around `PHONE_WALK_CENTRE`, and does the
 * geometry on that plane. Angles count from north, so sine belongs to x and cosine to y
 * throughout.
 */
import { PHONE_WALK_CENTRE } from '../../src/platform/phoneWalk';

/** Metres east and north of the middle of the hunt. */
export interface Spot {
  x: number;
  y: number;
}

const METRES_PER_DEGREE = 111320;
/**
 * A degree of longitude shrinks with latitude. One factor for the whole plane lets `toSpot` and
 * `toPlace` undo each other.
 */
const NARROWING = Math.cos((PHONE_WALK_CENTRE.latitude * Math.PI) / 180);

export const toSpot = (latitude: number, longitude: number): Spot => ({
  x: (longitude - PHONE_WALK_CENTRE.longitude) * METRES_PER_DEGREE * NARROWING,
  y: (latitude - PHONE_WALK_CENTRE.latitude) * METRES_PER_DEGREE,
});

export const toPlace = ({ x, y }: Spot) => ({
  latitude: PHONE_WALK_CENTRE.latitude + y / METRES_PER_DEGREE,
  longitude: PHONE_WALK_CENTRE.longitude + x / (METRES_PER_DEGREE * NARROWING),
});

export const distance = (from: Spot, to: Spot) => Math.hypot(to.x - from.x, to.y - from.y);

/** Radians from north, clockwise. */
export const bearing = (from: Spot, to: Spot) => Math.atan2(to.x - from.x, to.y - from.y);

/**
 * East is a quarter turn: 10 metres at π/2 add 10 to x and nothing to y.
 */
export const ahead = (from: Spot, direction: number, metres: number): Spot => ({
  x: from.x + Math.sin(direction) * metres,
  y: from.y + Math.cos(direction) * metres,
});

/** Any angle as -180 to 180 degrees, in radians. */
export const turn = (angle: number) => angle - 2 * Math.PI * Math.round(angle / (2 * Math.PI));
