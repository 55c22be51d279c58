import type { Step } from '../store/types';
import { isObject, isStatus200Reply } from './backendCall';
import { backendSend } from './backendSend';

type Sent = Omit<Parameters<typeof backendSend>[0], 'method' | 'path' | 'verb'>;

/**
 * Tells why something was not done. Gives 200, or the status with which the backend has refused;
 * nothing when no answer came or the backend gave no reason.
 */
export const backendOutcome =
  (
    method: string,
    path: string,
    verb: 'get' | 'post' = 'post',
    { accepts = isStatus200Reply, options, ...sent }: Sent = {},
  ): Step<Promise<number | undefined>> =>
  async dispatch => {
    let refusal: number | undefined;
    const call = backendSend({
      ...sent,
      method,
      path,
      verb,
      // A refusal may also come as an HTTP error.
      options: { ...options, validateStatus: () => true },
      accepts: reply => {
        const { status, data } = reply;
        const reason = (isObject(data) && Number(data.status)) || status;
        // A refusal without a reason has status 200, too.
        refusal = reason && reason !== 200 ? reason : undefined;
        return accepts(reply);
      },
    });
    return (await dispatch(call)) ? 200 : refusal;
  };
