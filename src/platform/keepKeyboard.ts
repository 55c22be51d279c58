import type { KeepKeyboard } from './keepKeyboard.types';

/** A phone's scroll views do it themselves. */
export const keepKeyboard = {} satisfies KeepKeyboard;
