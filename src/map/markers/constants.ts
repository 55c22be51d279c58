/** How long a dog counts as barking after the last report that names it, in milliseconds. */
export const BARKING_TIMEOUT = 12500;

/** Points above a head that its label takes, whatever stands in it. */
export const LABEL_HEIGHT = 36;

/** Points by which a head with a label is lifted, so that the head and not the label is in place. */
export const LABEL_OFFSET = -LABEL_HEIGHT / 2;

/** Who stands over whom where the room is short: a dog over its hunter, one that barks over all. */
export const MARKER_ORDER = {
  me: 10,
  vehicle: 20,
  hunter: 21,
  dog: 22,
  barking: 23,
  cluster: 25,
} as const;
