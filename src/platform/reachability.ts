import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';
import type { Reachability } from './reachability.types';
import { isBehind, whenInFront } from './whenInFront';

/** Milliseconds after which an app that comes to the front has its network back. */
const RETURNS_WITHIN_MS = 1000;

const isConnected = (state: NetworkState) => state.isConnected === true;

export const isReachable = (() =>
  getNetworkStateAsync().then(isConnected)) satisfies Reachability['isReachable'];

export const onReachability = (listener => {
  let current = true;
  const tell = (connected: boolean) => current && listener(connected);
  const look = () => isReachable().then(tell, () => undefined);
  look();
  const subscription = addNetworkStateListener(state => {
    const connected = isConnected(state);
    // Android takes the network from apps that nobody sees, and gives it back when somebody does.
    if (!connected && isBehind()) whenInFront(() => setTimeout(look, RETURNS_WITHIN_MS));
    else tell(connected);
  });
  return () => {
    current = false;
    subscription.remove();
  };
}) satisfies Reachability['onReachability'];
