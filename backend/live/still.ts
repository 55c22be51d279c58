import { type CastMember, createWorld } from '../world';

/** A good moment of the demo hunt. */
const MOMENT = Date.UTC(2026, 9, 3, 13, 20);
const TRAIL_MS = 600_000;

/** The demo hunt, stopped at one moment: nobody moves until a test moves him. */
export const createStillWorld = (cast: CastMember[]) => {
  const world = createWorld({ seed: 7, cast, start: MOMENT });
  world.freeze();
  const shift = Date.now() - MOMENT;
  for (const { id } of cast) {
    const trail = world.trail(id, MOMENT - TRAIL_MS, MOMENT).filter((_, index) => index % 12 === 0);
    for (const { latitude, longitude, time } of trail)
      world.place(id, latitude, longitude, time + shift);
    const { latitude, longitude } = trail[trail.length - 1];
    // Placed twice at the same spot, everybody has a speed of 0.
    world.place(id, latitude, longitude, MOMENT + shift);
  }
  // Takes the changes made up to here, so that only later ones are reported.
  world.advanceTo(MOMENT);
  return world;
};
