import type { ComponentType, PropsWithChildren } from 'react';

/** What the app's screens stand in. */
export type Frame = {
  /** Round everything, and again in each native dialog: gestures work inside it alone. */
  Root: ComponentType<PropsWithChildren>;
  /** Round screens that lie on each other. */
  Layers: ComponentType<PropsWithChildren>;
  /** One of them; it keeps its state while it is not shown, and costs nothing. */
  Layer: ComponentType<PropsWithChildren<{ isShown: boolean }>>;
  /** Turns its content round and round, once in so many milliseconds. */
  Turning: ComponentType<PropsWithChildren<{ duration: number }>>;
};
