/*
 * Takes the code that was mailed to the user and has the backend check it. A status of 200 passes
 * the code on together with the address, as the last step needs both to set the password. Other
 * answers keep the user here, where `ResendLine` offers another code for the same address.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import { LinkText } from '../../components/form/LinkText';
import { isFilled, type Rules } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import { Text } from '../../components/Text';
import { showSomethingWrong } from '../../components/toast';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { PanelActions } from '../components/FilmScreen';
import { checkCode } from './actions';
import { ResendLine } from './ResendLine';

type Values = { code: string };
type Props = {
  data: { email: string };
  onNextStep: (values: Values & { email: string }) => void;
};

/**
 * Serves the rule and the field's `maxLength` alike, so the field cannot cut off a code that the
 * rule would want longer.
 */
const CODE_LENGTH = 6;

/**
 * The pattern ends in `*`, so it has nothing against an empty code, which the other two rules
 * catch. "AB12C3" passes, while "ab12c3" is refused: `autoCapitalize` is just a hint to the
 * keyboard and does not change pasted text.
 */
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
  const form = useForm({
    start: { code: '' },
    rules,
    shows: ({ isTried }) => isTried,
    send: ({ code }) => dispatch(checkCode(email, code)),
    onAnswer: (status, { code }) => {
      if (status === 200) return onNextStep({ code, email });
      // Without a usable answer nothing is known about the code, so the field gets no error.
      if (status === false) return showSomethingWrong();
      const reason = status === 404 ? 'codeInvalid' : 'somethingWrong';
      return { code: `forgotPassword.error.${reason}` };
    },
  });

  return (
    <>
      <Text style={styles.sent}>{t('forgotPassword.codeSent')}</Text>
      <FormField
        {...form.field('code')}
        placeholder={t('forgotPassword.input.recoveryCode')}
        autoCapitalize="characters"
        autoComplete="one-time-code"
        maxLength={CODE_LENGTH}
        style={[styles.centred, form.values.code !== '' && styles.code]}
      />
      <PanelActions>
        <BigButton {...form.button}>{t('button.submit')}</BigButton>
        <ResendLine email={email} />
        <LinkText onPress={goBack}>{t('signIn')}</LinkText>
      </PanelActions>
    </>
  );
};

const styles = StyleSheet.create({
  sent: { fontSize: 16, lineHeight: 22, color: colors.brown },
  centred: { textAlign: 'center' },
  code: { fontSize: 22, letterSpacing: 4 },
});
