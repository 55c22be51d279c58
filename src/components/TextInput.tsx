import type { Ref } from 'react';
import {
  TextInput as NativeInput,
  StyleSheet,
  type TextInputInstance,
  type TextInputProps,
} from 'react-native';
import { colors } from '../resources/colors';

export type TextInputHandle = TextInputInstance;

type Props = TextInputProps & { ref?: Ref<TextInputHandle> };

/** A bare field; its text keeps its size whatever the phone's font setting says. */
export const TextInput = ({ style, ...rest }: Props) => (
  <NativeInput
    allowFontScaling={false}
    placeholderTextColor={colors.grey}
    // Keeps the tap, as phones do; a browser would hand it on to what lies around the field.
    onStartShouldSetResponder={() => true}
    {...rest}
    style={[styles.field, style]}
  />
);

const styles = StyleSheet.create({
  field: {
    fontFamily: 'Roboto-Regular',
    fontSize: 16,
    color: colors.black,
    // Colour of the frame that a browser draws around the field in use.
    outlineColor: colors.yelow,
  },
});
