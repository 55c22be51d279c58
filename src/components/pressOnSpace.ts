import type { PressableProps } from 'react-native';

type KeyPress = { key: string; preventDefault: () => void };

/**
 * For what is pressed but is no button. A browser presses buttons alone with the space bar, and scrolls
 * the page for all else.
 */
export const pressOnSpace = (onPress: () => void) => {
  const onKeyDown = (event: KeyPress) => {
    if (event.key !== ' ') return;
    event.preventDefault();
    onPress();
  };
  return { onKeyDown } as PressableProps;
};
