import { type EffectCallback, useCallback, useEffect, useRef, useState } from 'react';

export const useBoolState = (initial: boolean) => {
  const [value, setValue] = useState(initial);
  const setTrue = useCallback(() => setValue(true), []);
  const setFalse = useCallback(() => setValue(false), []);
  return [value, setTrue, setFalse] as const;
};

export const useChgState = useState;

export const useConstant = <T>(make: () => T): T => useState(make)[0];

/** One function for the component's life that always calls the latest callback. */
export const useFn = <Arguments extends unknown[], Result>(
  callback: (...values: Arguments) => Result,
) => {
  const latest = useRef(callback);
  latest.current = callback;
  return useCallback((...values: Arguments) => latest.current(...values), []);
};

/** What `value` was before it became undefined. */
export const useLastKnown = <Value>(value: Value | undefined) => {
  const last = useRef(value);
  last.current = value ?? last.current;
  return last.current;
};

/** Runs with the first value and with each new one and, like an effect, may give back how to end it. */
export const useOnChange = <Value>(
  value: Value,
  run: (value: Value) => ReturnType<EffectCallback>,
) => {
  const latest = useFn(run);
  useEffect(() => latest(value), [value, latest]);
};

/**
 * Gives whether a work is under way, and a function to pass the work's promise through. The work no
 * longer counts as under way once its promise has settled, be it by an error.
 */
export const useBusy = () => {
  const [isBusy, setBusy] = useState(false);
  const whileBusy = useCallback(<Result>(work: Promise<Result>) => {
    setBusy(true);
    return work.finally(() => setBusy(false));
  }, []);
  return [isBusy, whileBusy] as const;
};

/** Gives a function to ask after a wait: is the component still on the screen? */
export const useMounted = () => {
  const mounted = useRef(false);
  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);
  return useCallback(() => mounted.current, []);
};
