import { isRefused } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { oneStepAtATime } from '../api/oneAtATime';
import { anything, list, text } from '../api/record';
import { withTime } from '../api/withTime';
import { downloads } from '../platform/downloads';
import { keptPhotos } from '../platform/keptPhotos';
import { platformName } from '../platform/platformName';
import { INTERVALS } from '../resources/intervals';
import { wait } from '../resources/utils/wait';
import { signedOut } from '../store/makeReducer';
import { saveState } from '../store/persistence';
import type { Step } from '../store/types';
import { startBackgroundLocation } from '../tracking/backgroundLocation';
import { KEYCHAIN_SERVICES, resetBiometryCredentials, setBiometryCredentials } from './credentials';
import { dropLogins } from './postLogin';
import { accountRecord, type UserRecord } from './records';
import { changeUserSetting, setUserAlarms, storeCredentials, storeUser } from './setters';

/** The password goes to the phone's secure store alone. */
export const setCredentials =
  (username: string, password: string): Step =>
  dispatch => {
    setBiometryCredentials(username, password, KEYCHAIN_SERVICES.SESSION);
    dispatch(storeCredentials({ username }));
  };

/** A user who is signed in is also followed on the map, unless the caller has that done already. */
export const setUser =
  (user: UserRecord, startsLocation = true): Step<{ type: string }> =>
  (dispatch, getState) => {
    const inBackground = getState().userReducer.backgroundGeoLocationActive;
    if (startsLocation) dispatch(startBackgroundLocation({ user, inBackground }));
    return dispatch(storeUser(user));
  };

/**
 * All of him that this phone has, but for the trackers that he has begun to pay. The photos of what was
 * never sent lie beside the store, and so do the files of his chats that he has opened.
 */
export const forgetUser = (): Step => (dispatch, getState) => {
  dropLogins();
  const { orders } = getState().subscriptionReducer;
  keptPhotos.forgetAll(orders.flatMap(({ photo }) => photo ?? []));
  downloads.forgetAll();
  dispatch(signedOut());
  // Some of it is else written only when the app is left: his trails would wait for the next user.
  saveState();
};

/** Without the password nothing can sign in again by itself. */
export const logout = (): Step => dispatch => {
  resetBiometryCredentials(KEYCHAIN_SERVICES.SESSION);
  dispatch(forgetUser());
};

export const logoutAction = (): Step<Promise<void>> => async () => {
  await apiClient.delete(`${BASE_URL}users/logout`).catch(() => undefined);
};

type Reply = { status: number; data: unknown };

/** These calls answer with any body when they have worked; only a refusal can be recognised. */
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

/** A change of one member of the account's record, like "language"; true when the backend has it. */
export const updateUserSetting = (setting: keyof UserRecord, value: string | number | null) =>
  backendSend({
    method: 'updateUserSetting',
    verb: 'put',
    path: withTime('users/update-setting'),
    body: { setting, value },
    accepts: isDone,
    into: () => changeUserSetting({ setting, value }),
  });

/** How the user answered the question whether he likes the app. */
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

/** From now on the backend sends this user's push messages to this phone. */
export const saveToken = (token: string) =>
  backendSend({
    method: 'saveToken',
    path: withTime('users/set-device-token'),
    fields: { token },
  });

/** False when the backend may still send messages to this phone. */
export const deleteToken = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  const { token } = getState().userReducer;
  const path = 'users/delete-device-token';
  const sent = backendSend({ method: 'deleteToken', verb: 'delete', path, body: { token } });
  return !token || dispatch(sent);
};

const LONGEST_PAUSE = 30 * INTERVALS.minute;

/**
 * For signing out: until the backend hears of it, the phone shows what others write to its former user.
 * Without a signal it is told again, ever more rarely. Whoever signs in meanwhile takes the address over.
 */
export const takeTokenBack = (): Step<Promise<void>> => async (dispatch, getState) => {
  for (let pause: number = INTERVALS.long; pause < LONGEST_PAUSE; pause *= 2) {
    if (await dispatch(deleteToken())) return;
    await wait(pause);
    if (getState().userReducer.data.id) return;
  }
};

/** True when the message has arrived. */
export const sendFeedbackMessage = (message: string) =>
  backendSend({ method: 'sendFeedbackMessage', path: 'users/feedback', fields: { message } });

/** Tells the maker why a tracker could not be registered. */
export const sendDeviceRegisterError = (report: { IMEI: string; error: string }) =>
  backendSend({
    method: 'sendDeviceRegisterError',
    path: 'users/device-register-error',
    fields: report,
  });

/** A fix as the location service gives it, with the time of sending. */
type SentFix = {
  coords: { latitude: number; longitude: number; accuracy?: number | null };
  timestamp: number | string;
  battery: { level: number };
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

/** The Swedish maps are paid by the number of their tiles. */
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
