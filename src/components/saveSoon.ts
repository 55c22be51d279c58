import { AppState } from 'react-native';

/**
 * Calls `save` after a pause in milliseconds, or at once when the user leaves the app: a phone then
 * stops its timers and may end the app. Gives a function that cancels the call.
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
