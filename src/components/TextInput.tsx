import type { Ref } from 'react';
import { TextInput as NativeInput, type TextInputProps } from 'react-native';
import { colors } from '../resources/colors';

export type TextInputHandle = NativeInput;

type Props = TextInputProps & { ref?: Ref<NativeInput> };

/** A bare field; its text keeps its size whatever the phone's font setting says. */
export const TextInput = ({ style, ...rest }: Props) => (
  <NativeInput
    allowFontScaling={false}
    placeholderTextColor={colors.grey}
    // As on phones; a browser would hand the tap on to whatever lies around the field.
    onStartShouldSetResponder={() => true}
    {...rest}
    style={[{ fontFamily: 'Roboto-Regular', fontSize: 16, color: colors.black }, style]}
  />
);
