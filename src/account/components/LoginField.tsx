/*
 * Wraps the text input in a rounded box whose border turns yellow while the input has the focus.
 * The border keeps its width of 2, so nothing moves when the colour changes. Properties of the
 * caller come after the defaults and can replace them, such as the capitalisation.
 */
import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { TextInput, type TextInputHandle } from '../../components/TextInput';
import { colors } from '../../resources/colors';

type Props = TextInputProps & {
  innerRef?: Ref<TextInputHandle>;
  children?: ReactNode;
};

/** A tall field with room for a button at its end. */
export const LoginField = ({ innerRef, children, style, onFocus, onBlur, ...rest }: Props) => {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.box, isFocused && { borderColor: colors.yelow }]}>
      <TextInput
        ref={innerRef}
        accessibilityLabel={rest.placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        {...rest}
        onFocus={event => {
          // The caller's handler is taken out of `rest` and called from here; left in there, it
          // would be overridden and never run.
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={event => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[styles.field, style]}
      />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    backgroundColor: colors.white,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: colors.lightGrey3,
    overflow: 'hidden',
  },
  field: {
    minHeight: 56,
    fontSize: 17,
    paddingHorizontal: 18,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
