import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import type { AxiosAdapter } from 'axios';
import type { PropsWithChildren } from 'react';
import type { AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';
import type { UserRecord } from '../account/records';
import { storeUser } from '../account/setters';
import { apiClient, plainClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { AppStateContext } from '../components/AppStateProvider';
import { connectApp } from './connectApp';
import { rootReducer } from './rootReducer';

/** What the unit tests share. The app itself never imports it. */

type Request = {
  /** "GET team/5/users": the method and the path. */
  call: string;
  query: Record<string, string>;
  body: unknown;
};
/** The body of the answer; a text for a refusal, an error for a request that fails. */
type Answer = unknown | ((request: Request) => unknown);

const bodyOf = (data: unknown) => {
  if (data instanceof FormData) return Object.fromEntries(data);
  return typeof data === 'string' && /^[[{]/.test(data) ? JSON.parse(data) : data;
};

/**
 * Plays the backend: each call gets the answer under its name, every other one finds no network.
 * `asked` are the calls so far without those of the logs, whose records are in `logged`.
 */
export const answering = (answers: Record<string, Answer>) => {
  const requests: Request[] = [];
  const logged: { method: string; payload: string; error: string }[] = [];

  const adapter: AxiosAdapter = async config => {
    const { pathname, searchParams } = new URL(apiClient.getUri(config), BASE_URL);
    const call = `${config.method?.toUpperCase()} ${pathname.slice(1)}`;
    const request = { call, query: Object.fromEntries(searchParams), body: bodyOf(config.data) };
    const reply = (data: unknown) => ({
      config,
      data: typeof data === 'string' ? data : JSON.stringify(data),
      status: 200,
      statusText: '',
      headers: {},
    });
    if (/^POST (log\/|users\/log-)/.test(call)) {
      if (call === 'POST log/error') logged.push(request.body);
      return reply('OK');
    }
    requests.push(request);
    const answer = answers[call] ?? new Error('Network Error');
    const data = await (typeof answer === 'function' ? answer(request) : answer);
    if (data instanceof Error) throw data;
    return reply(data);
  };
  apiClient.defaults.adapter = adapter;
  plainClient.defaults.adapter = adapter;

  return { requests, logged, asked: () => requests.map(({ call }) => call) };
};

export const newStore = (...actions: UnknownAction[]) => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: defaults => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  connectApp(store);
  for (const action of actions) store.dispatch(action);
  return store;
};

export const signedIn = (user: UserRecord = { id: 1 }) => newStore(storeUser(user));

type Surroundings = PropsWithChildren<{
  store: ReturnType<typeof newStore>;
  appState?: AppStateStatus;
}>;

/** Stands in for what the app puts around every component. */
export const InApp = ({ store, appState = 'active', children }: Surroundings) => (
  <AppStateContext.Provider value={appState}>
    <Provider store={store}>{children}</Provider>
  </AppStateContext.Provider>
);
