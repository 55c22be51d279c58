/*
 * Takes the sign-up from the filled form to the thank-you screen. `submit` hands `check` to the
 * form; `check` asks about the e-mail address and goes straight on to `send` if there is no doubt.
 * Otherwise it sets a notice and opens a dialog, from which the user can still start `send`. Both
 * calls drop their result once the screen is gone, and `isBusy` is on while either runs. Meanwhile
 * the phone's surroundings supply an IP address and perhaps a country.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { Text } from '../../components/Text';
import { useForm } from '../../components/useForm';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { chooseCountry } from '../fields/chooseCountry';
import { useFieldOrder } from '../fields/useFieldOrder';
import { checkEmail, register } from './register';
import { emptyRegistration, type Registration, registrationRules } from './rules';
import { usePhoneSurroundings } from './usePhoneSurroundings';

const fieldOrder: (keyof Registration)[] = [
  'firstName',
  'lastName',
  'address',
  'zipcode',
  'city',
  'email',
  'phone',
  'password',
];

/** The sign-up form and the way from its button to the new account. */
export const useRegistration = () => {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const { order, focus } = useFieldOrder(fieldOrder);
  const form = useForm({ start: emptyRegistration, rules: registrationRules });
  const [newsletter, setNewsletter] = useState<'1' | '0'>('1');
  const [notice, setNotice] = useState('');
  const [isBusy, setBusy] = useState(false);

  // Whoever was quicker than the search has chosen already.
  const { ip, detectedCode } = usePhoneSurroundings(code => {
    if (!form.values.country) chooseCountry(form)({ code });
  });

  const send = async (values: Registration) => {
    setBusy(true);
    // Nothing waits for `ip`: it goes along as undefined if the search has not found it yet.
    const result = await dispatch(register({ ...values, newsletter, ip }));
    if (!isMounted()) return;
    setBusy(false);
    // Compared with true itself, since any other result is a refusal that the form has to show.
    if (result === true) navigate('ThankyouScreen');
    else form.refuse(result);
  };

  // Shows the doubtful address and sends the same values it was opened with, without asking
  // `checkEmail` a second time.
  const askToSendAnyway = (values: Registration) =>
    ConfirmationModalNew.show({
      label: t('registration.error.email.invalid'),
      messages: [{ message: t('registration.error.email.invalid_submit') }],
      content: <Text style={styles.email}>{values.email}</Text>,
      confirmText: t('button.submit'),
      onConfirm: () => send(values),
      cancelText: t('button.goBack'),
      onCancel: ConfirmationModalNew.hide,
    });

  const check = async (values: Registration) => {
    setBusy(true);
    // A doubt from an earlier try must not stand beside the new verdict.
    setNotice('');
    const verdict = await dispatch(checkEmail(values.email));
    if (!isMounted()) return;
    // `isBusy` stays on here, as `send` takes over and clears it; clearing it in between would
    // free the button before the registration has run.
    if (verdict === true) return send(values);
    // From here on the user decides, so the form is released before the dialog opens.
    setBusy(false);
    const { didYouMean } = verdict;
    setNotice(
      didYouMean
        ? t('registration.error.email.possible_typo', { did_you_mean: didYouMean })
        : t('registration.error.email.invalid'),
    );
    askToSendAnyway(values);
  };

  return {
    form,
    order,
    isBusy,
    chooseCountry: chooseCountry(form),
    detectedCode,
    setNewsletter,
    /** A doubt about the address, which holds until that is changed. */
    notice,
    dropNotice: () => setNotice(''),
    submit: () => form.submit(check, focus),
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
