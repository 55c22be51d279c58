/*
 * Tells a listener when the phone's keyboard has come or gone, through two subscriptions that the
 * returned function ends together.
 */
import { Keyboard } from 'react-native';
import type { DragWithKeyboard, OnKeyboard } from './keyboard.types';

export const onKeyboard = (listener => {
  const shown = Keyboard.addListener('keyboardDidShow', () => listener(true));
  const hidden = Keyboard.addListener('keyboardDidHide', () => listener(false));
  return () => {
    shown.remove();
    hidden.remove();
  };
}) satisfies OnKeyboard;

export const dragWithKeyboard = 'on-drag' satisfies DragWithKeyboard;
