import type { PressableProps } from 'react-native';

type KeyPress = { key: string; preventDefault: () => void };

/**
 * What a browser's keys do on something that is no button. It presses buttons alone with the space
 * bar, and scrolls the page for all else.
 */
export const onKeys = (actions: Record<string, () => void>) => {
  const onKeyDown = (event: KeyPress) => {
    const act = actions[event.key];
    if (!act) return;
    event.preventDefault();
    act();
  };
  return { onKeyDown } as PressableProps;
};
