import { AppState } from 'react-native';
import { describeFailure } from '../api/backendCall';
import { watchUser } from '../api/formerUser';
import { log } from '../api/log';
import { showAlert } from '../platform/alert';
import { isBehind, whenInFront } from '../platform/whenInFront';
import { i18n } from '../resources/i18n';
import { INTERVALS } from '../resources/intervals';
import type { Step } from '../store/types';
import { stopBackgroundLocation } from '../tracking/backgroundLocation';
import { setUser, signOutRefused } from './actions';
import { sessionPassword } from './credentials';
import { LOGIN_URL } from './postLogin';
import { deleteToken, registerPhone } from './pushToken';
import { accountRecord, type UserRecord } from './records';
import { readRefusals } from './refusals';
import { clearPreviousUser, requestLogin } from './signIn';

const NO_USER_WAIT_MS = 2000;
const RETRY_WAIT_MS = 5000;
/** Behind other apps nobody waits for the map, and each try takes power: the pauses grow to this one. */
const LONGEST_WAIT_MS = 5 * INTERVALS.minute;
/**
 * So many failures pass without a question: a phone that wakes up often has no network at first.
 */
const SILENT_FAILURES = 3;

export type Target = 'RootNavigator' | 'Intro' | 'Auth';

type Failure = { message?: string; code?: string };

const isNetworkFailure = ({ message, code }: Failure) =>
  message === 'Network Error' || code === 'ECONNABORTED';

const askToRetry = (retry: () => void, giveUp: () => void) =>
  showAlert(
    i18n.t('networkError.title'),
    i18n.t('networkError.description'),
    [
      { text: 'retry', onPress: retry },
      { text: i18n.t('cancel'), style: 'cancel', onPress: giveUp },
    ],
    { cancelable: true, onDismiss: retry },
  );

/** The sign-in that `signInAhead` has sent before the first screen was drawn. */
let ahead: ReturnType<typeof requestLogin> | undefined;

/**
 * Sends the sign-in of a stored user at the very start, and leaves the answer to `startUp`. The
 * password is read while the stored state comes back. A link may lead past the screen that calls
 * `startUp`, so an answer that has become old signs nobody in.
 */
export const signInAhead =
  (restored: Promise<unknown>): Step<Promise<void>> =>
  async (_dispatch, getState) => {
    const password = sessionPassword();
    await restored;
    const { data, credentials } = getState().userReducer;
    // The system starts the app in the background too, where nobody wants to be signed in.
    if (!(Number(data.id) > 0) || AppState.currentState !== 'active') return;
    // Set before the password is there: a phone draws its first screen without waiting for it.
    ahead = password.then(known => requestLogin(credentials.username, known));
    const forget = () => setTimeout(() => (ahead = undefined), NO_USER_WAIT_MS);
    ahead.then(forget, forget);
    await password;
  };

/**
 * Signs the stored user in again, then calls `leaveTo` with the screen that comes next. Without an
 * answer it goes on trying until the user gives up. Gives a function that stops the tries.
 */
export const startUp =
  (leaveTo: (target: Target) => void): Step<() => void> =>
  (dispatch, getState) => {
    const { data, credentials } = getState().userReducer;
    const { alreadyShow } = getState().introReducer;
    const isStillSignedIn = watchUser(getState);
    let failures = 0;
    let isStopped = false;
    let pause = RETRY_WAIT_MS;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let returning: ReturnType<typeof AppState.addEventListener> | undefined;

    const report = (method: string, error: string) =>
      dispatch(log({ method, payload: JSON.stringify({ url: LOGIN_URL }), error }));

    const accept = (user: UserRecord) => {
      dispatch(clearPreviousUser(user));
      dispatch(setUser(user));
      dispatch(registerPhone());
      // The map waits for the user: it asks for his position and shows prompts, which nobody would
      // see now.
      whenInFront(() => {
        if (!isStopped) leaveTo(alreadyShow ? 'RootNavigator' : 'Intro');
      });
    };

    const refuse = () => {
      // On a phone the tracking outlives the app, and so it may still run for this user.
      dispatch(stopBackgroundLocation());
      dispatch(deleteToken());
      dispatch(signOutRefused());
      leaveTo('Auth');
    };

    const startAfresh = () => {
      failures = 0;
      attempt();
    };

    const tryAgain = (failure: Failure) => {
      report('reLogin SplashScreen error', describeFailure(failure));
      const isSeen = !isBehind();
      const asks = isSeen && isNetworkFailure(failure) && failures >= SILENT_FAILURES;
      if (isSeen) failures += 1;
      if (asks) return askToRetry(startAfresh, () => leaveTo('Auth'));
      pause = isSeen ? RETRY_WAIT_MS : Math.min(2 * pause, LONGEST_WAIT_MS);
      timer = setTimeout(attempt, pause);
      returning = AppState.addEventListener('change', state => {
        if (state === 'active') attempt();
      });
    };

    const callOff = () => {
      clearTimeout(timer);
      returning?.remove();
    };

    const attempt = async () => {
      callOff();
      try {
        const request = ahead ?? requestLogin(credentials.username, await sessionPassword());
        ahead = undefined;
        const reply = await request;
        if (!isStillSignedIn()) return;
        const user = accountRecord(reply.data);
        if (user) return accept(user);
        if (isStopped) return;
        report('reLogin auth SplashScreen', JSON.stringify(reply.data));
        const refusals = readRefusals(reply.data);
        const isRefused = refusals.includes('invalidUser') || refusals.includes('accountDisabled');
        // Any other answer comes from something between the phone and the backend, such as a
        // hotel's Wi-Fi.
        return isRefused ? refuse() : tryAgain({ message: 'Network Error' });
      } catch (failure) {
        if (!isStopped) tryAgain(failure as Failure);
      }
    };

    if (Number(data.id) > 0) attempt();
    else timer = setTimeout(() => leaveTo('Auth'), NO_USER_WAIT_MS);

    return () => {
      isStopped = true;
      callOff();
    };
  };
