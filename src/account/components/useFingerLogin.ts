import { useEffect, useState } from 'react';
import { biometrics } from '../../platform/biometrics';
import { useTranslation } from '../../resources/i18n';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import {
  type Credentials,
  getBiometryCredentials,
  getIsBiometryAvailable,
  isBiometrySupported,
  isFingerOf,
  KEYCHAIN_SERVICES,
} from '../credentials';
import { setFingerPrintStatus } from '../setters';

const ASK_AFTER_MS = 500;

/**
 * Asks for a finger or face as soon as the form is shown, when credentials are kept for that. What a
 * refused user has not sent is deleted when somebody else signs in: while it waits, another hunter's
 * finger is not asked for by itself. `username` is the address in the form.
 */
export const useFingerLogin = (username: string, onPassed: (credentials: Credentials) => void) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [isOffered, setOffered] = useState(false);
  const hasUnsent = useAppSelector(({ userReducer: { data, unsentOf } }) =>
    Boolean(data.id || unsentOf),
  );

  const ask = async () => {
    const answer = await biometrics.prompt(t('biometrics.prompt'), t('button.cancel'));
    if (answer !== 'passed' || !isMounted()) return;
    onPassed(await getBiometryCredentials(KEYCHAIN_SERVICES.BIOMETRICS));
  };
  /** Asks for the finger or face. A user who cancels or is not recognised can still type. */
  const signInByFinger = () => ask().catch(() => undefined);

  const check = useFn(async () => {
    if (!(await isBiometrySupported()) || !(await getIsBiometryAvailable())) return;
    await getBiometryCredentials(KEYCHAIN_SERVICES.BIOMETRICS);
    const isWanted = !hasUnsent || (await isFingerOf(username));
    if (!isMounted()) return;
    dispatch(setFingerPrintStatus(true));
    setOffered(true);
    if (isWanted) signInByFinger();
  });

  useEffect(() => {
    const timer = setTimeout(() => check().catch(() => undefined), ASK_AFTER_MS);
    return () => clearTimeout(timer);
  }, [check]);

  return { isOffered, signInByFinger };
};
