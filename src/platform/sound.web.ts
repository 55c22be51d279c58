import { Asset } from 'expo-asset';
import { underSilence } from './silence';

export const playSound = underSilence((source, onChange) => {
  const sound = new Audio(typeof source === 'number' ? Asset.fromModule(source).uri : source);
  const hear = (isPlaying: boolean) => () => onChange?.(isPlaying);
  sound.onplaying = hear(true);
  sound.onended = hear(false);
  sound.onerror = hear(false);
  // `play` rejects when the sound can't be loaded, which `onerror` tells, too.
  sound.play().catch(() => undefined);
  return () => {
    sound.onplaying = sound.onended = sound.onerror = null;
    sound.pause();
    sound.removeAttribute('src');
  };
});
