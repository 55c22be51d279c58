import { type ComponentType, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors } from '../resources/colors';
import { INTERVALS } from '../resources/intervals';
import { wait } from '../resources/utils/wait';

type Load<Props> = () => Promise<ComponentType<Props>>;

/** The code to load ahead, in the order in which it will be wanted. */
const ahead: (() => Promise<unknown>)[] = [];

/** Milliseconds between two loads, in which the phone has time for its user. */
const BREATH_MS = 100;

/** In a browser without a signal the code does not come; it is asked for again until it does. */
const loadInTheEnd = async <Result,>(
  load: () => Promise<Result>,
  pause: number,
): Promise<Result> => {
  try {
    return await load();
  } catch (failure) {
    if ((failure as Error).name !== 'AsyncRequireError') throw failure;
    await wait(pause);
    return loadInTheEnd(load, pause);
  }
};

/** Shows a loader, but not at once: usually the code comes at once, and the loader would only flicker. */
const Waiting = () => {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), INTERVALS.short);
    return () => clearTimeout(timer);
  }, []);
  return isLong ? (
    <ActivityIndicator size="large" color={colors.yelow} style={styles.waiting} />
  ) : null;
};

/**
 * A screen, or a sheet over the map, whose code is loaded when it is first opened, or ahead of that.
 * React's own way to wait for it would show nothing for 300 ms, however soon the code is there.
 */
export const lazyScreen = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  isWanted: 'soon' | 'later' = 'later',
): ComponentType<Props> => {
  let loaded: ComponentType<Props> | undefined;
  const keep: Load<Props> = async () => {
    loaded = (await load()).default;
    return loaded;
  };
  if (isWanted === 'soon') ahead.unshift(keep);
  else ahead.push(keep);
  return (props: Props) => {
    const [Screen, setScreen] = useState(() => loaded);
    useEffect(() => {
      if (Screen) return;
      loadInTheEnd(keep, INTERVALS.short).then(
        screen => setScreen(() => screen),
        failure =>
          setScreen(() => {
            throw failure;
          }),
      );
    }, [Screen]);
    return Screen ? <Screen {...props} /> : <Waiting />;
  };
};

/**
 * Loads the code of all that can be opened, one after the other: it opens at once then, and nothing
 * is missing once the signal is gone.
 */
export const loadScreensAhead = async () => {
  for (let load = ahead.shift(); load; load = ahead.shift()) {
    await loadInTheEnd(load, INTERVALS.medium).catch(() => undefined);
    await wait(BREATH_MS);
  }
};

const styles = StyleSheet.create({
  // Presses go through the loader to what it lies on.
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
