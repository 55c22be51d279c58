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

/** No other screen covers this one, and the phone is not in the pocket, where a tracked one runs on. */
export const useIsSeen = () => {
  const isInFront = useAppState() !== 'background';
  return useIsFocused() && isInFront;
};

/** The same store, whose listeners can be kept from hearing of changes, and hear once afterwards. */
const hushable = (store: Store) => {
  const missed = new Set<() => void>();
  let isHushed = false;
  const subscribe: Store['subscribe'] = listener => {
    const forget = store.subscribe(() => {
      if (isHushed) missed.add(listener);
      else listener();
    });
    return () => {
      missed.delete(listener);
      forget();
    };
  };
  const hush = (wish: boolean) => {
    isHushed = wish;
    if (wish) return;
    const due = [...missed];
    missed.clear();
    for (const listener of due) listener();
  };
  return { store: { ...store, subscribe }, hush };
};

const SeenContext = createContext(true);

/** For what is drawn anew as time passes: false while nobody looks at the `WhileSeen` round it. */
export const useWhileSeen = () => useContext(SeenContext);

/** While nobody looks at it, what the store holds draws nothing anew below. */
export const WhileSeen = ({ children }: PropsWithChildren) => {
  const isSeen = useIsSeen();
  const original = useStore();
  const [{ store, hush }] = useState(() => hushable(original));
  useLayoutEffect(() => hush(!isSeen), [hush, isSeen]);
  return (
    <SeenContext.Provider value={isSeen}>
      <Provider store={store}>{children}</Provider>
    </SeenContext.Provider>
  );
};
