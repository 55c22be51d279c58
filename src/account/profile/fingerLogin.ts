/*
 * Copies the password of the SESSION keychain entry into the BIOMETRICS one and switches the
 * finger print status on, or drops that copy and switches it off.
 */
import type { Step } from '../../store/types';
import {
  getBiometryCredentials,
  KEYCHAIN_SERVICES,
  resetBiometryCredentials,
  setBiometryCredentials,
} from '../credentials';
import { setFingerPrintStatus } from '../setters';

const { BIOMETRICS, SESSION } = KEYCHAIN_SERVICES;

/** Keeps the credentials of this sign-in for the finger. False unless they are really there then. */
export const startFingerLogin = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  const { username } = getState().userReducer.credentials;
  try {
    const { password } = await getBiometryCredentials(SESSION);
    await setBiometryCredentials(username, password, BIOMETRICS);
    const kept = await getBiometryCredentials(BIOMETRICS);
    // The status turns true only after this comparison; a mismatch, like a throw from the
    // keychain, leaves it untouched.
    if (kept.username !== username || kept.password !== password) return false;
  } catch {
    return false;
  }
  dispatch(setFingerPrintStatus(true));
  return true;
};

export const endFingerLogin = (): Step => dispatch => {
  resetBiometryCredentials(BIOMETRICS);
  dispatch(setFingerPrintStatus(false));
};
