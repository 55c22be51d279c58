/** Where a phone keeps the steps and the distance that its owner walked. */
export type HealthStore = {
  /** Only Apple's store can be missing; why it is stands in the failure. */
  isAvailable: () => Promise<boolean>;
  isAuthorized: () => Promise<boolean>;
  /** Asks the user; false when he refuses. */
  authorize: () => Promise<boolean>;
};

/** None is built into the app yet; a browser has none. */
export const health = null as HealthStore | null;
