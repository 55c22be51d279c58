/** Leads the user to where he can rate the app; false when there was no way. */
export type RateInStore = () => Promise<boolean>;
