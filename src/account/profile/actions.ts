import { backendCall, isObject, isStatus200Reply } from '../../api/backendCall';
import { apiClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import { watchUser } from '../../api/formerUser';
import { INTERVALS } from '../../resources/intervals';
import { navigationRef } from '../../resources/navigation';
import type { Step } from '../../store/types';
import { stopBackgroundLocation } from '../../tracking/backgroundLocation';
import { logout, setCredentials, setUser } from '../actions';
import {
  getBiometryCredentials,
  KEYCHAIN_SERVICES,
  renewStoredPasswords,
  resetBiometryCredentials,
  sessionPassword,
  setBiometryCredentials,
} from '../credentials';
import { setFingerPrintStatus } from '../setters';
import { checkPassword } from '../signIn';

/**
 * For calls whose answer the user waits for: one that never comes must not hold him up for good.
 */
const options = { withCredentials: true, timeout: INTERVALS.extraLong };

/**
 * Changes the password. True when the account has it, even if the answer to the change got lost.
 */
export const changePassword =
  (password: string): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { credentials } = getState().userReducer;
    const isStillSignedIn = watchUser(getState);
    const call = backendCall({
      method: 'handleSubmitForm ChangePassword',
      url: `${BASE_URL}users/change-password`,
      request: async url => {
        const reply = await apiClient.postForm(url, { password }, options);
        // Throws the refusal, so that the log gets no more than its message and code.
        if (!isStatus200Reply(reply)) throw reply.data;
        return reply;
      },
    });
    const { username } = credentials;
    const isSet = async () =>
      isStillSignedIn() &&
      (await dispatch(checkPassword(username, password, 'ChangePassword'))) === 'right';
    if (!(await dispatch(call)) && !(await isSet())) return false;
    // Nothing is stored for a user who has signed out meanwhile.
    if (isStillSignedIn()) {
      dispatch(setCredentials(username, password));
      dispatch(renewStoredPasswords(username, password));
      // Waits until the password is written: the app may be closed at once, and the next start
      // needs it.
      await sessionPassword();
    }
    return true;
  };

/** Signs out after the account itself has been deleted. */
export const signOutForGood = (): Step => dispatch => {
  dispatch(logout());
  dispatch(setUser({}, false));
  dispatch(stopBackgroundLocation());
  navigationRef.reset({ index: 0, routes: [{ name: 'SplashScreen' }] });
};

/** Deletes the account. False when it is still there. */
export const deleteAccount = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  const isStillSignedIn = watchUser(getState);
  const call = backendCall({
    method: 'handleDeleteAccount',
    url: `${BASE_URL}users/trash/account`,
    request: url => apiClient.delete(url, options),
    accepts: ({ data }) => isObject(data) && (data.status === 200 || data.status === 204),
  });
  if (!(await dispatch(call))) return false;
  // Somebody else may have signed in since.
  if (isStillSignedIn()) dispatch(signOutForGood());
  return true;
};

const { BIOMETRICS, SESSION } = KEYCHAIN_SERVICES;

/** Stores the user's credentials for the finger. False unless they can then be read back. */
export const startFingerLogin = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  const { username } = getState().userReducer.credentials;
  try {
    const { password } = await getBiometryCredentials(SESSION);
    await setBiometryCredentials(username, password, BIOMETRICS);
    const kept = await getBiometryCredentials(BIOMETRICS);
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
