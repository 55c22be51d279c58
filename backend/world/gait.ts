import { isDry } from './shore';
import { ahead, bearing, distance, type Spot, turn } from './spot';

export interface Walker extends Spot {
  /** Metres a second. */
  speed: number;
  /** Radians from north, clockwise. */
  direction: number;
}

const SHARPEST_TURN = 0.35;
/**
 * Metres ahead at which a dog looks for water. The short ones keep it from sticking at a corner of
 * the shore.
 */
const FEELERS = [2, 8, 25];

/** One second of a run: it bends towards `course` and slows down in the bend. */
export function stride(dog: Walker, course: number, pace: number) {
  const bend = 0.3 * turn(dryCourse(dog, course) - dog.direction);
  const bent = Math.max(-SHARPEST_TURN, Math.min(SHARPEST_TURN, bend));
  dog.direction += bent;
  dog.speed += 0.3 * (pace * (1 - (0.5 * Math.abs(bent)) / SHARPEST_TURN) - dog.speed);
  move(dog, dog.direction);
}

/** One second of keeping softly to a spot close by, as a dog does that stands or lies down. */
export function settle(dog: Walker, spot: Spot) {
  const course = bearing(dog, spot);
  dog.speed = Math.min(2.5, 0.17 * distance(dog, spot));
  if (dog.speed > 0.3) dog.direction = course;
  move(dog, course);
}

/** One second straight on; nobody enters a lake. */
export function move(walker: Walker, course: number) {
  const next = ahead(walker, course, walker.speed);
  if (isDry(next)) Object.assign(walker, next);
}

function dryCourse(from: Spot, course: number): number {
  for (let attempt = 0; attempt < 15; attempt++) {
    const aside = course + Math.ceil(attempt / 2) * (attempt % 2 === 0 ? 0.4 : -0.4);
    if (FEELERS.every(metres => isDry(ahead(from, aside, metres)))) return aside;
  }
  return course;
}
