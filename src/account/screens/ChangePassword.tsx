/*
 * Lets the user set a new password in a form of two fields, password and confirmation. The rules
 * come from newPassword, and useForm carries a save through two stages: send dispatches the change
 * and tells its outcome, then onAnswer decides whether to leave the screen. The button and the
 * keyboard's submit key of the second field share one save function, so both ways pass the same
 * busy check and are logged alike.
 */
import { useNavigation } from '@react-navigation/native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { BigButton } from '../../components/form/BigButton';
import { FormScroll } from '../../components/form/FormScroll';
import { PasswordField } from '../../components/form/PasswordField';
import { useForm } from '../../components/form/useForm';
import { ScreenFrame } from '../../components/ScreenFrame';
import { showSuccess } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { newPassword } from '../fields/passwordRules';
import { changePassword } from '../profile/actions';

const ChangePassword = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();

  /** Tells the outcome even if the user has left the form: he has to know which password holds. */
  const tell = (isChanged: boolean) => {
    // A key and not a text: the toast gets its title and message untranslated, while the modal
    // below gets texts that t has already translated.
    const title = 'changePassword.success.title';
    if (isChanged) return showSuccess('changePassword.success.message', { title });
    ConfirmationModalNew.show({
      label: t('changePassword.error.title'),
      messages: [{ message: t('changePassword.error.message') }],
      confirmText: t('ok'),
    });
  };

  const form = useForm({
    ...newPassword,
    send: async ({ password }) => {
      const isChanged = await dispatch(changePassword(password));
      // Stands in send, before the answer is handed on, so that the telling doesn't hang on what
      // onAnswer does with the screen.
      tell(isChanged);
      return isChanged;
    },
    onAnswer: isChanged => {
      // After a failure the form stays open with what was typed, so the user can save again.
      if (isChanged) goBack();
    },
  });

  const save = () => {
    // Has to come before the log: a second press during a running request would otherwise be
    // recorded as another submission.
    if (form.isBusy) return;
    dispatch(logAction({ activityId: activity.passwordSubmitted }));
    form.submit();
  };

  return (
    <ScreenFrame title={t('changePassword.title')} bgFill>
      <FormScroll>
        <PasswordField
          {...form.field('password')}
          placeholder={t('changePassword.input.password')}
        />
        <PasswordField
          {...form.field('passwordConfirm')}
          placeholder={t('changePassword.input.confirmPassword')}
          onSubmitEditing={save}
        />
        <BigButton {...form.button} style={{ marginTop: 12 }} onPress={save}>
          {t('button.save')}
        </BigButton>
      </FormScroll>
    </ScreenFrame>
  );
};

export default ChangePassword;
