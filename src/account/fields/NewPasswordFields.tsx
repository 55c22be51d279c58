/*
 * Holds the form state for a new password and its repetition, and draws the two fields for it. The
 * hook's result is passed in as form, so the parent can read the same state. The return key leads
 * from the first field to the second, and there calls onSubmit.
 */
import { useRef } from 'react';
import type { TextInputHandle } from '../../components/TextInput';
import { useForm } from '../../components/useForm';
import { PasswordField } from './PasswordField';
import { newPasswordRules } from './rules';

const start = { password: '', passwordConfirm: '' };

/** What is wrong shows from the first letter on: the rules are many. */
export const useNewPassword = () =>
  useForm({
    start,
    rules: newPasswordRules,
    // Errors appear once a field was changed or a submit was tried; an untouched form shows none.
    shows: ({ isTried, isChanged }) => isTried || isChanged,
  });

type Props = {
  form: ReturnType<typeof useNewPassword>;
  placeholders: [password: string, confirmation: string];
  onSubmit: () => void;
  readOnly?: boolean;
};

/** A new password, typed twice. */
export const NewPasswordFields = ({ form, placeholders, onSubmit, readOnly }: Props) => {
  // Lets the first field's return key move the focus to the repetition.
  const second = useRef<TextInputHandle>(null);
  return (
    <>
      <PasswordField
        placeholder={placeholders[0]}
        {...form.field('password')}
        readOnly={readOnly}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => second.current?.focus()}
      />
      <PasswordField
        innerRef={second}
        placeholder={placeholders[1]}
        {...form.field('passwordConfirm')}
        readOnly={readOnly}
        returnKeyType="done"
        submitBehavior="submit"
        onSubmitEditing={onSubmit}
      />
    </>
  );
};
