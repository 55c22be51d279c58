import { isRefused } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { note } from '../api/note';
import { oneStepAtATime } from '../api/oneAtATime';
import { anything, list, text } from '../api/record';
import { redact } from '../api/redact';
import { withTime } from '../api/withTime';
import { downloads } from '../platform/downloads';
import { keptPhotos } from '../platform/keptPhotos';
import { platformName } from '../platform/platformName';
import { push } from '../platform/push';
import { crashed, signedOut } from '../store/makeReducer';
import { saveState } from '../store/persistence';
import type { Step } from '../store/types';
import { startBackgroundLocation } from '../tracking/backgroundLocation';
import { KEYCHAIN_SERVICES, resetBiometryCredentials, setBiometryCredentials } from './credentials';
import { dropLogins } from './postLogin';
import { accountRecord, type UserRecord } from './records';
import {
  changeUserSetting,
  setUnsentOf,
  setUserAlarms,
  storeCredentials,
  storeUser,
} from './setters';

/** Remembers who signs in. The password goes to the phone's secure store alone. */
export const setCredentials =
  (username: string, password: string): Step =>
  dispatch => {
    setBiometryCredentials(username, password, KEYCHAIN_SERVICES.SESSION);
    dispatch(storeCredentials({ username }));
  };

/** Stores the user's record and starts to follow his position, unless `startsLocation` is false. */
export const setUser =
  (user: UserRecord, startsLocation = true): Step<{ type: string }> =>
  (dispatch, getState) => {
    const inBackground = getState().userReducer.backgroundGeoLocationActive;
    if (startsLocation) dispatch(startBackgroundLocation({ user, inBackground }));
    return dispatch(storeUser(user));
  };

/** Ends what this phone does for the user, and deletes the chat files that he has opened. */
const letGo = () => {
  dropLogins();
  downloads.forgetAll();
  push.dropToken().catch(failure => note('Push messages may still come', failure));
};

/**
 * Removes everything about the user from this phone, except the trackers that he has begun to pay
 * for. Photos that were never sent are files beside the store.
 */
export const forgetUser = (): Step => (dispatch, getState) => {
  letGo();
  const { orders } = getState().subscriptionReducer;
  keptPhotos.forgetAll(orders.flatMap(({ photo }) => photo ?? []));
  dispatch(signedOut());
  // Saved at once: some slices are otherwise written only when the app is left, so this user's
  // trails would wait for the next one.
  saveState();
};

/** Forgets the user and his password, without which the app can't sign him in again by itself. */
export const logout = (): Step => dispatch => {
  resetBiometryCredentials(KEYCHAIN_SERVICES.SESSION);
  dispatch(forgetUser());
};

/**
 * Signs out a user whom the backend refuses, as it does after he has changed his password on another phone.
 * What he has not sent yet exists nowhere else, and waits here until he or somebody else signs in.
 */
export const signOutRefused = (): Step => (dispatch, getState) => {
  resetBiometryCredentials(KEYCHAIN_SERVICES.SESSION);
  letGo();
  dispatch(setUnsentOf(getState().userReducer.data.id ?? 0));
  dispatch(crashed());
  dispatch(setUser({}, false));
  saveState();
};

export const logoutAction = (): Step<Promise<void>> => async () => {
  await apiClient.delete(`${BASE_URL}users/logout`).catch(() => undefined);
};

type Reply = { status: number; data: unknown };

/**
 * True when the call has worked. The backend then answers with any body, so only a refusal can be
 * recognised.
 */
const isDone = ({ status, data }: Reply) => status === 200 && !isRefused(data);

export const getUser = () =>
  backendRead({
    method: 'getUser',
    path: 'users/profile',
    isFresh: true,
    pick: body => body,
    reply: accountRecord,
    into: storeUser,
  });

/**
 * Changes one member of the account's record, like "language". True when the backend has stored it.
 */
export const updateUserSetting = (setting: keyof UserRecord, value: string | number | null) =>
  backendSend({
    method: 'updateUserSetting',
    verb: 'put',
    path: withTime('users/update-setting'),
    body: { setting, value },
    accepts: isDone,
    into: () => changeUserSetting({ setting, value }),
  });

/** The user's answer to the question whether he likes the app. */
export type ReviewResult = { version: string; date: Date; result: boolean; extra?: string };

export const updateUserReview = (value: ReviewResult) =>
  backendSend({
    method: 'updateUserReview',
    verb: 'put',
    path: 'users/update-review',
    body: { value, platform: platformName() },
    accepts: isDone,
    pick: answer => answer.review ?? '{}',
    reply: text,
    into: review => changeUserSetting({ setting: 'review', value: review }),
  });

/** Sends the user's feedback. True when the message has arrived. */
export const sendFeedbackMessage = (message: string) =>
  backendSend({ method: 'sendFeedbackMessage', path: 'users/feedback', fields: { message } });

/** Tells the maker why a tracker could not be registered. */
export const sendDeviceRegisterError = ({ IMEI, error }: { IMEI: string; error: string }) =>
  backendSend({
    method: 'sendDeviceRegisterError',
    path: 'users/device-register-error',
    // The reason may be a whole reply.
    fields: { IMEI, error: redact(error) },
  });

/** A fix as the location service gives it, with the time of sending as ISO text. */
type SentFix = {
  coords: { latitude: number; longitude: number; accuracy?: number | null };
  timestamp: string;
  battery?: { level: number };
};

export const saveUserLocation = (fix: SentFix) =>
  oneStepAtATime(
    'saveUserLocation',
    backendSend({
      method: 'saveUserLocation',
      path: 'users/save-position2',
      body: { location: [fix] },
      accepts: ({ data }) => data === 'OK',
    }),
  );

/** Reports how many map tiles were loaded: the Swedish maps are paid by that number. */
export const updateMapBundleCalls =
  (calls: number): Step<Promise<void>> =>
  async () => {
    await apiClient.post(`${BASE_URL}users/log-map-calls?calls=${calls}`);
  };

export const getAlarms = (fromTime: string | number) =>
  backendRead({
    method: 'getAlarms',
    path: `alarms?fromTime=${encodeURIComponent(fromTime)}`,
    inSession: true,
    pick: body => body,
    reply: list(anything),
    into: setUserAlarms,
  });
