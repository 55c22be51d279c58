/*
 * Tests a password by a sign-in request, deletes the account, and then signs out on the phone. The
 * two requests are separate: deleteAccount sends no password, so its caller has to wait for a true
 * from confirmPassword first. When the deletion fails, the user in the store and the open screen
 * stay as they are.
 */
import { backendCall, describeFailure, isObject, isObjectReply } from '../../api/backendCall';
import { apiClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import { log } from '../../api/log';
import { navigationRef } from '../../resources/navigation';
import type { Step } from '../../store/types';
import { stopBackgroundLocation } from '../../tracking/backgroundLocation';
import { logout, setUser } from '../actions';

const withCredentials = { withCredentials: true };

/** Asks the backend by a sign-in, for nobody else knows. Nothing when there was no answer. */
export const confirmPassword =
  (password: string): Step<Promise<boolean | undefined>> =>
  async (dispatch, getState) => {
    const { email } = getState().userReducer.data;
    try {
      const fields = { email, password };
      return isObjectReply(
        await apiClient.postForm(`${BASE_URL}users/login`, fields, withCredentials),
      );
    } catch (failure) {
      // Ends without a return, so the caller gets undefined and can tell a failed request from a
      // refusal, which gives false.
      dispatch(log({ method: 'users/login Delete account', error: describeFailure(failure) }));
    }
  };

/**
 * The reset leaves SplashScreen as the only route, so going back cannot lead to a screen of the
 * deleted account.
 */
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
    // The status read here is the one inside the body: { status: 204 } passes, { status: 500 } or
    // a plain text does not.
    accepts: ({ data }) => isObject(data) && (data.status === 200 || data.status === 204),
    onFailure: 'log',
  });
  if (!(await dispatch(call))) return false;
  dispatch(signOutForGood());
  return true;
};
