import type { ScrollViewProps } from 'react-native';

export type OnKeyboard = (listener: (visible: boolean) => void) => () => void;

/** Whether moving a list or a form with a finger puts the keyboard away. */
export type DragWithKeyboard = ScrollViewProps['keyboardDismissMode'];
