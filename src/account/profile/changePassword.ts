import { backendCall, isStatus200Reply } from '../../api/backendCall';
import { apiClient } from '../../api/client';
import { BASE_URL } from '../../api/config';
import type { Step } from '../../store/types';
import { setCredentials } from '../actions';
import { renewStoredPasswords } from '../storedPasswords';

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
      onFailure: 'log',
    });
    if (!(await dispatch(call))) return false;
    // Nothing of somebody who has signed out meanwhile is stored again.
    if (getState().userReducer.data.id === data.id) {
      dispatch(setCredentials(credentials.username, password));
      dispatch(renewStoredPasswords(credentials.username, password));
    }
    return true;
  };
