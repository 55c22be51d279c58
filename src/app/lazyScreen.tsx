import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { colors } from '../resources/colors';
import { INTERVALS } from '../resources/intervals';

type Load = () => Promise<ComponentType>;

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

/**
 * A screen whose code is loaded when it is first opened. React's own way to wait for it would show
 * nothing for 300 ms, however soon the code is there.
 */
export const lazyScreen = (load: () => Promise<{ default: ComponentType }>): ComponentType => {
  let loaded: ComponentType | undefined;
  const keep = async () => {
    loaded = (await load()).default;
    return loaded;
  };
  loads.push(keep);
  return () => {
    const [Screen, setScreen] = useState(() => loaded);
    useEffect(() => {
      if (Screen) return;
      loadInTheEnd(keep).then(
        screen => setScreen(() => screen),
        failure =>
          setScreen(() => {
            throw failure;
          }),
      );
    }, [Screen]);
    return Screen ? <Screen /> : <Waiting />;
  };
};

/**
 * Loads the screens ahead, one after the other: opening one is quick then, and none is missing once
 * the signal is gone.
 */
export const loadScreensAhead = async () => {
  for (const load of loads) await load().catch(() => undefined);
};
