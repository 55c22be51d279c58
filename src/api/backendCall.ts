import type { AxiosResponse } from 'axios';
import type { Step } from '../store/types';
import { rememberAsker } from './formerUser';
import { log } from './log';
import type { Kind } from './record';

type Reply = Pick<AxiosResponse, 'status' | 'data'>;

export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** The backend refuses with status 200 and a text, so only an object counts as an answer. */
export const isObjectReply = ({ status, data }: Reply) => status === 200 && isObject(data);

/** A web page comes from a network that wants a sign-in first. */
const refusals = /(WebApplication|Security)Exception|400 Bad Request|Attempt to read|^\s*</;

/** Some calls answer with anything or nothing when they have done their work; a refusal stands out. */
export const isRefused = (body: unknown) =>
  typeof body === 'string' ? refusals.test(body) : isObject(body) && Number(body.status) >= 400;

export const isTakenReply = (reply: Reply) => isObjectReply(reply) && !isRefused(reply.data);

/** For calls whose HTTP status is always 200: the body's own `status` tells how the call went. */
export const isStatus200Reply = (reply: Reply) => isObjectReply(reply) && reply.data.status === 200;

export const describeFailure = (failure: unknown) => {
  const { message = 'error', code = '400' } = (failure ?? {}) as {
    message?: string;
    code?: string;
  };
  return JSON.stringify({ message, code });
};

export type Call<Value> = {
  /** The operation's name in the error log. */
  method: string;
  url: string;
  /** Keeps what stands behind the "?" of `url` out of the log: words that somebody searches for. */
  hidesQuery?: boolean;
  /** What was sent, when the log should hold it. */
  sent?: unknown;
  request: (url: string) => Promise<AxiosResponse>;
  /**
   * Which replies count as good. Without it a refusal is a failure; `isObjectReply` lets the caller
   * read the reason.
   */
  accepts?: (reply: Reply) => boolean;
  /** Takes out of the body what the caller wants; without it the caller gets the whole body. */
  pick?: (body: Record<string, unknown>) => unknown;
  /** Describes what `pick` gives. Without a description, any accepted reply gives true. */
  reply?: Kind<Value>;
  /** Ends the call when nobody waits for its answer any more. The call then gives false. */
  signal?: AbortSignal;
};

const done = () => true;

/**
 * Calls whose left-out entries were logged already: a list that comes every few seconds is logged
 * once.
 */
const reported = new Set<string>();

/**
 * Sends one call to the backend and gives what an accepted reply holds. It never rejects: a request
 * that fails, a reply that is not accepted and one of another kind go to the error log and give false.
 */
export const backendCall =
  <Value = boolean>({
    method,
    url,
    hidesQuery,
    sent,
    request,
    accepts = isTakenReply,
    pick = body => body,
    reply = done as never,
    signal,
  }: Call<Value>): Step<Promise<Value | false>> =>
  async (dispatch, getState) => {
    const end = rememberAsker(getState);
    const address = hidesQuery ? url.split('?')[0] : url;
    const payload = JSON.stringify({ url: address, data: sent });
    const report = (error: string) => dispatch(log({ method, payload, error }));
    try {
      const answer = await request(url);
      const leftOut: unknown[] = [];
      const value = accepts(answer) ? reply(pick(answer.data), leftOut) : undefined;
      if (value === undefined) report(JSON.stringify(answer.data));
      else if (leftOut.length && !reported.has(method)) {
        reported.add(method);
        report(JSON.stringify({ leftOut: leftOut.length, first: leftOut[0] }));
      }
      return value ?? false;
    } catch (failure) {
      if (!signal?.aborted) report(describeFailure(failure));
      return false;
    } finally {
      end();
    }
  };
