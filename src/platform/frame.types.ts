import type { ComponentType, PropsWithChildren } from 'react';

/** What the app's screens stand in. */
export type Frame = {
  /**
   * Stands round the whole app, and again round the content of each native dialog: gestures work
   * only inside a `Root`.
   */
  Root: ComponentType<PropsWithChildren>;
  /** Stands round screens that lie on each other. */
  Layers: ComponentType<PropsWithChildren>;
  /** One of these screens. It keeps its state while it is not shown, and costs nothing. */
  Layer: ComponentType<PropsWithChildren<{ isShown: boolean }>>;
  /** Turns its content round and round, once in so many milliseconds. */
  Turning: ComponentType<PropsWithChildren<{ duration: number }>>;
};
