/*
 * Holds the requests about the signed-in user: his record and settings, the push token, feedback,
 * positions and alarms. Those that go through backendCall get false for a failure, and the store
 * is changed only after an accepted answer. The functions that use apiClient directly have no such
 * net: a failed request rejects, and their caller has to deal with it.
 */
import { backendCall, isObjectReply } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { platformName } from '../platform/platformName';
import type { Step } from '../store/types';
import { accountRecord, type UserRecord } from './records';
import { changeUserSetting, setUserAlarms, storeUser } from './setters';

type Reply = { status: number; data: unknown };

/** So that no cache on the way answers in the backend's place. */
const now = () => `time=${Date.now()}`;
/**
 * Tests the status of the reply itself, not a status member inside its body.
 */
const isStatus200 = ({ status }: Reply) => status === 200;

/**
 * The whole body goes to accountRecord, and the record made from it goes into the store through
 * storeUser.
 */
export const getUser = () =>
  backendRead({
    method: 'getUser',
    path: 'users/profile',
    isFresh: true,
    pick: body => body,
    reply: accountRecord,
    into: storeUser,
  });

/** A change of one member of the account's record, like "language". */
export const updateUserSetting =
  (setting: keyof UserRecord, value: string | number | null): Step<Promise<void>> =>
  async dispatch => {
    const body = await dispatch(
      backendCall({
        method: 'updateUserSetting',
        url: `${BASE_URL}users/update-setting?${now()}`,
        request: url => apiClient.put(url, { setting, value }),
        accepts: isStatus200,
      }),
    );
    // Compared with false itself, because an accepted answer may have an empty body. After a
    // failure the store keeps the old value, in line with the backend.
    if (body !== false) dispatch(changeUserSetting({ setting, value }));
  };

/** How the user answered the question whether he likes the app. */
export type ReviewResult = { version: string; date: Date; result: boolean; extra?: string };

export const updateUserReview =
  (value: ReviewResult): Step<Promise<void>> =>
  async dispatch => {
    const body = await dispatch(
      backendCall<{ review?: string }>({
        method: 'updateUserReview',
        url: `${BASE_URL}users/update-review`,
        request: url => apiClient.put(url, { value, platform: platformName() }),
        accepts: isStatus200,
        onFailure: 'log',
      }),
    );
    if (body === false) return;
    // Stores the review as the backend gives it back, not the value sent. Without one in the
    // answer an empty object is stored, so the setting is neither null nor undefined.
    dispatch(changeUserSetting({ setting: 'review', value: body?.review ?? {} }));
  };

/** From now on the backend sends this user's push messages to this phone. */
export const saveToken =
  (token: string): Step<Promise<void>> =>
  async dispatch => {
    // The time makes each url differ from the one before. The outcome of the call is not passed
    // on: the promise resolves without a value after a refusal too.
    const url = `${BASE_URL}users/set-device-token?${now()}`;
    const request = (to: string) => apiClient.postForm(to, { token });
    await dispatch(backendCall({ method: 'saveToken', url, request }));
  };

export const deleteToken = (): Step<Promise<void>> => async (dispatch, getState) => {
  const { token } = getState().userReducer;
  // Without a token in the store there is nothing to take back, so no request is sent.
  if (!token) return;
  const url = `${BASE_URL}users/delete-device-token`;
  // A delete call has no argument for a body; it travels as data in the request's config.
  const request = (to: string) => apiClient.delete(to, { data: { token } });
  await dispatch(backendCall({ method: 'deleteToken', url, request }));
};

/** True when the message has arrived. */
export const sendFeedbackMessage =
  (message: string): Step<Promise<boolean>> =>
  async dispatch => {
    const url = `${BASE_URL}users/feedback`;
    const request = (to: string) => apiClient.postForm(to, { message });
    // Without "as const" the type of 'log' would widen to string and no longer fit a fixed set of
    // choices.
    const call = { method: 'sendFeedbackMessage', url, request, onFailure: 'log' } as const;
    return (await dispatch(backendCall(call))) !== false;
  };

/** Tells the maker why a tracker could not be registered. */
export const sendDeviceRegisterError =
  ({ IMEI, error }: { IMEI: string; error: string }): Step<Promise<boolean>> =>
  async dispatch => {
    const url = `${BASE_URL}users/device-register-error`;
    const request = (to: string) => apiClient.postForm(to, { error, IMEI });
    const body = await dispatch(backendCall({ method: 'sendDeviceRegisterError', url, request }));
    // True means that the report was accepted; what the body says is not looked at.
    return body !== false;
  };

/** A fix as the location service gives it, with the time of sending. */
export type SentFix = {
  coords: { latitude: number; longitude: number; accuracy?: number | null };
  timestamp: number | string;
  battery: { level: number };
};

export const saveUserLocation =
  (fix: SentFix): Step<Promise<void>> =>
  async dispatch => {
    const url = `${BASE_URL}users/save-position2`;
    // The backend gets a list, even though each call sends a single fix.
    const request = (to: string) => apiClient.post(to, { location: [fix] });
    // Only the exact text OK counts as saved; an object fails, even one with a good status inside.
    const accepts = ({ data }: Reply) => data === 'OK';
    await dispatch(backendCall({ method: 'saveUserLocation', url, request, accepts }));
  };

/** The Swedish maps are paid by the number of their tiles. */
export const updateMapBundleCalls =
  (calls: number): Step<Promise<void>> =>
  async () => {
    // The number goes into the query, and the request has no body.
    await apiClient.post(`${BASE_URL}users/log-map-calls?calls=${calls}`);
  };

export const getAlarms =
  (fromTime: string | number): Step<Promise<void>> =>
  async (dispatch, getState) => {
    // The id is kept to be compared after the answer. If user 1 asks and user 2 signs in
    // meanwhile, 2 differs from 1 and the alarms are dropped instead of being shown to the wrong
    // person.
    const { id, JSESSIONID } = getState().userReducer.data;
    const params = { fromTime, JSESSIONID, time: Date.now() };
    const reply = await apiClient.get(`${BASE_URL}alarms`, { params });
    if (isObjectReply(reply) && getState().userReducer.data.id === id)
      dispatch(setUserAlarms(reply.data));
  };
