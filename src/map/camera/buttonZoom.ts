import { useSyncExternalStore } from 'react';

/** Milliseconds after the last press on a zoom button in which the map still changes. */
const SETTLING = 600;

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

const tell = () => {
  for (const listener of listeners) listener();
};

const end = () => {
  timer = undefined;
  tell();
};

/** To call at each press on a zoom button. */
export const startButtonZoom = () => {
  clearTimeout(timer);
  timer = setTimeout(end, SETTLING);
  tell();
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

/** Whether a zoom button is at work: what would have to be drawn for each step waits meanwhile. */
export const useButtonZoom = () => useSyncExternalStore(subscribe, () => timer !== undefined);
