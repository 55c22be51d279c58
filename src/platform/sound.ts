import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { PlaySound } from './sound.types';

export const playSound: PlaySound = (source, onChange) => {
  setAudioModeAsync({ playsInSilentMode: true }).catch(() => undefined);
  const player = createAudioPlayer(source);
  let stage: 'loading' | 'playing' | 'over' = 'loading';

  const end = () => {
    if (stage === 'over') return;
    stage = 'over';
    player.remove();
  };
  player.addListener('playbackStatusUpdate', ({ isLoaded, didJustFinish, error }) => {
    if (stage === 'loading' && isLoaded) {
      stage = 'playing';
      player.play();
      onChange?.(true);
    }
    if (stage === 'over' || !(didJustFinish || error)) return;
    end();
    onChange?.(false);
  });
  return end;
};
