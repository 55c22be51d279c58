import type { UnknownAction } from '@reduxjs/toolkit';
import type { Step } from '../store/types';
import { backendCall, isObjectReply } from './backendCall';
import { apiClient } from './client';
import { BASE_URL } from './config';

type Body = Record<string, unknown>;
type Call = Parameters<typeof backendCall>[0];

type Read<Picked> = Pick<Call, 'method' | 'accepts' | 'onFailure'> & {
  path: string;
  /** The older lists want the session's id in their address, and the time so that no cache answers. */
  inSession?: boolean;
  /** Behind the time: "&name=value". */
  query?: string;
  /** What the body holds for us; as a rule its member `data`. */
  pick?: (body: Body) => unknown;
  /** Whether that is of the right kind; as a rule it must be a list. */
  fits?: (picked: never) => boolean;
  /** Makes the action that takes it to its slice. */
  into?: (picked: Picked) => UnknownAction;
};

export type ReadInto<Picked> = Read<Picked> & Required<Pick<Read<Picked>, 'into'>>;

const withSession = (url: string, id = '') =>
  url.replace('?', `?JSESSIONID=${encodeURIComponent(id)}&`);

/**
 * Reads something of the signed-in user and gives it back, or false. A reply of the wrong kind goes
 * to the error log and leaves the slice alone. So does one that comes after the user has signed out:
 * the next user of the phone must not see it.
 */
export const backendRead =
  <Picked>({
    path,
    inSession,
    query = '',
    pick = body => body.data,
    fits = Array.isArray,
    accepts = isObjectReply,
    into,
    ...call
  }: Read<Picked>): Step<Promise<Picked | false>> =>
  async (dispatch, getState) => {
    const { id, JSESSIONID } = getState().userReducer.data;
    const body = await dispatch(
      backendCall<Body>({
        ...call,
        // The log gets this address, so the session's id joins only when it is sent.
        url: BASE_URL + path + (inSession ? `?time=${Date.now()}${query}` : query),
        request: url => apiClient.get(inSession ? withSession(url, JSESSIONID) : url),
        accepts: reply => accepts(reply) && fits(pick(reply.data) as never),
      }),
    );
    if (!body || getState().userReducer.data.id !== id) return false;
    const picked = pick(body) as Picked;
    if (into) dispatch(into(picked));
    return picked;
  };
