/*
 * Wraps a form field with an eye that appears once something is typed. Callers may override
 * autoComplete, but not secureTextEntry or style, which come after the spread props.
 */
import { type ComponentProps, useState } from 'react';
import { EyeButton } from '../components/EyeButton';
import { FormField } from './FormField';

/** Hides what is typed until the eye is pressed. */
export const PasswordField = (props: ComponentProps<typeof FormField>) => {
  const [isHidden, setHidden] = useState(true);
  return (
    <FormField
      autoComplete="new-password"
      {...props}
      secureTextEntry={isHidden}
      style={{ paddingRight: 56 }}
    >
      {props.value ? <EyeButton secure={isHidden} onToggle={() => setHidden(!isHidden)} /> : null}
    </FormField>
  );
};
