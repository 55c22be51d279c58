import type { PlaySound } from './sound.types';

/** A function for each sound that plays now, which ends it. */
const playing = new Set<() => void>();
let isKept = false;

/**
 * Ends all sounds and lets none begin while the microphone records: it would hear them, and an
 * iPhone ends a recording when another sound begins or is paused.
 */
export const keepSilence = (wanted: boolean) => {
  isKept = wanted;
  if (wanted) for (const end of playing) end();
};

export const isSilenceKept = () => isKept;

/** Plays nothing while silence is kept. */
export const underSilence =
  (play: PlaySound): PlaySound =>
  (source, onChange) => {
    if (isKept) return () => undefined;
    const stop = play(source, isPlaying => {
      if (!isPlaying) playing.delete(interrupt);
      onChange?.(isPlaying);
    });
    const end = () => {
      playing.delete(interrupt);
      stop();
    };
    const interrupt = () => {
      end();
      onChange?.(false);
    };
    playing.add(interrupt);
    return end;
  };
