import { describeFailure, isObjectReply } from '../api/backendCall';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { log } from '../api/log';
import { signedOut } from '../store/makeReducer';
import type { Step } from '../store/types';
import { startBackgroundLocation } from '../tracking/backgroundLocation';
import {
  KEYCHAIN_SERVICES,
  resetBiometryCredentials,
  sessionPassword,
  setBiometryCredentials,
} from './credentials';
import type { UserRecord } from './records';
import { setUserReLoggedIn, storeCredentials, storeUser } from './setters';

export * from './profileActions';
export * from './trackerActions';

/** The password goes to the phone's secure store alone. */
export const setCredentials =
  (username: string, password: string): Step =>
  dispatch => {
    setBiometryCredentials(username, password, KEYCHAIN_SERVICES.SESSION);
    dispatch(storeCredentials({ username }));
  };

/** A user who is signed in is also followed on the map, unless the caller has that done already. */
export const setUser =
  (user: UserRecord, startsLocation = true): Step<{ type: string }> =>
  (dispatch, getState) => {
    const inBackground = getState().userReducer.backgroundGeoLocationActive;
    if (startsLocation) dispatch(startBackgroundLocation({ user, inBackground }));
    return dispatch(storeUser(user));
  };

/** Without the password nothing can sign in again by itself. */
export const logout = (): Step => dispatch => {
  resetBiometryCredentials(KEYCHAIN_SERVICES.SESSION);
  dispatch(signedOut());
};

export const logoutAction = (): Step<Promise<void>> => async () => {
  await apiClient.delete(`${BASE_URL}users/logout`).catch(() => undefined);
};

/**
 * Signs in again without a question when the backend has lost the session. A refusal of this very
 * request starts the next attempt, so each counts on from the number at its own start.
 */
export const reLogin = (): Step<Promise<void>> => async (dispatch, getState) => {
  const { data, credentials, reLoggedIn } = getState().userReducer;
  const isStillSignedIn = () => getState().userReducer.data.id === data.id;
  if (!(Number(data.id) > 0) || !credentials.username) return;
  const password = await sessionPassword();
  if (!password || !isStillSignedIn()) return;

  const url = `${BASE_URL}users/login`;
  const fail = (error: string) => {
    dispatch(setUserReLoggedIn(reLoggedIn + 1));
    dispatch(log({ method: 'reLogin', payload: JSON.stringify({ url }), error }));
  };

  apiClient.defaults.withCredentials = true;
  try {
    const reply = await apiClient.postForm(url, { email: credentials.username, password });
    if (!isStillSignedIn()) return;
    if (!isObjectReply(reply)) return fail(JSON.stringify(reply.data));
    dispatch(setUser(reply.data));
    dispatch(setUserReLoggedIn(-1));
  } catch (failure) {
    if (isStillSignedIn()) fail(describeFailure(failure));
  }
};
