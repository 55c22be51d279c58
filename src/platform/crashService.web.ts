import type { CrashService } from './crashService.types';

/** A page has no native side, and its own errors reach the backend's log. */
export const crashService: CrashService = {
  start: () => undefined,
  setUser: () => undefined,
  onNativeCrash: () => undefined,
};
