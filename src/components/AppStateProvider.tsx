/*
 * Listens once to the phone's app state and shares it through a context, so that components below
 * the provider render again when it changes.
 */
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { AppState } from 'react-native';

/**
 * Outside the provider the state is `undefined`, which equals none of the phone's states.
 */
export const AppStateContext = createContext<typeof AppState.currentState>(undefined);

/** "active", "background" or "inactive", as the phone reports it. */
export const useAppState = () => useContext(AppStateContext);

export const AppStateProvider = ({ children }: PropsWithChildren) => {
  const [state, setState] = useState(AppState.currentState);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState);
    return () => subscription.remove();
  }, []);
  return <AppStateContext.Provider value={state}>{children}</AppStateContext.Provider>;
};
