import type { Step } from '../store/types';
import { KEYCHAIN_SERVICES, renewBiometryCredentials } from './credentials';

/** After a new password: the form that fills itself and the finger have to know it too. */
export const renewStoredPasswords =
  (username: string, password: string): Step =>
  (_dispatch, getState) => {
    const { rememberMe, fingerPrintAuthStatus } = getState().userReducer;
    if (String(rememberMe) === '1')
      renewBiometryCredentials(username, password, KEYCHAIN_SERVICES.REMEMBER);
    if (fingerPrintAuthStatus)
      renewBiometryCredentials(username, password, KEYCHAIN_SERVICES.BIOMETRICS);
  };
