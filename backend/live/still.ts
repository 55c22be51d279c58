import { type CastMember, createWorld } from '../world';

/** A good moment of the demo hunt. */
const MOMENT = Date.UTC(2026, 9, 3, 13, 20);
const TRAIL = 600_000;

/** One moment of the demo hunt. Nobody moves until a test moves him. */
export const createStillWorld = (cast: CastMember[]) => {
  const world = createWorld({ seed: 7, cast, start: MOMENT });
  world.freeze();
  const shift = Date.now() - MOMENT;
  for (const { id } of cast) {
    const trail = world.trail(id, MOMENT - TRAIL, MOMENT).filter((_, index) => index % 12 === 0);
    for (const { latitude, longitude, time } of trail)
      world.place(id, latitude, longitude, time + shift);
    const { latitude, longitude } = trail[trail.length - 1];
    // The same place twice: it stands still, with a speed of 0.
    world.place(id, latitude, longitude, MOMENT + shift);
  }
  // Discards what has happened so far: only later changes are reported.
  world.advanceTo(MOMENT);
  return world;
};
