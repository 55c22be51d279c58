import { useState } from 'react';
import type { TextInputProps } from 'react-native';

type Listeners = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

/**
 * Tells whether a field is in use. The field gets the returned listeners, which also call its
 * owner's.
 */
export const useFocus = ({ onFocus, onBlur }: Listeners) => {
  const [isFocused, setFocused] = useState(false);
  const listeners: Listeners = {
    onFocus: event => {
      setFocused(true);
      onFocus?.(event);
    },
    onBlur: event => {
      setFocused(false);
      onBlur?.(event);
    },
  };
  return [isFocused, listeners] as const;
};
