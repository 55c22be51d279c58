/** What the phone's owner walked from one instant to another; without a value nothing was recorded. */
type HealthReading = { value?: number };

type Read = (from: Date, to: Date) => Promise<HealthReading>;

/** Where a phone keeps the steps and the distance that its owner walked. */
export type HealthStore = {
  isAvailable: () => Promise<boolean>;
  /** Whether the app may read. An iPhone doesn't tell, so there the answer is always false. */
  isAuthorized: () => Promise<boolean>;
  /** Asks the user; false when he refuses, as far as the phone says so. */
  authorize: () => Promise<boolean>;
  steps: Read;
  /** In metres. */
  distance: Read;
};
