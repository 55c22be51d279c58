/*
 * Sets the new password with the address and code from the earlier steps, then sends the user
 * where the outcome leads. `setNewPassword` boils the backend's answers down to four outcomes:
 * "done" leads to the login, "newCode" goes back to the parent by `onNewCode`, "failed" leaves the
 * form open for another try, and a missing account leads to the sign-up.
 */
import type { NavigationProp } from '@react-navigation/native';
import { BigButton } from '../../components/form/BigButton';
import { PasswordField } from '../../components/form/PasswordField';
import { useForm } from '../../components/form/useForm';
import { showFailure, showSomethingWrong, showSuccess } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import type { AuthParams } from '../../resources/navigation';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { PanelActions } from '../components/FilmScreen';
import { newPassword } from '../fields/passwordRules';
import { setNewPassword } from './actions';

type Props = {
  data: { email: string; code: string };
  navigation: NavigationProp<AuthParams>;
  /** Called when the code was used before and another one is on its way. */
  onNewCode: () => void;
};

export const ForgotPasswordThirdStep = ({ data, navigation, onNewCode }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();

  // Replaces the whole stack by one screen, so the back key cannot return to this form and its
  // spent code.
  const leaveTo = (name: 'LoginScreen' | 'RegisterScreen', params?: object) =>
    navigation.reset({ index: 0, routes: [{ name, params }] });

  const form = useForm({
    ...newPassword,
    send: async ({ password }) => {
      const outcome = await dispatch(setNewPassword({ ...data, password }));
      // A user who has left the form meanwhile has to know which password holds.
      if (outcome === 'done' && !isMounted()) showSuccess('passUpdated');
      return outcome;
    },
    onAnswer: outcome => {
      if (outcome === 'done') return leaveTo('LoginScreen', { passwordWasReset: true });
      if (outcome === 'newCode') return onNewCode();
      if (outcome === 'failed') return showSomethingWrong();
      // "noAccount" is the one outcome left here. The toast gets ten seconds, since the screen
      // changes beneath it.
      showFailure('forgotPassword.error.accountDeleted', { lasts: 10000 });
      leaveTo('RegisterScreen');
    },
  });

  return (
    <>
      <PasswordField
        {...form.field('password')}
        placeholder={t('forgotPassword.input.newPassword')}
      />
      <PasswordField
        {...form.field('passwordConfirm')}
        placeholder={t('forgotPassword.input.newPasswordConfirm')}
      />
      <PanelActions>
        <BigButton {...form.button}>{t('button.resetPassword')}</BigButton>
      </PanelActions>
    </>
  );
};
