import type { KeyDownEvent } from 'react-native';

/**
 * Runs an action at a key, for anything that is no button. A browser would otherwise scroll the
 * page at these keys.
 */
export const onKeys = (actions: Record<string, () => void>) => {
  const onKeyDown = (event: KeyDownEvent) => {
    const act = actions[event.nativeEvent.key];
    if (!act) return;
    event.preventDefault();
    act();
  };
  return { onKeyDown };
};
