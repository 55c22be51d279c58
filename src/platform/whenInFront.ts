import { AppState } from 'react-native';

/** True while the system runs the app without showing it, as it does to go on tracking. */
export const isBehind = () => AppState.currentState === 'background';

/** Does the work now, or once somebody sees the app. */
export const whenInFront = (work: () => void) => {
  if (!isBehind()) return work();
  const subscription = AppState.addEventListener('change', state => {
    if (state !== 'active') return;
    subscription.remove();
    work();
  });
};
