import type { LocationFix, TrackingSettings } from './backgroundLocation.types';

type Target = TrackingSettings['upload'];

const TIMEOUT_MS = 10_000;
const LOST_SESSION = 401;
/**
 * Statuses of refusals that may pass by themselves. A fix that is refused with another status will
 * never be accepted.
 */
const passing = [LOST_SESSION, 403, 408, 429];

const isForGood = (status: number) => status >= 400 && status < 500 && !passing.includes(status);

/** The backend also refuses in a text with status 200, which may name the real one. */
const statusOf = async (reply: Response) => {
  const text = await reply.text();
  if (!reply.ok || /^"?OK"?$/.test(text)) return reply.status;
  return Number(/^HTTP (\d+)/.exec(text)?.[1] ?? LOST_SESSION);
};

const send = async (fix: LocationFix, { url, params }: Target) => {
  // The session goes along by itself: a page may not set the cookie header.
  const reply = await fetch(url, {
    method: 'POST',
    credentials: 'include',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ location: [fix], ...params }),
    signal: AbortSignal.timeout(TIMEOUT_MS),
  });
  return statusOf(reply);
};

/**
 * Sends fixes one by one, oldest first. What fails waits for the next fix or sign-in to try again,
 * but a fix that can't be accepted holds up no other.
 */
export const createUploads = (onRefused: (status: number) => void) => {
  const waiting = new Map<LocationFix, Target>();
  let isSending = false;

  const sendAll = async () => {
    if (isSending) return;
    isSending = true;
    for (const [fix, to] of waiting) {
      const status = await send(fix, to).catch(() => undefined);
      if (!status || (status >= 300 && !isForGood(status))) break;
      waiting.delete(fix);
      if (isForGood(status)) onRefused(status);
    }
    isSending = false;
  };

  return {
    add: (fix: LocationFix, to: Target) => {
      waiting.set(fix, to);
      sendAll();
    },
    sendAll,
    clear: () => waiting.clear(),
  };
};
