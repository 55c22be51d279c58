/** Knows whom a crash has hit, and notices those of the phone's own side. */
export type CrashService = {
  /** `redact` takes the secrets out of all that leaves the phone. */
  start: (redact: (text: string) => string) => void;
  setUser: (id: string, email: string) => void;
  /** Such a crash ends the app at once, so it is told of at the next start. */
  onNativeCrash: (handler: (crash: string) => void) => void;
};
