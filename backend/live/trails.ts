import type { Fix } from '../world';

/**
 * A cleared trail, which grows anew. At `expirationTime`, `duration` seconds after it was cleared,
 * it has its full length again.
 */
export type Reset = { duration: number; expirationTime: string };

const point = ({ id, latitude, longitude }: Fix) => ({ id, latitude, longitude });

/** When a trail of so many seconds begins; undefined when no trail is wanted. */
export const trailStart = (now: number, seconds: number, reset?: Reset) => {
  if (!(seconds > 0)) return;
  const cleared = reset ? Date.parse(reset.expirationTime) - reset.duration * 1000 : 0;
  return Math.max(now - seconds * 1000, cleared || 0);
};

export const toPoints = (fixes: Fix[]) => fixes.map(point);

/** The stretches of a trail in which the dog barked. */
export const barkingStretches = (fixes: Fix[]) => {
  const stretches: Fix[][] = [];
  fixes.forEach((fix, index) => {
    if (fix.bpm === 0) return;
    if (fixes[index - 1]?.bpm) stretches.at(-1)?.push(fix);
    else stretches.push([fix]);
  });
  return stretches;
};
