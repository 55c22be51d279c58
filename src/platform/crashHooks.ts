import type { OnUncaughtError } from './crashHooks.types';

export const onUncaughtError = (handler => {
  if (__DEV__) return;
  ErrorUtils.setGlobalHandler((error, fatal) => handler(error, fatal === true));
}) satisfies OnUncaughtError;
