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

/** What came of an answer to somebody: true when it was taken, false when refused, else nobody knows. */
export type Verdict = boolean | undefined;

/** Answers an invitation or a request, which may have been answered elsewhere or withdrawn. */
export const sendAnswer =
  <Value>({
    accepts = isStatus200Reply,
    options,
    ...sent
  }: Parameters<typeof backendSend<Value>>[0]): Step<Promise<Verdict>> =>
  async dispatch => {
    let isRefused = false;
    const call = backendSend({
      ...sent,
      // A refusal may also come as an HTTP error; from 500 on, the backend may have done its work.
      options: { ...options, validateStatus: status => status < 500 },
      accepts: reply => {
        isRefused = !accepts(reply);
        return !isRefused;
      },
    });
    return (await dispatch(call)) !== false || (isRefused ? false : undefined);
  };
