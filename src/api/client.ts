import axios, { type AxiosResponse, type CancelTokenSource } from 'axios';
import { AppState, type AppStateStatus } from 'react-native';
import { showAlert } from '../platform/alert';
import { i18n } from '../resources/i18n';
import { askForChanges, takeChanges } from './etags';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** The request is cancelled when the app has been in the background for a while. */
    shouldTrack?: boolean;
    /**
     * The server sends the reply only when it differs from the last one, if the server can tell.
     */
    onlyChanges?: boolean;
    /** The request carries the session's id in its address, as the older calls want it. */
    inSession?: boolean;
    /** The request is sent a second time, after the session was lost. */
    isRepeated?: boolean;
  }
}

/** What the client needs of the rest of the app; given once, at start. */
export type ClientConnections = {
  sessionId: () => string | undefined;
  /** Signs in again without a question; true when that has worked. */
  reLogin: () => Promise<boolean>;
  networkErrors: () => { times: number; alertVisible: boolean };
  setNetworkErrorTimes: (times: number) => void;
  setNetworkErrorVisible: (visible: boolean) => void;
};

const TIMEOUT_MS = 120000;
const CANCEL_AFTER_MS = 5000;
const ALERT_ABOVE = 25;
const lostSession = [
  'Attempt to read property "id" on null',
  'HTTP 401 Unauthorized - WebApplicationException',
];

let connections: ClientConnections | undefined;
/** The running requests that can be cancelled. */
const tracked = new Map<unknown, CancelTokenSource>();

/** For signing in and for services that are not the backend: none of the rules below hold here. */
export const plainClient = axios.create({ timeout: TIMEOUT_MS });

/** Every call of the backend goes through here. */
export const apiClient = axios.create({ timeout: TIMEOUT_MS });

export const connectClient = (to: ClientConnections) => {
  connections = to;
};

apiClient.interceptors.request.use(request => {
  if (request.shouldTrack) {
    const source = axios.CancelToken.source();
    tracked.set(request, source);
    request.cancelToken = source.token;
  }
  if (request.inSession)
    request.params = { ...request.params, JSESSIONID: connections?.sessionId() };
  if (request.onlyChanges) askForChanges(request, connections?.sessionId());
  return request;
});

const isLostSession = (body: unknown) =>
  typeof body === 'string' && lostSession.some(text => body.includes(text));

/**
 * The backend refuses with status 200 and a text. When the session was lost, what was to be read is
 * read again after a new sign-in; anything else may have been done in part, so its caller decides.
 */
const onReply = async (reply: AxiosResponse) => {
  const { config, data } = reply;
  tracked.delete(config);
  if (!connections || config.isRepeated || !isLostSession(data)) return reply;
  const signingIn = connections.reLogin();
  if (config.method !== 'get' || !(await signingIn)) return reply;
  return apiClient.request({ ...config, isRepeated: true });
};

const showNetworkAlert = ({ setNetworkErrorTimes, setNetworkErrorVisible }: ClientConnections) => {
  const reset = () => {
    setNetworkErrorTimes(0);
    setNetworkErrorVisible(false);
  };
  setNetworkErrorVisible(true);
  showAlert(
    i18n.t('networkError.title'),
    i18n.t('networkError.description'),
    [{ style: 'cancel', onPress: reset }],
    { cancelable: true, onDismiss: reset },
  );
};

const countNetworkError = (to: ClientConnections) => {
  const { times, alertVisible } = to.networkErrors();
  if (!alertVisible && times > ALERT_ABOVE) showNetworkAlert(to);
  if (AppState.currentState === 'active') to.setNetworkErrorTimes(times + 1);
};

apiClient.interceptors.response.use(reply =>
  reply.config.onlyChanges ? takeChanges(reply, connections?.sessionId()) : reply,
);

apiClient.interceptors.response.use(onReply, failure => {
  tracked.delete(failure?.config);
  if (connections && failure?.message === 'Network Error') countNetworkError(connections);
  return Promise.reject(failure);
});

const cancelTracked = () => {
  for (const source of tracked.values()) source.cancel('CANCEL');
  tracked.clear();
};

let cancelTimer: ReturnType<typeof setTimeout> | undefined;
AppState.addEventListener('change', (state: AppStateStatus) => {
  if (state === 'inactive') return;
  clearTimeout(cancelTimer);
  if (state === 'background') cancelTimer = setTimeout(cancelTracked, CANCEL_AFTER_MS);
});
