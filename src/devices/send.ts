import { backendCall, isObjectReply } from '../api/backendCall';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import type { Step } from '../store/types';

/**
 * How a change at a tracker went: 200 it is done, 202 the tracker was out of reach and the change
 * waits for it, anything else is a failure.
 */
export type DeviceReply = { status: number };

const FAILED: DeviceReply = { status: 400 };

type Sent = {
  /** The operation's name in the error log. */
  method: string;
  path: string;
  body?: object;
  verb?: 'put' | 'post';
};

export const send =
  ({ method, path, body, verb = 'put' }: Sent): Step<Promise<DeviceReply>> =>
  async dispatch => {
    const call = backendCall<DeviceReply>({
      method,
      url: BASE_URL + path,
      sent: body,
      request: url => apiClient[verb](url, body),
      accepts: reply => isObjectReply(reply) && [200, 202].includes(Number(reply.data.status)),
      onFailure: 'log',
    });
    return (await dispatch(call)) || FAILED;
  };
