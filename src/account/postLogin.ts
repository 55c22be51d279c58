import { plainClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { INTERVALS } from '../resources/intervals';

export const LOGIN_URL = `${BASE_URL}users/login`;

/** A connection that is there but carries nothing would otherwise be waited for without end. */
const timeout = INTERVALS.extraLong;

let underWay = new AbortController();

/**
 * The one call that opens a session. It goes past the shared client, whose rules are for those who are
 * signed in.
 */
export const postLogin = (fields: object) => {
  const options = { withCredentials: true, timeout, signal: underWay.signal };
  return plainClient.postForm(LOGIN_URL, fields, options);
};

/** After signing out: a session that comes late would take the place of the next user's. */
export const dropLogins = () => {
  underWay.abort();
  underWay = new AbortController();
};
