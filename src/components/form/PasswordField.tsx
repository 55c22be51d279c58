/*
 * Wraps FormField with a state that hides or shows the password, and an eye button that flips it.
 * The eye is there while the field has a value; the state outlasts an emptied field, as it lives
 * in PasswordField.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { FormField } from './FormField';

type EyeProps = { secure: boolean; onToggle: () => void };

/** The button at the end of a password field that shows or hides the password. */
const EyeButton = ({ secure, onToggle }: EyeProps) => {
  const { t } = useTranslation();
  return (
    <TouchableOpacity
      accessibilityRole="switch"
      accessibilityLabel={t('button.showPassword')}
      aria-checked={!secure}
      testID="eye-button"
      style={styles.eye}
      onPress={onToggle}
    >
      <MaterialCommunityIcons name={secure ? 'eye' : 'eye-off'} size={24} color={colors.grey} />
    </TouchableOpacity>
  );
};

/** A field that hides what is typed until the eye is pressed. */
export const PasswordField = (props: ComponentProps<typeof FormField>) => {
  const [isHidden, setHidden] = useState(true);
  // secureTextEntry and style come after the caller's props and win over them, while autoComplete
  // can be replaced.
  return (
    <FormField
      autoComplete="new-password"
      {...props}
      secureTextEntry={isHidden}
      style={{ paddingRight: EYE_WIDTH }}
    >
      {props.value ? <EyeButton secure={isHidden} onToggle={() => setHidden(!isHidden)} /> : null}
    </FormField>
  );
};

/**
 * Serves as the eye's width and as the field's right padding, so that text ends before the eye. It
 * must stand above styles, which reads it while the module loads.
 */
const EYE_WIDTH = 56;

const styles = StyleSheet.create({
  eye: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: EYE_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
