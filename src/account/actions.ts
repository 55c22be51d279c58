import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { signedOut } from '../store/makeReducer';
import type { Step } from '../store/types';
import { startBackgroundLocation } from '../tracking/backgroundLocation';
import { KEYCHAIN_SERVICES, resetBiometryCredentials, setBiometryCredentials } from './credentials';
import type { UserRecord } from './records';
import { storeCredentials, storeUser } from './setters';

export * from './profileActions';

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
