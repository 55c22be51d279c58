import type { KeepKeyboard } from './keepKeyboard.types';

/** A phone's scroll views keep the keyboard open themselves. */
export const keepKeyboard = {} satisfies KeepKeyboard;
