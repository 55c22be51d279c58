/**
 * Plays a sound from its start: a file's address, or one of the app's own. `onChange` hears when
 * the sound begins and when it has ended; a sound that can't be loaded never begins. The returned
 * function ends the sound.
 */
export type PlaySound = (
  source: string | number,
  onChange?: (isPlaying: boolean) => void,
) => () => void;
