import { describeFailure } from '../api/backendCall';
import { apiClient } from '../api/client';
import { watchUser } from '../api/formerUser';
import { log } from '../api/log';
import { INTERVALS } from '../resources/intervals';
import type { Step } from '../store/types';
import { setUser } from './actions';
import { sessionPassword } from './credentials';
import { LOGIN_URL, postLogin } from './postLogin';
import { accountRecord } from './records';
import { readRefusals } from './refusals';
import { setUserReLoggedIn } from './setters';

/**
 * `reLoggedIn` counts refusals from -1. At this number a round of sign-ins ends, and the next one
 * begins after a rest.
 */
const LAST_REFUSAL = 3;
const REST_MS = 5 * INTERVALS.minute;
/**
 * For this long the last outcome is given again. A backend in trouble is not asked at every
 * refresh, and a request that still went out with the old session needs no sign-in of its own.
 */
const PAUSE_MS = INTERVALS.medium;

let last = { at: Number.NEGATIVE_INFINITY, hasWorked: false, wasRefused: false };

const signInAgain = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  const { data, credentials, reLoggedIn } = getState().userReducer;
  const isStillSignedIn = watchUser(getState);
  const isRoundOver = reLoggedIn >= LAST_REFUSAL;
  const pause = isRoundOver && last.wasRefused ? REST_MS : PAUSE_MS;
  if (performance.now() - last.at < pause) return last.hasWorked;
  if (!(Number(data.id) > 0) || !credentials.username) return false;
  const password = await sessionPassword();
  if (!password || !isStillSignedIn()) return false;

  const fail = (error: string, wasRefused = false) => {
    last = { at: performance.now(), hasWorked: false, wasRefused };
    dispatch(log({ method: 'reLogin', payload: JSON.stringify({ url: LOGIN_URL }), error }));
    return false;
  };

  apiClient.defaults.withCredentials = true;
  try {
    const fields = { email: credentials.username, password };
    const { data: body } = await postLogin(fields);
    if (!isStillSignedIn()) return false;
    const user = accountRecord(body);
    if (user) {
      last = { at: performance.now(), hasWorked: true, wasRefused: false };
      dispatch(setUser(user));
      return true;
    }
    const wasRefused = readRefusals(body).length > 0;
    if (wasRefused) dispatch(setUserReLoggedIn(isRoundOver ? 0 : reLoggedIn + 1));
    return fail(JSON.stringify(body), wasRefused);
  } catch (failure) {
    return isStillSignedIn() && fail(describeFailure(failure));
  }
};

let signingIn: Promise<boolean> | undefined;

/**
 * Signs in again without a question when the backend has lost the session; true when that has
 * worked. All requests that were refused wait for the same attempt.
 */
export const reLogin = (): Step<Promise<boolean>> => dispatch => {
  signingIn ??= dispatch(signInAgain()).finally(() => {
    signingIn = undefined;
  });
  return signingIn;
};
