import type { ReactNode, Ref } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { TextInput, type TextInputHandle } from '../../components/TextInput';
import { colors } from '../../resources/colors';

type Props = TextInputProps & {
  innerRef?: Ref<TextInputHandle>;
  isWrong?: boolean;
  children?: ReactNode;
};

/** A tall field with room for a button at its end. */
export const LoginField = ({ innerRef, isWrong, children, style, ...rest }: Props) => (
  <View style={[styles.box, isWrong && { borderColor: colors.red }]}>
    <TextInput
      ref={innerRef}
      accessibilityLabel={rest.placeholder}
      autoCapitalize="none"
      autoCorrect={false}
      {...rest}
      style={[styles.field, style]}
    />
    {children}
  </View>
);

const styles = StyleSheet.create({
  box: {
    backgroundColor: colors.white,
    borderRadius: 14,
    borderWidth: 1.5,
    borderColor: colors.lightGrey3,
    overflow: 'hidden',
  },
  field: { minHeight: 56, fontSize: 17, paddingHorizontal: 18 },
});
