/** How long a marker glides to its next place: the faster (km/h) it moves, the shorter. */
export const interpolateAnimationTime = (speed: number) =>
  speed > 10 ? Math.max(500, 1000 - (speed - 10) * 50) : 1000;
