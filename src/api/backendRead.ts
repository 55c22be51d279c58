import type { UnknownAction } from '@reduxjs/toolkit';
import type { AxiosRequestConfig } from 'axios';
import { INTERVALS } from '../resources/intervals';
import type { RootState, Step } from '../store/types';
import { backendCall, type Call } from './backendCall';
import { apiClient } from './client';
import { BASE_URL } from './config';
import { oneAtATime } from './oneAtATime';
import { noteAnswer } from './readOutcomes';
import { withTime } from './withTime';

type Read<Value> = Pick<Call<Value>, 'method' | 'hidesQuery' | 'accepts' | 'pick'> & {
  reply: NonNullable<Call<Value>['reply']>;
  /**
   * Below the backend's address. What is read for the open team, hunt or group names it by a function
   * of the store: the reply is dropped when another one was opened meanwhile, and nothing is asked
   * for while there is none.
   */
  path: string | ((state: RootState) => string | false);
  /** Sends the time along, so that no cache answers. */
  isFresh?: boolean;
  /** The older lists want the session's id in their address, too. */
  inSession?: boolean;
  /** Puts the reply into its slice. */
  into?: (value: Value) => UnknownAction | Step;
  options?: AxiosRequestConfig;
};

/**
 * Reads something of the signed-in user and gives it back, or false. However often it is asked for,
 * only one request is under way, and one more follows. A reply of the wrong kind goes to the error log
 * and leaves the slice alone. So does one that comes too late: the next user of the phone must not see
 * it.
 */
export const backendRead =
  <Value>({
    path,
    isFresh,
    inSession,
    pick = body => body.data,
    into,
    options,
    ...call
  }: Read<Value>): Step<Promise<Value | false>> =>
  async (dispatch, getState, priority) => {
    const address = () => (typeof path === 'string' ? path : path(getState()));
    const request = () => `${getState().userReducer.data.id} ${address()}`;
    // What is never answered must not keep the others waiting for long.
    const limit = priority && { timeout: INTERVALS.minute };

    const send = async (signal: AbortSignal) => {
      const [asked, to] = [request(), address()];
      if (to === false) return false;
      if (into) noteAnswer(call.method, { request: asked });
      const value = await dispatch(
        backendCall<Value>({
          ...call,
          pick,
          signal,
          url: BASE_URL + (isFresh || inSession ? withTime(to) : to),
          request: url =>
            apiClient.get(url, {
              onlyChanges: Boolean(into),
              ...limit,
              ...options,
              inSession,
              signal,
            }),
        }),
      );
      if (signal.aborted || request() !== asked) return false;
      if (into && value !== false) dispatch(into(value));
      if (into) noteAnswer(call.method, { request: asked, isGood: value !== false });
      return value;
    };

    // A slice has room for one answer, so two reads that fill the same one count as the same
    // request, whatever their address. Other answers go to those who asked, each for an address.
    const name = into ? call.method : `${call.method} ${address()}`;
    return oneAtATime(name, request, send, priority);
  };
