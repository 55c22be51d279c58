import { useEffect } from 'react';
import { useFn } from '../resources/utils/hooks';
import { useAppSelector } from '../store/hooks';
import { useIsSeen } from './WhileSeen';

/**
 * Calls `load` whenever the screen comes to the front, alone or with the app, when the connection
 * is back and when `occasion` changes. In between it calls `load` every so many milliseconds while
 * there is a connection.
 */
export const useFresh = (load: () => unknown, every?: number, occasion?: unknown) => {
  const isSeen = useIsSeen();
  const isConnected = useAppSelector(state => state.settingsReducer.hasNetworkConnection);
  const latest = useFn(load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: an occasion is all that it is
  useEffect(() => {
    if (!isSeen) return;
    latest();
    if (!every || !isConnected) return;
    const timer = setInterval(latest, every);
    return () => clearInterval(timer);
  }, [isSeen, latest, every, isConnected, occasion]);
};
