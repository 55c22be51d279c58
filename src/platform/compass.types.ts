export type Compass = {
  /** Whether the phone has a compass, which its first reading tells. */
  isPresent: () => Promise<boolean>;
  /** Tells where the top of the screen points, in degrees clockwise from north. */
  watch: (listener: (heading: number) => void) => () => void;
};

/** Starts to tell every reading; returns what stops it. */
export type CompassSensor = (tell: (heading: number) => void) => () => void;
