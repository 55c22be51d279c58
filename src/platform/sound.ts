/*
 * Plays each sound with an expo-audio player of its own, unless silence is kept. Status updates
 * start the player once it has loaded and release it when it finishes or fails.
 */
import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { underSilence } from './silence';

export const playSound = underSilence((source, onChange) => {
  setAudioModeAsync({ playsInSilentMode: true }).catch(() => undefined);
  const player = createAudioPlayer(source);
  let stage: 'loading' | 'playing' | 'over' = 'loading';

  const end = () => {
    // Keeps the player from being released twice when the caller ends a sound that is already
    // over.
    if (stage === 'over') return;
    stage = 'over';
    // `remove` would only forget the player, which plays on.
    player.release();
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
});
