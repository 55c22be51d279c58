import { useEffect, useState } from 'react';
import { biometrics } from '../../platform/biometrics';
import { useTranslation } from '../../resources/i18n';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import {
  type Credentials,
  getBiometryCredentials,
  getIsBiometryAvailable,
  isBiometrySupported,
  KEYCHAIN_SERVICES,
} from '../credentials';
import { setFingerPrintStatus } from '../setters';

const ASK_AFTER_MS = 500;

/** Asks for a finger or face as soon as the form is shown, when credentials are kept for that. */
export const useFingerLogin = (onPassed: (credentials: Credentials) => void) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [isOffered, setOffered] = useState(false);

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
    if (!isMounted()) return;
    dispatch(setFingerPrintStatus(true));
    setOffered(true);
    signInByFinger();
  });

  useEffect(() => {
    const timer = setTimeout(() => check().catch(() => undefined), ASK_AFTER_MS);
    return () => clearTimeout(timer);
  }, [check]);

  return { isOffered, signInByFinger };
};
