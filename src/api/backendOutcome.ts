import type { Step } from '../store/types';
import { isObject, isStatus200Reply } from './backendCall';
import { backendSend } from './backendSend';

/**
 * Joins or invites. Gives 200, or the status with which the backend has refused; nothing when it gave
 * no reason.
 */
export const backendOutcome =
  (
    method: string,
    path: string,
    verb: 'get' | 'post' = 'post',
  ): Step<Promise<number | undefined>> =>
  async dispatch => {
    let refusal: number | undefined;
    const sent = backendSend({
      method,
      path,
      verb,
      // A refusal may also come as an HTTP error.
      options: { validateStatus: () => true },
      accepts: reply => {
        const { status, data } = reply;
        const reason = isObject(data) ? Number(data.status) : status;
        // Also a refusal without a reason comes with status 200.
        refusal = reason && reason !== 200 ? reason : undefined;
        return isStatus200Reply(reply);
      },
    });
    return (await dispatch(sent)) ? 200 : refusal;
  };
