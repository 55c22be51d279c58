import { deviceInfo } from '../platform/deviceInfo';
import { platformName } from '../platform/platformName';
import { INTERVALS } from '../resources/intervals';
import type { Step } from '../store/types';
import type { ActivityId } from './activities';
import { apiClient } from './client';
import { BASE_URL } from './config';
import { note } from './note';
import { redact } from './redact';

type ErrorRecord = { method?: string; payload?: string; error?: string };
type ActionRecord = { activityId: ActivityId; payload?: string | null };

/** Characters. A reply that can't be read may hold megabytes, and everybody's positions. */
const LONGEST = 4000;

const safe = (text?: string | null) => (text ? redact(text.slice(0, LONGEST)) : (text ?? null));

const send = async (path: string, body?: object) => {
  try {
    return await apiClient.post(BASE_URL + path, body, { timeout: INTERVALS.longer });
  } catch (failure) {
    note(`${path} failed`, failure);
  }
};

let last: ReturnType<typeof send> | undefined;

/**
 * Sends a record and forgets it: logging never troubles the one who logs. The records go one after the
 * other, for a phone has few connections, and on a weak signal the user's own calls would wait for one.
 */
const post = (path: string, body?: object) => {
  const sent = (last ? last.then(() => send(path, body)) : send(path, body)).finally(() => {
    if (last === sent) last = undefined;
  });
  last = sent;
  return sent;
};

const sender = () => ({ platform: platformName(), version: deviceInfo.appVersion() });

/** Posts a failed operation to the backend's error log. */
export const log =
  ({ method, payload, error }: ErrorRecord): Step<Promise<void>> =>
  async (_dispatch, getState) => {
    await post('log/error', {
      userId: getState().userReducer.data.id ?? null,
      method: method ?? null,
      payload: safe(payload),
      error: safe(error),
      ...sender(),
    });
  };

/** Posts what the user did to the backend's activity log. */
export const logAction =
  ({ activityId, payload }: ActionRecord): Step<Promise<void>> =>
  async (_dispatch, getState) => {
    const userId = getState().userReducer.data.id;
    await post('log/action', { userId, activityId, payload: safe(payload), ...sender() });
  };

export const logLogin = (): Step<Promise<void>> => async () => {
  const reply = await post('users/log-login');
  if (reply) note('Login logged', { status: reply.status, body: reply.data });
};

/** 1 when the Swedish topographic map is chosen, 0 when another one replaces it. */
export const logSweedishMaps =
  (status: number): Step<Promise<void>> =>
  async () => {
    await post('users/log-map', { status });
  };
