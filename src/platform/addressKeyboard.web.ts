import type { AddressKeyboard } from './addressKeyboard.types';

/** A browser's field for e-mail addresses keeps the blanks around what is typed to itself. */
export const addressKeyboard = {} satisfies AddressKeyboard;
