import type { TextInputProps } from 'react-native';

/** For a field that takes an e-mail address or a phone number. */
export type AddressKeyboard = Pick<TextInputProps, 'inputMode'>;
