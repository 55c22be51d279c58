/** Where a phone keeps the steps and the distance that its owner walked. */
type HealthStore = {
  /** Only Apple's store can be missing; why it is stands in the failure. */
  isAvailable: () => Promise<boolean>;
  isAuthorized: () => Promise<boolean>;
  /** Asks the user; false when he refuses. */
  authorize: () => Promise<boolean>;
};

/** No store is built into the app yet, so each phone says what one without a store would say. */
export const health: HealthStore = {
  isAvailable: async () => false,
  isAuthorized: async () => false,
  authorize: async () => {
    throw new Error('not available');
  },
};
