/** Errors of the app's logic that nobody caught; never active in a development build. */
export type OnUncaughtError = (handler: (error: Error, fatal: boolean) => void) => void;
