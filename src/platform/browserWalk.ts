import { phonePositionAt } from './phoneWalk';

const FIRST_USER = 1001;
const APART_MS = 3_150_000;

/**
 * Where the browser app is in place of a phone. The demo user walks where the demo dogs look for
 * him; everyone else walks the same round at another time, so that two of them can meet.
 */
export const browserWalk = (userId: number, timeMs: number) =>
  phonePositionAt(timeMs + (userId - FIRST_USER) * APART_MS);
