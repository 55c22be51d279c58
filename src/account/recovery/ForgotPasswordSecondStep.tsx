import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Text } from '../../components/Text';
import { type Rules, useForm } from '../../components/useForm';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { LinkText } from '../components/LinkText';
import { BigButton } from '../fields/BigButton';
import { FormField } from '../fields/FormField';
import { isFilled } from '../fields/rules';
import { showSomethingWrong } from '../toasts';
import { checkCode } from './actions';
import { ResendLine } from './ResendLine';
import { StepActions } from './StepActions';

type Values = { code: string };
type Props = {
  data: { email: string };
  onNextStep: (values: Values & { email: string }) => void;
};

const CODE_LENGTH = 6;

const rules: Rules<Values> = {
  code: [
    [value => /^[A-Z0-9]*$/.test(value), 'forgotPassword.error.codeMatches'],
    [({ length }) => length === CODE_LENGTH, 'forgotPassword.error.codeMustContain'],
    [isFilled, 'forgotPassword.error.codeRequired'],
  ],
};

export const ForgotPasswordSecondStep = ({ data: { email }, onNextStep }: Props) => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const form = useForm({ start: { code: '' }, rules, shows: ({ isTried }) => isTried });

  const check = async ({ code }: Values) => {
    const status = await dispatch(checkCode(email, code));
    if (!isMounted()) return;
    if (status === 200) onNextStep({ code, email });
    else if (status === false) showSomethingWrong();
    else {
      const reason = status === 404 ? 'codeInvalid' : 'somethingWrong';
      form.refuse({ code: `forgotPassword.error.${reason}` });
    }
  };
  const submit = () => form.submit(check);

  return (
    <>
      <Text style={styles.sent}>{t('forgotPassword.codeSent')}</Text>
      <FormField
        placeholder={t('forgotPassword.input.recoveryCode')}
        {...form.field('code')}
        autoCapitalize="characters"
        autoComplete="one-time-code"
        maxLength={CODE_LENGTH}
        returnKeyType="send"
        submitBehavior="submit"
        onSubmitEditing={submit}
        style={[styles.centred, form.values.code !== '' && styles.code]}
      />
      <StepActions>
        <BigButton onPress={submit}>{t('button.submit')}</BigButton>
        <ResendLine email={email} />
        <LinkText onPress={goBack}>{t('signIn')}</LinkText>
      </StepActions>
    </>
  );
};

const styles = StyleSheet.create({
  sent: { fontSize: 16, lineHeight: 22, color: colors.brown },
  centred: { textAlign: 'center' },
  code: { fontSize: 22, letterSpacing: 4 },
});
