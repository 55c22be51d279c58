import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/** Tells the first reading as soon as there is one, then every change. */
export const onReachability = (listener: (connected: boolean) => void) => {
  let current = true;
  const tell = (state: { isConnected?: boolean }) =>
    current && listener(state.isConnected === true);
  getNetworkStateAsync().then(tell, () => undefined);
  const subscription = addNetworkStateListener(tell);
  return () => {
    current = false;
    subscription.remove();
  };
};
