import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useFn } from '../resources/utils/hooks';
import { useAppSelector } from '../store/hooks';

/**
 * Loads whenever the screen comes to the front, when the connection is back and at each new `occasion`.
 * In between it loads every so many milliseconds while there is a connection.
 */
export const useFresh = (load: () => unknown, every?: number, occasion?: unknown) => {
  const isConnected = useAppSelector(state => state.settingsReducer.hasNetworkConnection);
  const latest = useFn(load);
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: an occasion is all that it is
    useCallback(() => {
      latest();
      if (!every || !isConnected) return;
      const timer = setInterval(latest, every);
      return () => clearInterval(timer);
    }, [latest, every, isConnected, occasion]),
  );
};
