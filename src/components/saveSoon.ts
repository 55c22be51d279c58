import { AppState } from 'react-native';

/**
 * Saves after a pause (ms), or at once when the app is left: a phone's timers stand still then, and it
 * may end the app. Gives back what calls it off.
 */
export const saveSoon = (save: () => void, pause: number) => {
  const callOff = () => {
    clearTimeout(timer);
    leaving.remove();
  };
  const saveNow = () => {
    callOff();
    save();
  };
  const timer = setTimeout(saveNow, pause);
  const leaving = AppState.addEventListener('change', state => {
    if (state !== 'active') saveNow();
  });
  return callOff;
};
