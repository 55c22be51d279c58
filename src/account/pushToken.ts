import { backendSend } from '../api/backendSend';
import { watchUser } from '../api/formerUser';
import { note } from '../api/note';
import { withTime } from '../api/withTime';
import { deviceInfo } from '../platform/deviceInfo';
import { push } from '../platform/push';
import { INTERVALS } from '../resources/intervals';
import { wait } from '../resources/utils/wait';
import type { Step } from '../store/types';
import { setToken } from './setters';

const LONGEST_PAUSE_MS = 5 * INTERVALS.minute;

/** Tells the backend again after growing pauses until it has heard, as long as that is still true. */
const tellUntilHeard = async (
  tell: () => Promise<boolean>,
  isStillTrue: () => boolean,
  tries = Number.POSITIVE_INFINITY,
) => {
  let pause: number = INTERVALS.long;
  for (let left = tries; left > 0 && !(await tell()); left -= 1) {
    await wait(pause);
    if (!isStillTrue()) return;
    pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
  }
};

/** Tells the backend the phone's address. False when there is none for now, or no good answer came. */
const sendToken = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  const isStillSignedIn = watchUser(getState);
  try {
    const token = await push.token();
    if (!isStillSignedIn()) return false;
    dispatch(setToken(token));
    const path = withTime('users/set-device-token');
    return await dispatch(backendSend({ method: 'saveToken', path, fields: { token } }));
  } catch (failure) {
    note('No push messages reach this phone', failure);
    return false;
  }
};

/**
 * Has the backend send this user's push messages to this phone. The request is repeated for as long as he
 * is signed in: he would not notice that no alarm can reach him.
 */
export const registerPhone = (): Step<Promise<void>> => async (dispatch, getState) => {
  const isStillSignedIn = watchUser(getState);
  // Emulators get no messages.
  if (await deviceInfo.isEmulator()) return;
  await tellUntilHeard(() => dispatch(sendToken()), isStillSignedIn);
};

/** Ends the push messages to this phone. False when the backend may still send some. */
export const deleteToken = (): Step<Promise<boolean>> => async (dispatch, getState) => {
  const { token } = getState().userReducer;
  const path = 'users/delete-device-token';
  const sent = backendSend({ method: 'deleteToken', verb: 'delete', path, body: { token } });
  return !token || dispatch(sent);
};

/** Tries take about an hour; the phone itself no longer shows what comes for its former user. */
const TRIES = 15;

/** Ends the push messages after signing out, unless somebody signs in, who takes the phone over. */
export const takeTokenBack = (): Step<Promise<void>> => (dispatch, getState) =>
  tellUntilHeard(
    () => dispatch(deleteToken()),
    () => !getState().userReducer.data.id,
    TRIES,
  );
