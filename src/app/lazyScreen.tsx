import { type ComponentType, lazy, Suspense } from 'react';

type Load = () => Promise<{ default: ComponentType }>;

const loads: Load[] = [];

/** A screen whose code is loaded when it is first opened. */
export const lazyScreen = (load: Load): ComponentType => {
  loads.push(load);
  const Screen = lazy(load);
  return () => (
    <Suspense fallback={null}>
      <Screen />
    </Suspense>
  );
};

/**
 * Loads the screens ahead, one after the other: opening one is quick then, and none is missing once
 * the signal is gone.
 */
export const loadScreensAhead = async () => {
  for (const load of loads) await load().catch(() => undefined);
};
