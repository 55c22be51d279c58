import type { UserRecord } from './records';

type Options = {
  user: UserRecord;
  /** Offers the page on which the phone stops saving battery at the app's cost. */
  asksAboutBattery: boolean;
  /** Tracking goes on while the app is closed. */
  inBackground: boolean;
};

type Start = (options: Options) => void;

let start: Start | undefined;

/** Signing in starts the tracking of the own position; tracking in turn needs the account. */
export const connectLocationService = (to: Start) => {
  start = to;
};

export const startLocationService: Start = options => start?.(options);
