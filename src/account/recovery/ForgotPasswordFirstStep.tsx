/*
 * Asks for the e-mail address of an account whose password is forgotten and has a code mailed to
 * it. Once the address passes `rules`, `requestCode` gives back the status that the answer's body
 * names, and `onAnswer` turns it into the next step, an error at the field or a toast.
 */
import { useNavigation } from '@react-navigation/native';
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import { LinkText } from '../../components/form/LinkText';
import { isEmail, isFilled, type Rules } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import { showSomethingWrong } from '../../components/toast';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { PanelActions } from '../components/FilmScreen';
import { requestCode } from './actions';

type Values = { email: string };
type Props = { email?: string; onNextStep: (values: Values) => void };

/**
 * An empty value passes the format rule on purpose, so it is left to `isFilled`, whose text says
 * that an address is required.
 */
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

export const ForgotPasswordFirstStep = ({ email = '', onNextStep }: Props) => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const form = useForm({
    start: { email },
    rules,
    shows: ({ isTried }) => isTried,
    send: values => dispatch(requestCode(values.email.trim(), 'FirstStep')),
    onAnswer: (status, values) => {
      if (status === 200) return onNextStep({ email: values.email.trim() });
      // A status of false becomes 0 here, which has no entry, so a call without a usable answer
      // ends in the toast, like a status that is not listed.
      const refusal = refusals[Number(status)];
      return refusal ? { email: refusal } : showSomethingWrong();
    },
  });

  return (
    <>
      <FormField
        {...form.field('email')}
        placeholder={t('forgotPassword.input.email')}
        keyboardType="email-address"
        autoComplete="email"
      />
      <PanelActions>
        <BigButton {...form.button}>{t('button.submit')}</BigButton>
        <LinkText onPress={goBack}>{t('signIn')}</LinkText>
      </PanelActions>
    </>
  );
};
