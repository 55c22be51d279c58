/** Knows whom a crash has hit, and notices those of the phone's own side. */
export type CrashService = {
  setUser: (id: string, email: string) => void;
  /** Such a crash ends the app at once, so it is told of at the next start. */
  onNativeCrash: (handler: (crash: string) => void) => void;
};
