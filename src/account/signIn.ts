import { describeFailure } from '../api/backendCall';
import { plainClient } from '../api/client';
import { watchUser } from '../api/formerUser';
import { log, logLogin } from '../api/log';
import { TRAIL_COLOR } from '../devices/records';
import { crashService } from '../platform/crashService';
import { deviceInfo } from '../platform/deviceInfo';
import { platformName } from '../platform/platformName';
import { setLanguage } from '../settings/setters';
import { saveState } from '../store/persistence';
import type { Step } from '../store/types';
import { setHunterTrailColor, setHunterTrailDuration } from '../tracking/setters';
import { forgetUser, setCredentials, setUser } from './actions';
import {
  KEYCHAIN_SERVICES,
  renewStoredPasswords,
  resetBiometryCredentials,
  sessionPassword,
  setBiometryCredentials,
} from './credentials';
import { postLogin } from './postLogin';
import { registerPhone } from './pushToken';
import { accountRecord, type UserRecord } from './records';
import { type Refusal, readRefusals } from './refusals';

const hoursFromUtc = () => String(-new Date().getTimezoneOffset() / 60);

export const requestLogin = (email: string, password: string, details: object = {}) => {
  // The reply sets the session's cookie, which all later requests have to carry.
  plainClient.defaults.withCredentials = true;
  const fields = {
    email,
    password,
    platform: platformName(),
    version: deviceInfo.appVersion(),
    timezone: hoursFromUtc(),
    ...details,
  };
  return postLogin(fields);
};

/**
 * Finds out by a sign-in whether a password is right, or why the backend refuses it; nothing
 * without an answer. Also tells whether a change of password has worked whose answer got lost.
 */
export const checkPassword =
  (email: string, password: string, asker: string): Step<Promise<'right' | Refusal | undefined>> =>
  async (dispatch, getState) => {
    const isStillSignedIn = watchUser(getState);
    try {
      const { data } = await postLogin({ email, password });
      // Gives nothing if somebody else has signed in meanwhile: what follows must not be done to
      // him.
      if (!isStillSignedIn()) return;
      return accountRecord(data) ? 'right' : readRefusals(data)[0];
    } catch (failure) {
      dispatch(log({ method: `users/login ${asker}`, error: describeFailure(failure) }));
    }
  };

/** Forgets the user before this one, whose chats and positions must not greet anybody else. */
export const clearPreviousUser =
  ({ id }: UserRecord): Step =>
  (dispatch, getState) => {
    const { data, unsentOf } = getState().userReducer;
    const previous = data.id || unsentOf;
    if (previous && previous !== id) dispatch(forgetUser());
  };

type FreshLogin = { user: UserRecord; email: string; password: string };

/**
 * Signs the user in, takes over his language and the look of his trail from his account, and tells
 * the backend where to send his push messages.
 */
const acceptLogin =
  ({ user, email, password }: FreshLogin): Step<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(setCredentials(email, password));
    // The password may have been changed on another phone.
    dispatch(renewStoredPasswords(email, password));
    // Waits until the password is written: an account stored without one is signed out at the next
    // start.
    await sessionPassword();
    dispatch(clearPreviousUser(user));
    const id = user.id as number;
    dispatch(setHunterTrailColor(id, user.trail_color || TRAIL_COLOR));
    dispatch(setHunterTrailDuration(id, user.trail_duration || 0));
    dispatch(setUser(user, getState().introReducer.alreadyShow));
    // A language that was chosen without a signal is newer than the account's.
    if (getState().settingsReducer.untoldLanguageOf !== id)
      dispatch(setLanguage(user.language || 'en'));
    crashService.setUser(String(id), email);
    dispatch(registerPhone());
    dispatch(logLogin());
    await saveState();
  };

type Login = { email: string; password: string; deviceDetails: string };

/** Stores what the login form fills in next time, or removes it when the user doesn't want that. */
const remember =
  ({ email, password }: Login): Step =>
  (_dispatch, getState) => {
    const isWanted = String(getState().userReducer.rememberMe) === '1';
    if (isWanted) setBiometryCredentials(email, password, KEYCHAIN_SERVICES.REMEMBER);
    else resetBiometryCredentials(KEYCHAIN_SERVICES.REMEMBER);
  };

/**
 * Signs in with what the login form holds. Gives true, else what the backend has against it: an
 * empty list after a failed request.
 */
export const login =
  (form: Login): Step<Promise<true | Refusal[]>> =>
  async dispatch => {
    const { email, password, deviceDetails } = form;
    dispatch(remember(form));
    try {
      const { status, data } = await requestLogin(email, password, { device_info: deviceDetails });
      const user = accountRecord(data);
      if (user) {
        await dispatch(acceptLogin({ user, email, password }));
        return true;
      }
      if (typeof data !== 'string') throw new Error(`Unexpected reply ${status}`);
      dispatch(log({ method: 'handleSubmitForm Login', error: JSON.stringify(data) }));
      return readRefusals(data);
    } catch (failure) {
      dispatch(log({ method: 'users/login Login', error: describeFailure(failure) }));
      return [];
    }
  };
