import { configureStore } from '@reduxjs/toolkit';
import { AxiosError } from 'axios';
import { apiClient, connectClient, plainClient } from '../api/client';
import { BASE_URL } from '../api/config';
import { rootReducer } from '../app/rootReducer';
import * as alert from '../platform/alert';
import { GET_TEAMS, type TeamRecord } from '../teams/records';
import { getUser, logout, reLogin, setCredentials, setUser } from './actions';
import { getBiometryCredentials, KEYCHAIN_SERVICES, setBiometryCredentials } from './credentials';
import { SET_USER_RE_LOGGED_IN, type UserRecord } from './records';
import { login } from './signIn';
import { startUp } from './startUp';

jest.useFakeTimers();

const unauthorized = 'x HTTP 401 Unauthorized - WebApplicationException (x)';
const disabled = 'x User is disabled - SecurityException (x)';

/** What the backend was asked, its logs apart, and what it answers. */
const asked: string[] = [];
let answer: (path: string) => unknown;

apiClient.defaults.adapter = async config => {
  const path = String(config.url).slice(BASE_URL.length).replace(/\?.*/, '');
  const isLog = /log/.test(path.replace('users/login', ''));
  if (!isLog) asked.push(path);
  const data = isLog ? 'OK' : await answer(path);
  return { config, data, status: 200, statusText: '', headers: {} };
};
plainClient.defaults.adapter = apiClient.defaults.adapter;

const anna: UserRecord = { id: 1, name: 'Anna' };

const signedIn = () => {
  const store = configureStore({ reducer: rootReducer });
  store.dispatch(setCredentials('anna@example.com', 'forest123'));
  store.dispatch(setUser(anna));
  connectClient({
    reLoggedIn: () => store.getState().userReducer.reLoggedIn,
    reLogin: () => store.dispatch(reLogin()),
    networkErrors: () => ({ times: 0, alertVisible: false }),
    setNetworkErrorTimes: () => undefined,
    setNetworkErrorVisible: () => undefined,
  });
  return store;
};
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  asked.length = 0;
});

describe('signing in again without a question', () => {
  it('gives up after eight refusals until the user signs out', async () => {
    const store = signedIn();
    answer = () => unauthorized;
    await store.dispatch(getUser());
    await settle();
    expect(asked).toEqual(['users/profile', ...Array(8).fill('users/login')]);
    expect(store.getState().userReducer.reLoggedIn).toBe(3);
    await store.dispatch(getUser());
    await settle();
    expect(asked).toHaveLength(10);
  });

  it('takes the fresh record over and starts counting anew', async () => {
    const store = signedIn();
    store.dispatch({ type: SET_USER_RE_LOGGED_IN, payload: 2 });
    answer = () => ({ ...anna, JSESSIONID: 'fresh' });
    await store.dispatch(reLogin());
    expect(store.getState().userReducer).toMatchObject({
      reLoggedIn: -1,
      data: { JSESSIONID: 'fresh' },
    });
  });

  it('sends nothing once the user has signed out', async () => {
    const store = signedIn();
    store.dispatch(logout());
    store.dispatch(setUser(anna));
    await store.dispatch(reLogin());
    expect(asked).toEqual([]);
  });

  it.each([
    ['a fresh record', reLogin, anna],
    ['a refusal', reLogin, unauthorized],
    ['the profile', getUser, anna],
  ])('ignores %s that comes after signing out', async (_case, request, reply) => {
    const store = signedIn();
    answer = () => {
      store.dispatch(logout());
      return reply;
    };
    await store.dispatch(request());
    expect(asked).toHaveLength(1);
    expect(store.getState().userReducer.data).toEqual({});
    expect(store.getState().userReducer.reLoggedIn).toBe(-1);
  });
});

describe('stored credentials', () => {
  const { REMEMBER } = KEYCHAIN_SERVICES;

  it('are read as they were written last, although nobody waited for the writing', async () => {
    setBiometryCredentials('anna', 'old', REMEMBER);
    setBiometryCredentials('anna', 'new', REMEMBER);
    await expect(getBiometryCredentials(REMEMBER)).resolves.toEqual({
      username: 'anna',
      password: 'new',
    });
  });

  it('are missing while a part of them is empty', async () => {
    setBiometryCredentials('anna', '', REMEMBER);
    await expect(getBiometryCredentials(REMEMBER)).rejects.toThrow('No credentials yet');
  });
});

describe('at start', () => {
  const start = async (reply: unknown) => {
    const store = signedIn();
    answer = async () => {
      if (reply instanceof Error) throw reply;
      return reply;
    };
    const leaveTo = jest.fn();
    const stop = store.dispatch(startUp(leaveTo));
    await settle();
    return { store, leaveTo, stop };
  };

  it.each([
    ['a refused session', unauthorized],
    ['a disabled account', disabled],
  ])('%s leads to the sign-in form, which knows the address', async (_case, text) => {
    const { store, leaveTo } = await start(text);
    expect(leaveTo.mock.calls).toEqual([['Auth']]);
    const { data, credentials } = store.getState().userReducer;
    expect(data).toEqual({});
    expect(credentials.username).toBe('anna@example.com');
  });

  it('tries again after any other answer, and no more once the screen has gone', async () => {
    const { leaveTo, stop } = await start('Bad gateway');
    await jest.advanceTimersByTimeAsync(5000);
    expect(asked).toHaveLength(2);
    stop();
    await jest.advanceTimersByTimeAsync(60000);
    expect(asked).toHaveLength(2);
    expect(leaveTo).not.toHaveBeenCalled();
  });

  it('goes on when the alert about the network is closed without an answer', async () => {
    const showAlert = jest.spyOn(alert, 'showAlert').mockImplementation(() => undefined);
    await start(new AxiosError('Network Error'));
    await jest.advanceTimersByTimeAsync(60000);
    expect(asked).toHaveLength(4);
    showAlert.mock.lastCall?.[3]?.onDismiss?.();
    expect(asked).toHaveLength(4);
    await settle();
    expect(asked).toHaveLength(5);
  });
});

it('clears what the previous user left when somebody else signs in', async () => {
  const store = signedIn();
  store.dispatch({ type: GET_TEAMS, payload: [{ id: 7 } as TeamRecord] });
  const form = { email: 'olle@example.com', password: 'forest123', deviceDetails: '{}' };
  answer = () => anna;
  await store.dispatch(login(form));
  expect(store.getState().teamReducer.teams).toHaveLength(1);
  answer = () => ({ id: 2 });
  await store.dispatch(login(form));
  expect(store.getState().teamReducer.teams).toEqual([]);
  expect(store.getState().userReducer).toMatchObject({
    data: { id: 2 },
    credentials: { username: 'olle@example.com' },
  });
});
