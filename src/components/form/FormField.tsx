import type { ReactNode, Ref } from 'react';
import { StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';
import { colors } from '../../resources/colors';
import { FieldHint } from '../FieldHint';
import { FittedText } from '../FittedText';
import { Text } from '../Text';
import { TextInput, type TextInputHandle } from '../TextInput';
import { useFocus } from '../useFocus';

/** Says what is wrong with the field above. */
export const FieldError = ({ children }: { children?: string }) =>
  children ? (
    <Text accessibilityRole="alert" style={styles.error}>
      {children}
    </Text>
  ) : null;

/** The name of a field, small above its text. */
export const FieldLabel = ({ children }: { children?: string }) => (
  <View aria-hidden style={styles.label}>
    {children ? (
      <FittedText lines={1} style={styles.labelText}>
        {children}
      </FittedText>
    ) : null}
  </View>
);

type Props = TextInputProps & {
  innerRef?: Ref<TextInputHandle>;
  error?: string;
  /** Marks the field as wrong when its error is shown elsewhere. */
  isWrong?: boolean;
  boxStyle?: ViewStyle;
  /** False when the field's name stands above it already. */
  hasLabel?: boolean;
  /** Content at the end of the field. */
  children?: ReactNode;
};

/** A tall field that shows its name even when it is filled, and what is wrong below it. */
export const FormField = ({
  innerRef,
  error,
  isWrong = Boolean(error),
  boxStyle,
  hasLabel = true,
  style,
  children,
  ...input
}: Props) => {
  const { value, placeholder } = input;
  const [isFocused, listeners] = useFocus(input);
  const isLabelled = Boolean(hasLabel && value && placeholder);
  const hint = value || input.multiline ? undefined : placeholder;
  return (
    <View style={boxStyle}>
      <View
        style={[
          fieldBox,
          { overflow: 'hidden' },
          isFocused && styles.focused,
          isWrong && styles.wrong,
        ]}
      >
        <TextInput
          ref={innerRef}
          accessibilityLabel={placeholder}
          aria-invalid={isWrong}
          autoCapitalize="none"
          autoCorrect={false}
          {...(hint && { placeholderTextColor: colors.transparent })}
          {...input}
          {...listeners}
          style={[styles.field, isLabelled && styles.labelled, style]}
        />
        {hint && <FieldHint style={styles.hint}>{hint}</FieldHint>}
        {isLabelled && <FieldLabel>{placeholder}</FieldLabel>}
        {children}
      </View>
      <FieldError>{error}</FieldError>
    </View>
  );
};

/** The look of a field, for other parts of a form. */
export const fieldBox = {
  minHeight: 60,
  backgroundColor: colors.white,
  borderRadius: 14,
  borderWidth: 2,
  borderColor: colors.lightGrey3,
} as const;

const styles = StyleSheet.create({
  focused: { borderColor: colors.yelow },
  wrong: { borderColor: colors.red },
  field: {
    minHeight: 56,
    fontSize: 17,
    paddingHorizontal: 18,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  labelled: { paddingTop: 20, paddingBottom: 4 },
  hint: { left: 18, right: 8 },
  label: {
    position: 'absolute',
    top: 7,
    left: 18,
    right: 8,
    pointerEvents: 'none',
  },
  labelText: { textAlign: 'left', fontSize: 12, color: colors.textLight },
  error: { fontSize: 15, lineHeight: 20, color: colors.red, marginTop: 6, marginHorizontal: 4 },
});
