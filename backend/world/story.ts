import type { Spot } from './spot';

/** Where an actor really was; the fix that its tracker makes of it is a little off. */
export interface Sample extends Spot {
  time: number;
  /** Metres a second. */
  speed: number;
  /** Barks a minute, 0 while silent. */
  bpm: number;
}

/**
 * What an actor does in the hour that begins at `start`. Each hour is told by itself, so any time
 * of any day can be looked up without living through the time before.
 */
export type Story = (start: number) => Sample[];

/** Where somebody is at a time in milliseconds. */
export type Whereabouts = (timeMs: number) => Spot;

export const HOUR_MS = 3_600_000;
export const SAMPLE_MS = 5000;
