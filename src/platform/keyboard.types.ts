export type OnKeyboard = (listener: (visible: boolean) => void) => () => void;
