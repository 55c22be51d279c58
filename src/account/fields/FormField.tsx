/*
 * Wraps the login field with a small label, a red frame and an error text. Label and frame lie
 * over the input and let touches through to it. A blur is handled on the outer box, not handed to
 * the input.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { LoginField } from '../components/LoginField';
import { FieldError } from './FieldError';

type Props = ComponentProps<typeof LoginField> & {
  error?: string;
  /** Marks the field when its error stands elsewhere. */
  isWrong?: boolean;
  boxStyle?: ViewStyle;
};

/**
 * The placeholder disappears once something is typed, so the label repeats it then. An empty
 * field, or one without a placeholder, gets neither the label nor the extra padding.
 */
const isLabelled = ({ value, placeholder }: Props) => Boolean(value && placeholder);

/** A field that still says what it is for once it is filled, with what is wrong below it. */
export const FormField = ({
  error,
  isWrong = Boolean(error),
  boxStyle,
  style,
  onBlur,
  ...field
}: Props) => (
  <View style={boxStyle} onBlur={onBlur}>
    <View>
      <LoginField {...field} style={[isLabelled(field) && styles.labelled, style]} />
      {isLabelled(field) && (
        <Text aria-hidden numberOfLines={1} style={styles.label}>
          {field.placeholder}
        </Text>
      )}
      {isWrong && <View style={styles.wrong} />}
    </View>
    <FieldError>{error}</FieldError>
  </View>
);

/**
 * The top padding of 20 pushes the typed text below the label, which starts at 9.
 */
const styles = StyleSheet.create({
  labelled: { paddingTop: 20, paddingBottom: 4 },
  label: {
    position: 'absolute',
    top: 9,
    left: 20,
    right: 20,
    fontSize: 12,
    color: colors.textLight,
    pointerEvents: 'none',
  },
  wrong: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderRadius: 14,
    borderColor: colors.red,
    pointerEvents: 'none',
  },
});
