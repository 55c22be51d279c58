import { backendCall, describeFailure, isObject, isStatus200Reply } from '../../api/backendCall';
import { apiClient, plainClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import { log } from '../../api/log';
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
import { accountRecord } from '../records';
import { setFingerPrintStatus } from '../setters';

/** True when the account has the new password. */
export const changePassword =
  (password: string): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { data, credentials } = getState().userReducer;
    const call = backendCall({
      method: 'handleSubmitForm ChangePassword',
      url: `${BASE_URL}users/change-password`,
      request: async url => {
        const reply = await apiClient.postForm(url, { password });
        // Thrown, so that the log gets no more than the refusal's message and code.
        if (!isStatus200Reply(reply)) throw reply.data;
        return reply;
      },
    });
    if (!(await dispatch(call))) return false;
    // Nothing of somebody who has signed out meanwhile is stored again.
    if (getState().userReducer.data.id === data.id) {
      dispatch(setCredentials(credentials.username, password));
      dispatch(renewStoredPasswords(credentials.username, password));
      // What can be read is written: whoever closes the app at once stays signed in.
      await sessionPassword();
    }
    return true;
  };

const withCredentials = { withCredentials: true };

/** Asks the backend by a sign-in, for nobody else knows. Nothing when there was no answer. */
export const confirmPassword =
  (password: string): Step<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const { email } = getState().userReducer.data;
    try {
      const fields = { email, password };
      const options = { ...withCredentials, timeout: INTERVALS.extraLong };
      const { data } = await plainClient.postForm(`${BASE_URL}users/login`, fields, options);
      return accountRecord(data) !== undefined;
    } catch (failure) {
      dispatch(log({ method: 'users/login Delete account', error: describeFailure(failure) }));
    }
  };

const signOutForGood = (): Step => dispatch => {
  dispatch(logout());
  dispatch(setUser({}, false));
  dispatch(stopBackgroundLocation());
  navigationRef.reset({ index: 0, routes: [{ name: 'SplashScreen' }] });
};

/** False when the account is still there. */
export const deleteAccount = (): Step<Promise<boolean>> => async dispatch => {
  const call = backendCall({
    method: 'handleDeleteAccount',
    url: `${BASE_URL}users/trash/account`,
    request: url => apiClient.delete(url, withCredentials),
    accepts: ({ data }) => isObject(data) && (data.status === 200 || data.status === 204),
  });
  if (!(await dispatch(call))) return false;
  dispatch(signOutForGood());
  return true;
};

const { BIOMETRICS, SESSION } = KEYCHAIN_SERVICES;

/** Keeps the credentials of this sign-in for the finger. False unless they are really there then. */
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
