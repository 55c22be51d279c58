/*
 * Ties the sign-up form to the e-mail check, the registration and the search for the phone's
 * country. Submitting first checks the address; a doubtful one ends the attempt before anything is
 * registered and leads to a question instead. If the user insists, the form is submitted again
 * with that address as confirmed, which skips the check.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ask } from '../../components/ConfirmationModalNew';
import { useForm } from '../../components/form/useForm';
import { Text } from '../../components/Text';
import { showSomethingWrong, showSuccess } from '../../components/toast';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { chooseCountry } from '../fields/CountryField';
import { checkEmail, register } from './register';
import { emptyRegistration, registrationRules } from './rules';
import { usePhoneSurroundings } from './usePhoneSurroundings';

/** An e-mail address that may not exist. */
type Doubt = { email: string; didYouMean?: string };

/** The sign-up form and the way from its button to the new account. */
export const useRegistration = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  // A doubt is not cleared when the user edits the address. It is compared with the current one at
  // the end, so the notice goes away and comes back with the address in question.
  const [doubt, setDoubt] = useState<Doubt>();

  const form = useForm({
    start: emptyRegistration,
    rules: registrationRules,
    send: async values => {
      const { email, confirmedEmail } = values;
      // The confirmation holds for one address: after confirming one and typing another, the two
      // differ and the check runs again.
      const verdict = email === confirmedEmail || (await dispatch(checkEmail(email)));
      if (verdict !== true) return { doubt: { ...verdict, email } };
      // While the search has found no IP address, ip is undefined and register sends "null". The
      // function isMounted is handed over uncalled, because register has to ask after the
      // backend's answer.
      const result = await dispatch(register({ ...values, ip }, isMounted));
      // A user who has left the form meanwhile would otherwise wonder about the mail.
      if (result === true && !isMounted()) showSuccess('thankyou.info', { lasts: 10000 });
      return { result };
    },
    onAnswer: answer => {
      if (answer.doubt) return void askToSendAnyway(answer.doubt);
      if (answer.result === true) return navigate('ThankyouScreen');
      // An empty object means a failure that belongs to no field, so a toast has to tell of it.
      if (!Object.keys(answer.result).length) showSomethingWrong();
      return answer.result;
    },
  });

  const askToSendAnyway = async (found: Doubt) => {
    // Set before the question, so that the notice stays beside the form if the user goes back.
    setDoubt(found);
    const isSure = await ask({
      label: t('registration.error.email.invalid'),
      messages: [{ message: t('registration.error.email.invalid_submit') }],
      content: <Text style={styles.email}>{found.email}</Text>,
      confirmText: t('button.submit'),
      cancelText: t('button.goBack'),
    });
    if (isSure) form.submit({ confirmedEmail: found.email });
  };

  // A user who was quicker than the search has chosen his country already.
  const { ip, detectedCode } = usePhoneSurroundings(code => {
    if (!form.values.country) chooseCountry(form, code);
  });

  const describe = ({ didYouMean }: Doubt) =>
    didYouMean
      ? t('registration.error.email.possible_typo', { did_you_mean: didYouMean })
      : t('registration.error.email.invalid');

  return {
    form,
    detectedCode,
    /** What speaks against the e-mail address, until the address is changed. */
    notice: doubt && doubt.email === form.values.email ? describe(doubt) : undefined,
  };
};

const styles = StyleSheet.create({
  email: {
    fontFamily: 'Roboto-Bold',
    fontSize: 16,
    textAlign: 'center',
    color: colors.red2,
    marginTop: 12,
  },
});
