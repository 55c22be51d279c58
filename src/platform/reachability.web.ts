import type { Reachability } from './reachability.types';

/** Milliseconds from one question to the next. */
const WAIT_MS = { connected: 30_000, lost: 5000 };

/**
 * Milliseconds after which a lost request is ended, so that it holds no connection that a call
 * could use.
 */
const PATIENCE_MS = 20000;

const ask = () =>
  fetch('/', { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(PATIENCE_MS) }).then(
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

const listeners = new Set<(connected: boolean) => void>();
let last: boolean | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Asks once for all listeners, and not while nobody sees the page. */
const look = async () => {
  clearTimeout(timer);
  if (!listeners.size || (document.hidden && last !== undefined)) return;
  const connected = await isReachable();
  clearTimeout(timer);
  timer = setTimeout(look, connected ? WAIT_MS.connected : WAIT_MS.lost);
  if (connected === last) return;
  last = connected;
  for (const listener of listeners) listener(connected);
};

window.addEventListener('online', look);
window.addEventListener('offline', look);
document.addEventListener('visibilitychange', look);

export const onReachability = (listener => {
  listeners.add(listener);
  if (last !== undefined) listener(last);
  if (listeners.size === 1) look();
  return () => {
    listeners.delete(listener);
  };
}) satisfies Reachability['onReachability'];
