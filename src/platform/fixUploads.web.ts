import type { LocationFix, TrackingSettings } from './backgroundLocation.types';

type Target = TrackingSettings['upload'];

const TIMEOUT = 10_000;

const send = async (fix: LocationFix, { url, params }: Target) => {
  // The session goes along by itself: a page may not set the cookie header.
  const { ok } = await fetch(url, {
    method: 'POST',
    credentials: 'include',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ location: [fix], ...params }),
    signal: AbortSignal.timeout(TIMEOUT),
  });
  return ok;
};

/** Sends fixes one by one, oldest first. What fails waits for the next fix to try again. */
export const createUploads = () => {
  const waiting = new Map<LocationFix, Target>();
  let isSending = false;

  const sendAll = async () => {
    if (isSending) return;
    isSending = true;
    for (const [fix, to] of waiting) {
      if (!(await send(fix, to).catch(() => false))) break;
      waiting.delete(fix);
    }
    isSending = false;
  };

  return {
    add: (fix: LocationFix, to: Target) => {
      waiting.set(fix, to);
      sendAll();
    },
    clear: () => waiting.clear(),
  };
};
