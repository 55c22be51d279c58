import type { AxiosResponse } from 'axios';
import type { Step } from '../store/types';
import { log } from './log';

type Reply = Pick<AxiosResponse, 'status' | 'data'>;

export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** The backend refuses with status 200 and a text, so only an object counts as an answer. */
export const isObjectReply = ({ status, data }: Reply) => status === 200 && isObject(data);

/** For calls whose body tells by its own `status` how it went. */
export const isStatus200Reply = (reply: Reply) => isObjectReply(reply) && reply.data.status === 200;

export const describeFailure = (failure: unknown) => {
  const { message = 'error', code = '400' } = (failure ?? {}) as {
    message?: string;
    code?: string;
  };
  return JSON.stringify({ message, code });
};

type Call = {
  /** The operation's name in the error log. */
  method: string;
  url: string;
  /** What was sent, when the log should hold it. */
  sent?: unknown;
  request: (url: string) => Promise<AxiosResponse>;
  accepts?: (reply: Reply) => boolean;
  /** When the request itself fails: "reject" leaves it to the caller, "log" gives false instead. */
  onFailure?: 'reject' | 'logAndReject' | 'log';
};

/**
 * Sends one call to the backend and gives the body of an accepted reply. A reply that is not
 * accepted goes to the error log and gives false.
 */
export const backendCall =
  <Body>({
    method,
    url,
    sent,
    request,
    accepts = isObjectReply,
    onFailure = 'reject',
  }: Call): Step<Promise<Body | false>> =>
  async dispatch => {
    const payload = JSON.stringify(sent === undefined ? { url } : { url, body: sent });
    try {
      const reply = await request(url);
      if (accepts(reply)) return reply.data;
      dispatch(log({ method, payload, error: JSON.stringify(reply.data) }));
      return false;
    } catch (failure) {
      if (onFailure !== 'reject')
        dispatch(log({ method, payload, error: describeFailure(failure) }));
      if (onFailure !== 'log') throw failure;
      return false;
    }
  };
