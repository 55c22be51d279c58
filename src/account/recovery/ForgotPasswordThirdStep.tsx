import type { NavigationProp } from '@react-navigation/native';
import { useTranslation } from '../../resources/i18n';
import type { AuthParams } from '../../resources/navigation';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { BigButton } from '../fields/BigButton';
import { NewPasswordFields, useNewPassword } from '../fields/NewPasswordFields';
import { renewStoredPasswords } from '../storedPasswords';
import { showFailure, showSomethingWrong } from '../toasts';
import { resetPassword } from './actions';
import { StepActions } from './StepActions';

type Props = {
  data: { email: string; code: string };
  navigation: NavigationProp<AuthParams>;
};

export const ForgotPasswordThirdStep = ({ data: { email, code }, navigation }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const form = useNewPassword();

  const leaveTo = (name: 'LoginScreen' | 'RegisterScreen', params?: object) =>
    navigation.reset({ index: 0, routes: [{ name, params }] });

  const save = async ({ password }: { password: string }) => {
    const status = await dispatch(resetPassword(code, password));
    if (status === 200) dispatch(renewStoredPasswords(email, password));
    if (!isMounted()) return;
    if (status === 200) return leaveTo('LoginScreen', { passwordWasReset: true });
    if (status !== 404) return showSomethingWrong();
    showFailure('forgotPassword.error.accountDeleted', { lasts: 10000 });
    leaveTo('RegisterScreen');
  };
  const submit = () => form.submit(save);

  return (
    <>
      <NewPasswordFields
        form={form}
        placeholders={[
          t('forgotPassword.input.newPassword'),
          t('forgotPassword.input.newPasswordConfirm'),
        ]}
        onSubmit={submit}
      />
      <StepActions>
        <BigButton onPress={submit}>{t('button.resetPassword')}</BigButton>
      </StepActions>
    </>
  );
};
