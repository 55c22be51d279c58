import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import type { Reachability } from './reachability.types';

const isConnected = (state: NetworkState) => state.isConnected === true;

export const isReachable = (() =>
  getNetworkStateAsync().then(isConnected)) satisfies Reachability['isReachable'];

export const onReachability = (listener => {
  let current = true;
  const tell = (connected: boolean) => current && listener(connected);
  isReachable().then(tell, () => undefined);
  const subscription = addNetworkStateListener(state => tell(isConnected(state)));
  return () => {
    current = false;
    subscription.remove();
  };
}) satisfies Reachability['onReachability'];
