import type { HealthStore } from './health.types';
import { walkedBetween } from './phoneWalk';

/** Metres. */
const STRIDE = 0.7;

const distance = (from: Date, to: Date) =>
  walkedBetween(from.getTime(), Math.min(to.getTime(), Date.now()));

/**
 * Browsers count no steps. The demo's user is on a walk that the app knows, so its steps are
 * counted.
 */
export const health: HealthStore = {
  isAvailable: async () => true,
  isAuthorized: async () => true,
  authorize: async () => true,
  steps: async (from, to) => ({ value: Math.round(distance(from, to) / STRIDE) }),
  distance: async (from, to) => ({ value: distance(from, to) }),
};
