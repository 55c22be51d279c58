/*
 * Adapts what the browser shows around the page. `keepAwake` only notes the wish in `wanted`;
 * `syncLock` brings the wake lock in line with it, also whenever the page's visibility changes.
 */
import type { Screen } from './screen.types';

let wanted = false;
let lock: WakeLockSentinel | null = null;

/** Browsers drop the lock whenever the page is hidden, so it is asked for again on return. */
const syncLock = async () => {
  if (wanted && !lock && document.visibilityState === 'visible') {
    // A refusal, or a browser without wake locks, leaves `lock` null, so the next return to the
    // page tries again.
    const taken = await navigator.wakeLock?.request('screen').catch(() => null);
    lock = taken ?? null;
    lock?.addEventListener('release', () => {
      lock = null;
    });
  }
  if (!wanted) await lock?.release();
};

if (typeof document !== 'undefined') document.addEventListener('visibilitychange', syncLock);

export const screen = {
  hideLaunchImage: () => document.getElementById('launch')?.remove(),
  clearBadge: () => {
    navigator.clearAppBadge?.().catch(() => undefined);
  },
  keepAwake: on => {
    wanted = on;
    syncLock();
  },
  colourNavigationBar: colour =>
    document.querySelector('meta[name="theme-color"]')?.setAttribute('content', colour),
} satisfies Screen;
