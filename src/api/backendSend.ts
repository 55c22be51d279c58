import type { UnknownAction } from '@reduxjs/toolkit';
import type { AxiosRequestConfig } from 'axios';
import type { Step } from '../store/types';
import { backendCall, type Call } from './backendCall';
import { apiClient } from './client';
import { BASE_URL } from './config';
import { watchUser } from './formerUser';

type Sent<Value> = Omit<Call<Value>, 'url' | 'request' | 'sent'> & {
  /** Below the backend's address. */
  path: string;
  verb?: 'get' | 'post' | 'put' | 'patch' | 'delete';
  /** Goes out as JSON, unless it is a form or a text already. */
  body?: object | string;
  /** Goes out as a form. */
  fields?: object;
  /** The error log may hold the body, too. */
  logsBody?: boolean;
  /** Takes what the reply holds to its slice, unless it is for the phone's former user. */
  into?: (value: Value) => UnknownAction | Step;
  options?: AxiosRequestConfig;
};

/** A form as one text, for the calls that read no other. */
export const asFormText = (fields: Record<string, string | number>) => ({
  body: Object.entries(fields)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&'),
  options: { headers: { 'content-type': 'application/x-www-form-urlencoded' } },
});

const multipart = { 'content-type': 'multipart/form-data' };

/**
 * Changes something on the backend. Gives true, or what the reply holds when it is described, and
 * false when it was not done.
 */
export const backendSend =
  <Value = boolean>({
    path,
    verb = 'post',
    body,
    logsBody,
    fields,
    into,
    options,
    ...call
  }: Sent<Value>): Step<Promise<Value | false>> =>
  async (dispatch, getState) => {
    const isStillSignedIn = watchUser(getState);
    const value = await dispatch(
      backendCall<Value>({
        ...call,
        url: BASE_URL + path,
        sent: logsBody ? body : undefined,
        request: url =>
          apiClient.request({
            signal: call.signal,
            ...options,
            url,
            method: verb,
            data: fields ?? body,
            headers: fields ? multipart : options?.headers,
          }),
      }),
    );
    if (!into || value === false) return value;
    if (!isStillSignedIn()) return false;
    dispatch(into(value));
    return value;
  };
