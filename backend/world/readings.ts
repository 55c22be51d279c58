import type { CastMember } from './cast';
import { chance, drift } from './random';

const MINUTE_MS = 60_000;
const CHARGE_LASTS_MS = 14 * 60 * MINUTE_MS;
const SILENCE_EVERY_MS = 25 * MINUTE_MS;

/**
 * The battery level in the unit that the device reports: volts, percent, or a fraction for a
 * hunter's phone.
 */
export function batteryAt(member: CastMember, timeMs: number, moving: boolean): number {
  if (member.kind === 'vehicle') return moving ? 14.1 : 12.46;
  const used =
    ((timeMs + chance(member.id, 0) * CHARGE_LASTS_MS) % CHARGE_LASTS_MS) / CHARGE_LASTS_MS;
  if (member.kind === 'hunter') return Math.round(100 - 65 * used) / 100;
  if (member.model === 'Korvalun Dovra') return Math.round(415 - 45 * used) / 100;
  return Math.round(99 - 72 * used);
}

export function gsmAt(member: CastMember, timeMs: number): number {
  return Math.round(17 + 11 * drift(timeMs / (4 * MINUTE_MS), member.id, 1));
}

/** When the backend last heard of a tracker; its later fixes come once it is back in reach. */
export function lastHeard(member: CastMember, timeMs: number): number {
  if (!member.losesSignal) return timeMs;
  const round = Math.floor(timeMs / SILENCE_EVERY_MS);
  const from = round * SILENCE_EVERY_MS + (6 + 8 * chance(member.id, round)) * MINUTE_MS;
  const to = from + (3 + 5 * chance(member.id, round, 1)) * MINUTE_MS;
  return timeMs >= from && timeMs < to ? from : timeMs;
}
