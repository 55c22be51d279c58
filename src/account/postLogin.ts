import { plainClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { INTERVALS } from '../resources/intervals';

export const LOGIN_URL = `${BASE_URL}users/login`;

/** Ends the wait on a connection that is there but carries nothing. */
const timeout = INTERVALS.extraLong;

let underWay = new AbortController();

/**
 * The one call that opens a session. The shared client doesn't send it, as its rules are for users
 * who are signed in.
 */
export const postLogin = (fields: object) => {
  const options = { withCredentials: true, timeout, signal: underWay.signal };
  return plainClient.postForm(LOGIN_URL, fields, options);
};

/**
 * Cancels sign-ins that are under way, for signing out: a session that comes late would take the
 * place of the next user's.
 */
export const dropLogins = () => {
  underWay.abort();
  underWay = new AbortController();
};
