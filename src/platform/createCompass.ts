import type { Compass, CompassSensor } from './compass.types';

/** Degrees: smaller turns are a trembling hand. */
const STEP = 3;

/** Milliseconds in which a compass says something. */
const PATIENCE_MS = 2000;

const between = (one: number, other: number) => {
  const turn = Math.abs(one - other) % 360;
  return Math.min(turn, 360 - turn);
};

/** A phone lets one listener have its compass, so all listeners of the app share that one. */
export const createCompass = (start: CompassSensor): Compass => {
  const listeners = new Set<(heading: number) => void>();
  let last: number | undefined;
  let stop: (() => void) | undefined;

  const take = (heading: number) => {
    if (last !== undefined && between(last, heading) < STEP) return;
    last = heading;
    for (const listener of listeners) listener(heading);
  };

  const watch: Compass['watch'] = listener => {
    listeners.add(listener);
    if (last !== undefined) listener(last);
    stop ??= start(take);
    return () => {
      listeners.delete(listener);
      if (listeners.size > 0) return;
      stop?.();
      stop = last = undefined;
    };
  };

  return {
    watch,
    isPresent: async () => {
      let unwatch: (() => void) | undefined;
      const answer = await new Promise<boolean>(resolve => {
        unwatch = watch(() => resolve(true));
        setTimeout(resolve, PATIENCE_MS, false);
      });
      unwatch?.();
      return answer;
    },
  };
};
