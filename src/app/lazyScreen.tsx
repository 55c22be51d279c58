import { type ComponentType, lazy, Suspense, useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { colors } from '../resources/colors';
import { INTERVALS } from '../resources/intervals';

type Load = () => Promise<{ default: ComponentType }>;

const loads: Load[] = [];

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** In a browser without a signal the code does not come; it is asked for again until it does. */
const loadInTheEnd = async (load: Load): ReturnType<Load> => {
  try {
    return await load();
  } catch (failure) {
    if ((failure as Error).name !== 'AsyncRequireError') throw failure;
    await wait(INTERVALS.short);
    return loadInTheEnd(load);
  }
};

/** As a rule the code is there at once, and a loader would only flicker. */
const Waiting = () => {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), INTERVALS.short);
    return () => clearTimeout(timer);
  }, []);
  return isLong ? (
    <ActivityIndicator size="large" color={colors.yelow} style={{ flex: 1 }} />
  ) : null;
};

/** A screen whose code is loaded when it is first opened. */
export const lazyScreen = (load: Load): ComponentType => {
  let loaded: ComponentType | undefined;
  const keep = async () => {
    const module = await load();
    loaded = module.default;
    return module;
  };
  loads.push(keep);
  const Later = lazy(() => loadInTheEnd(keep));
  return () => {
    // React shows nothing sooner than 300 ms after it had to wait: it waits for no code that is there.
    const [Screen] = useState(() => loaded ?? Later);
    return (
      <Suspense fallback={<Waiting />}>
        <Screen />
      </Suspense>
    );
  };
};

/**
 * Loads the screens ahead, one after the other: opening one is quick then, and none is missing once
 * the signal is gone.
 */
export const loadScreensAhead = async () => {
  for (const load of loads) await load().catch(() => undefined);
};
