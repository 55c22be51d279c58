import { backendCall } from '../../api/backendCall';
import { plainClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import type { Step } from '../../store/types';

type Call = Omit<Parameters<typeof backendCall>[0], 'onFailure'>;

/** The answer's own status, or false when there was no usable answer. */
const statusOf =
  (call: Call): Step<Promise<unknown>> =>
  async dispatch => {
    const body = await dispatch(backendCall<{ status?: unknown }>({ ...call, onFailure: 'log' }));
    return body ? body.status : false;
  };

/** Has a code mailed to the user; `step` names who asked in the log. */
export const requestCode = (email: string, step: 'FirstStep' | 'SecondStep') =>
  statusOf({
    method: `users/forgot-password ${step}`,
    url: `${BASE_URL}users/forgot-password?email=${encodeURIComponent(email)}`,
    request: url => plainClient.get(url),
  });

export const checkCode = (email: string, code: string) =>
  statusOf({
    method: 'users/validate ForgotPasswordSecondStep',
    url: `${BASE_URL}users/validate`,
    request: url => plainClient.get(url, { params: { email, code } }),
  });

/** The code is as good as a password, so it joins the address only when that is sent. */
export const resetPassword = (code: string, password: string) =>
  statusOf({
    method: 'users/reset-password ThirStep',
    url: `${BASE_URL}users/reset-password/`,
    request: url => plainClient.postForm(url + encodeURIComponent(code), { password }),
  });
