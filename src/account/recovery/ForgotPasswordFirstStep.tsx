import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { type Rules, useForm } from '../../components/useForm';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { LinkText } from '../components/LinkText';
import { BigButton } from '../fields/BigButton';
import { FormField } from '../fields/FormField';
import { isEmail, isFilled } from '../fields/rules';
import { showSomethingWrong } from '../toasts';
import { requestCode } from './actions';
import { StepActions } from './StepActions';

type Values = { email: string };
type Props = { email?: string; onNextStep: (values: Values) => void };

const rules: Rules<Values> = {
  email: [
    [value => value === '' || isEmail(value), 'forgotPassword.error.email'],
    [isFilled, 'forgotPassword.error.emailRequired'],
  ],
};

const refusals: Record<number, TextKey> = {
  400: 'forgotPassword.error.emailFind',
  401: 'login.error.accountDisabled',
  404: 'forgotPassword.error.emailFind',
};

export const ForgotPasswordFirstStep = ({ email, onNextStep }: Props) => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const form = useForm({ start: { email: '' }, rules, shows: ({ isTried }) => isTried });

  // biome-ignore lint/correctness/useExhaustiveDependencies: taken over when it is given
  useEffect(() => {
    if (email) form.change({ email });
  }, [email]);

  const send = async (values: Values) => {
    const address = values.email.trim();
    const status = await dispatch(requestCode(address, 'FirstStep'));
    // A second press may have led on already.
    if (!isMounted()) return;
    if (status === 200) onNextStep({ email: address });
    else if (status === false) showSomethingWrong();
    else form.refuse({ email: refusals[status as number] });
  };
  const submit = () => form.submit(send);

  return (
    <>
      <FormField
        placeholder={t('forgotPassword.input.email')}
        {...form.field('email')}
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="send"
        submitBehavior="submit"
        onSubmitEditing={submit}
      />
      <StepActions>
        <BigButton onPress={submit}>{t('button.submit')}</BigButton>
        <LinkText onPress={goBack}>{t('signIn')}</LinkText>
      </StepActions>
    </>
  );
};
