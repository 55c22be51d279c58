/*
 * Keeps the list's spinner turning from the pull until the promise from `load` resolves.
 */
import { useState } from 'react';
import { RefreshControl } from 'react-native';
import { useMounted } from '../resources/utils/hooks';

/** A list's `refreshControl`: pulling the list down loads it again. */
export const usePull = (load: () => Promise<unknown>) => {
  const isMounted = useMounted();
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await load();
    // The screen may be gone by the time `load` is done.
    if (isMounted()) setRefreshing(false);
  };
  return <RefreshControl refreshing={refreshing} onRefresh={refresh} />;
};
