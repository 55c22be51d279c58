import { backendCall, isObjectReply } from '../../api/backendCall';
import { plainClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import { number } from '../../api/record';
import { INTERVALS } from '../../resources/intervals';
import type { Step } from '../../store/types';
import { renewStoredPasswords } from '../credentials';
import { checkPassword } from '../signIn';

type Call = Pick<Parameters<typeof backendCall>[0], 'method' | 'url' | 'request'>;

/**
 * For calls whose answer a form waits for: one that never comes must not hold the user up for good.
 */
const options = { timeout: INTERVALS.extraLong };

/** Gives the status that the answer's body names, or false without a usable answer. */
const statusOf = (call: Call) =>
  backendCall({ ...call, accepts: isObjectReply, pick: body => body.status, reply: number });

/** Has a code mailed to the user; `step` tells the log which part of the form has asked. */
export const requestCode = (email: string, step: 'FirstStep' | 'SecondStep' | 'ThirdStep') =>
  statusOf({
    method: `users/forgot-password ${step}`,
    url: `${BASE_URL}users/forgot-password?email=${encodeURIComponent(email)}`,
    request: url => plainClient.get(url, options),
  });

export const checkCode = (email: string, code: string) =>
  statusOf({
    method: 'users/validate ForgotPasswordSecondStep',
    url: `${BASE_URL}users/validate`,
    request: url => plainClient.get(url, { ...options, params: { email, code } }),
  });

/**
 * Sets a new password. The code is as good as a password, so it is left out of the `url` that gets
 * logged.
 */
const resetPassword = (code: string, password: string) =>
  statusOf({
    method: 'users/reset-password ThirStep',
    url: `${BASE_URL}users/reset-password/`,
    request: url => plainClient.postForm(url + encodeURIComponent(code), { password }, options),
  });

type Reset = { email: string; code: string; password: string };

/**
 * Sets a new password by the mailed code. A code works once, so a refused one may have done its
 * work in a try whose answer got lost. If it was spent otherwise, a new one is mailed, except for
 * an account that is gone.
 */
export const setNewPassword =
  ({ email, code, password }: Reset): Step<Promise<'done' | 'newCode' | 'noAccount' | 'failed'>> =>
  async dispatch => {
    const status = await dispatch(resetPassword(code, password));
    if (status !== 200 && status !== 404) return 'failed';
    const isSet = () => dispatch(checkPassword(email, password, 'ThirdStep'));
    if (status === 200 || (await isSet()) === 'right') {
      dispatch(renewStoredPasswords(email, password));
      return 'done';
    }
    const next = await dispatch(requestCode(email, 'ThirdStep'));
    if (next === 200) return 'newCode';
    return next === 404 ? 'noAccount' : 'failed';
  };
