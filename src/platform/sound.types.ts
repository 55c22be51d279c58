/**
 * Plays a sound from its start: a file's address, or one of the app's own. `onChange` hears when it
 * begins and when it has ended; it never begins when it can't be loaded. What comes back ends it.
 */
export type PlaySound = (
  source: string | number,
  onChange?: (isPlaying: boolean) => void,
) => () => void;
