/*
 * Keeps the values, the refusals and the busy state of the sign-in form, and fills in remembered
 * credentials shortly after mounting. Submitting checks for empty fields, dispatches login with
 * the device details, and then either replaces the screen or hands the refusals back to the form.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useConstant, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { type Credentials, getBiometryCredentials, KEYCHAIN_SERVICES } from '../credentials';
import { collectDeviceDetails } from '../deviceDetails';
import type { Refusal } from '../refusals';
import { login } from '../signIn';
import { showFailure } from '../toasts';

const FILL_AFTER = 750;

/** What the sign-in form holds and what pressing its button does. */
export const useLoginForm = ({ beforeLeaving }: { beforeLeaving: () => void }) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isMounted = useMounted();
  // Reading starts with the form, because some figures arrive late; the function called in submit
  // takes those that have come by then.
  const deviceDetails = useConstant(collectDeviceDetails);
  const lastUser = useAppSelector(({ userReducer }) => userReducer.credentials.username);
  const isIntroOver = useAppSelector(({ introReducer }) => introReducer.alreadyShow);
  const [values, setValues] = useState<Credentials>({ username: lastUser, password: '' });
  const [refusals, setRefusals] = useState<Refusal[]>([]);
  const [isBusy, setBusy] = useState(false);

  const change = (part: Partial<Credentials>) => setValues(now => ({ ...now, ...part }));

  useEffect(() => {
    // With nothing remembered the read rejects, and the form keeps the last user's name and an
    // empty password.
    const fill = () =>
      getBiometryCredentials(KEYCHAIN_SERVICES.REMEMBER).then(
        stored => isMounted() && setValues(stored),
        () => undefined,
      );
    const timer = setTimeout(fill, FILL_AFTER);
    return () => clearTimeout(timer);
  }, [isMounted]);

  // The credentials come as an argument, so a pair that is not in the fields can be submitted too.
  const submit = async ({ username, password }: Credentials) => {
    setRefusals([]);
    if (!username || !password) return setRefusals(['invalidUser']);
    setBusy(true);
    const details = { email: username, password, deviceDetails: deviceDetails() };
    const result = await dispatch(login(details));
    // Anything but true is a list of refusals. On success isBusy stays true, since the screen is
    // being replaced.
    if (result === true) {
      beforeLeaving();
      navigation.dispatch(StackActions.replace(isIntroOver ? 'RootNavigator' : 'Intro'));
      return;
    }
    // Stands before the mounted check, so the toast appears even when the form has gone meanwhile.
    if (result.includes('badRequest')) showFailure('login.error.loginFailed', { lasts: 2500 });
    if (!isMounted()) return;
    setRefusals(result);
    setBusy(false);
  };

  const dropRefusal = (name: Refusal) => setRefusals(now => now.filter(other => other !== name));

  return { values, setValues, change, refusals, dropRefusal, isBusy, submit };
};
