import type { OnUncaughtError } from './crashHooks.types';

export const onUncaughtError = (handler => {
  if (__DEV__) return;
  window.addEventListener('error', event => {
    if (event.error instanceof Error) handler(event.error, true);
  });
}) satisfies OnUncaughtError;
