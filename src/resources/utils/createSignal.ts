import { useSyncExternalStore } from 'react';

/** A value beside the store, for what changes too fast or means too little to go through it. */
export const createSignal = <Value>(value: Value) => {
  let current = value;
  const listeners = new Set<() => void>();
  const get = () => current;
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  };
  return {
    get,
    set: (next: Value) => {
      if (Object.is(next, current)) return;
      current = next;
      for (const listener of listeners) listener();
    },
    /** Draws the calling component anew at each change. */
    useValue: () => useSyncExternalStore(subscribe, get),
  };
};
