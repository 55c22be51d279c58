/*
 * Puts a text field into a white, rounded box. `style` goes to the field and `containerStyle` to
 * the box, while other properties pass through to the field.
 */
import type { Ref } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { platformName } from '../platform/platformName';
import { colors } from '../resources/colors';
import { TextInput, type TextInputHandle } from './TextInput';

type Props = TextInputProps & {
  innerRef?: Ref<TextInputHandle>;
  containerStyle?: StyleProp<ViewStyle>;
};

export const Input = ({ innerRef, containerStyle, style, ...rest }: Props) => (
  <View style={[styles.box, containerStyle]}>
    <TextInput ref={innerRef} {...rest} style={[styles.field, style]} />
  </View>
);

/**
 * Just iOS gets a minimum height here; a `minHeight` in the caller's `style` overrides it.
 */
const styles = StyleSheet.create({
  box: { backgroundColor: colors.white, borderRadius: 5 },
  field: { minHeight: platformName() === 'ios' ? 30 : undefined },
});
