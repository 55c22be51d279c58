/** What the phone's owner walked from one instant to another; without a value nothing was recorded. */
type HealthReading = { value?: number };

type Read = (from: Date, to: Date) => Promise<HealthReading>;

/** Where a phone keeps the steps and the distance that its owner walked. */
export type HealthStore = {
  isAvailable: () => Promise<boolean>;
  /** An iPhone tells nobody, so there it is always false. */
  isAuthorized: () => Promise<boolean>;
  /** Asks the user; false when he refuses, as far as the phone says so. */
  authorize: () => Promise<boolean>;
  steps: Read;
  /** In metres. */
  distance: Read;
};
