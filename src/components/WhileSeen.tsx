import { useIsFocused } from '@react-navigation/native';
import type { Store } from '@reduxjs/toolkit';
import {
  createContext,
  type PropsWithChildren,
  useContext,
  useLayoutEffect,
  useState,
} from 'react';
import { Provider, useStore } from 'react-redux';
import { useAppState } from './AppStateProvider';

/**
 * True while no other screen covers this one and the phone is in use. In a pocket a tracked phone
 * keeps the app running.
 */
export const useIsSeen = () => {
  const isInFront = useAppState() !== 'background';
  return useIsFocused() && isInFront;
};

/**
 * A store like the given one, whose listeners can be kept from hearing of changes. Afterwards they
 * hear once.
 */
const pausable = (store: Store) => {
  const missed = new Set<() => void>();
  let isPaused = false;
  const subscribe: Store['subscribe'] = listener => {
    const forget = store.subscribe(() => {
      if (isPaused) missed.add(listener);
      else listener();
    });
    return () => {
      missed.delete(listener);
      forget();
    };
  };
  const setPaused = (wish: boolean) => {
    isPaused = wish;
    if (wish) return;
    const due = [...missed];
    missed.clear();
    for (const listener of due) listener();
  };
  return { store: { ...store, subscribe }, setPaused };
};

const SeenContext = createContext(true);

/**
 * False while nobody looks at the surrounding `WhileSeen`, for content that is drawn anew as time
 * passes.
 */
export const useWhileSeen = () => useContext(SeenContext);

/** Keeps changes of the store from drawing its content anew while nobody looks at it. */
export const WhileSeen = ({ children }: PropsWithChildren) => {
  const isSeen = useIsSeen();
  const original = useStore();
  const [{ store, setPaused }] = useState(() => pausable(original));
  useLayoutEffect(() => setPaused(!isSeen), [setPaused, isSeen]);
  return (
    <SeenContext.Provider value={isSeen}>
      <Provider store={store}>{children}</Provider>
    </SeenContext.Provider>
  );
};
