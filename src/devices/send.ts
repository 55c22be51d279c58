import { isObjectReply } from '../api/backendCall';
import { backendSend } from '../api/backendSend';
import { type Described, number, record } from '../api/record';
import type { Step } from '../store/types';

/**
 * How a change at a tracker went: 200 it is done, 202 the tracker was out of reach and the change
 * waits for it, anything else is a failure.
 */
const deviceReply = record({ status: number });
export type DeviceReply = Described<typeof deviceReply>;

type Sent = Pick<
  Parameters<typeof backendSend>[0],
  'method' | 'path' | 'body' | 'verb' | 'options'
>;

export const send =
  (call: Sent): Step<Promise<DeviceReply>> =>
  async dispatch => {
    const sent = backendSend({
      verb: 'put',
      ...call,
      logsBody: true,
      accepts: reply => isObjectReply(reply) && [200, 202].includes(Number(reply.data.status)),
      reply: deviceReply,
    });
    return (await dispatch(sent)) || { status: 400 };
  };
