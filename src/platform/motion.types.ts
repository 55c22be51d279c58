import type { ComponentType, PropsWithChildren } from 'react';
import type { ViewStyle } from 'react-native';

export type Look = { opacity: number; scale?: number };

/** Movements that the system makes by itself, however busy the app's code is. */
export type Motion = {
  /** Changes its content from one look to another in so many milliseconds, again and again. */
  Pulsing: ComponentType<
    PropsWithChildren<{
      testID: string;
      from: Look;
      to: Look;
      duration: number;
      style: ViewStyle;
    }>
  >;
  /** Turns its content to each new rotation, in degrees. */
  Turned: ComponentType<PropsWithChildren<{ rotation: number; style: ViewStyle }>>;
};
