import type { ViewProps } from 'react-native';

/** For a form's container: pressing a button in it leaves the keyboard open. */
export type KeepKeyboard = ViewProps;
