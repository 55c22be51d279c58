export type Reachability = {
  /** Tells the listener the first reading as soon as there is one, then every change. */
  onReachability: (listener: (connected: boolean) => void) => () => void;
  isReachable: () => Promise<boolean>;
};
