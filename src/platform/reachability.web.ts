import type { Reachability } from './reachability.types';

const ASKED_EVERY = 5000;

/**
 * Milliseconds after which a lost request is ended, so that it holds no connection that a call
 * could use.
 */
const PATIENCE = 20000;

const ask = () =>
  fetch('/', { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) }).then(
    () => true,
    () => false,
  );

let asking: Promise<boolean> | undefined;

/** A browser calls itself online while any network is there; what counts is the app's own server. */
export const isReachable = (async () => {
  if (!navigator.onLine) return false;
  asking ??= ask().finally(() => {
    asking = undefined;
  });
  return asking;
}) satisfies Reachability['isReachable'];

export const onReachability = (listener => {
  let last: boolean | undefined;
  const look = async () => {
    const connected = await isReachable();
    if (connected !== last) listener(connected);
    last = connected;
  };
  look();
  const timer = setInterval(look, ASKED_EVERY);
  window.addEventListener('online', look);
  window.addEventListener('offline', look);
  return () => {
    clearInterval(timer);
    window.removeEventListener('online', look);
    window.removeEventListener('offline', look);
  };
}) satisfies Reachability['onReachability'];
