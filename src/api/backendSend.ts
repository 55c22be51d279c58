import type { AxiosRequestConfig } from 'axios';
import { backendCall, type Call } from './backendCall';
import { apiClient } from './client';
import { BASE_URL } from './config';

type Sent<Value> = Omit<Call<Value>, 'url' | 'request' | 'sent'> & {
  /** Below the backend's address. */
  path: string;
  verb?: 'post' | 'put' | 'delete';
  /** Goes out as JSON, unless it is a form already. */
  body?: object;
  /** Goes out as a form. */
  fields?: object;
  /** The error log may hold the body, too. */
  logsBody?: boolean;
  options?: AxiosRequestConfig;
};

const multipart = { 'content-type': 'multipart/form-data' };

/**
 * Changes something on the backend. Gives true, or what the reply holds when it is described, and
 * false when it was not done.
 */
export const backendSend = <Value = boolean>({
  path,
  verb = 'post',
  body,
  logsBody,
  fields,
  options,
  ...call
}: Sent<Value>) =>
  backendCall<Value>({
    ...call,
    url: BASE_URL + path,
    sent: logsBody ? body : undefined,
    request: url =>
      apiClient.request({
        ...options,
        url,
        method: verb,
        data: fields ?? body,
        headers: fields && multipart,
      }),
  });
