/*
 * Gives text fields the phone's keyboard for e-mail addresses.
 */
import type { AddressKeyboard } from './addressKeyboard.types';

export const addressKeyboard = { inputMode: 'email' } satisfies AddressKeyboard;
