import type { PlaySound } from './sound.types';

/** Each ends a sound that plays now. */
const playing = new Set<() => void>();
let isKept = false;

/**
 * Ends all that plays, and lets nothing begin, while the microphone records: it would hear it, and an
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
