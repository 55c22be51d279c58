/*
 * Tests the account actions against a real store, with only the network and a few platform calls
 * replaced. Both API clients share one adapter, which records each request in `sent` and replies
 * from `answers`, so a test sets an answer, dispatches an action and compares its result, the
 * calls and the state. `beforeEach` resets both records; the store is made anew by `signedIn`.
 */
import { configureStore } from '@reduxjs/toolkit';
import { apiClient, plainClient } from '../../api/client';
import { rootReducer } from '../../app/rootReducer';
import * as uploads from '../../platform/uploadPart';
import { navigationRef } from '../../resources/navigation';
import { setCredentials, setUser } from '../actions';
import { getBiometryCredentials, KEYCHAIN_SERVICES, setBiometryCredentials } from '../credentials';
import type { UserRecord } from '../records';
import { setFingerPrintStatus, setRememberMe } from '../setters';
import { changePassword, confirmPassword, deleteAccount, startFingerLogin } from './actions';
import { storedProfile } from './profileForm';
import { saveProfile } from './saveProfile';

type Sent = { path: string; body: Record<string, unknown> };

/**
 * Arrives as the body of a reply with HTTP status 200, so the actions have to recognise a refusal
 * by its text.
 */
const refusal = 'x HTTP 401 Unauthorized - WebApplicationException (x)';
const sent: Sent[] = [];
/**
 * Keyed by the shortened path. A path without an entry gets `{ status: 200 }`, so a test names
 * only the answers that matter to it.
 */
let answers: Record<string, unknown>;

const adapter: typeof apiClient.defaults.adapter = async config => {
  // Cuts off the host and the query: an address ending in `users/update?aws=1` becomes
  // `users/update`.
  const path = String(config.url)
    .replace(/^.*?(users|log)\//, '$1/')
    .replace(/\?.*/, '');
  const body = config.data instanceof FormData ? Object.fromEntries(config.data) : config.data;
  // Recorded before the answer is chosen, so calls that fail are in the list too.
  sent.push({ path, body });
  const data = path in answers ? answers[path] : { status: 200 };
  // An `Error` among the answers stands for a request that got no reply at all.
  if (data instanceof Error) throw data;
  return { config, data, status: 200, statusText: '', headers: {} };
};
apiClient.defaults.adapter = adapter;
plainClient.defaults.adapter = adapter;

/**
 * Leaves out the log calls, so that the order of the others can be compared exactly.
 */
const paths = () => sent.map(({ path }) => path).filter(path => !path.startsWith('log/'));
const anna: UserRecord = { id: 1, name: 'Anna Berg', email: 'anna@example.com', photo: 'old.jpg' };

const signedIn = () => {
  const store = configureStore({ reducer: rootReducer });
  store.dispatch(setCredentials('anna@example.com', 'Forest-12'));
  store.dispatch(setUser(anna, false));
  return store;
};

beforeEach(() => {
  // Empties the array in place, as the adapter keeps pushing to this same one.
  sent.length = 0;
  answers = { 'users/update': { status: 200, data: anna }, 'users/profile': anna };
  jest.spyOn(uploads, 'uploadPart').mockResolvedValue(new Blob(['x']));
});

describe('saving the profile', () => {
  const photo = { fileName: 'new.jpg', type: 'image/jpeg', uri: 'blob:1' };
  // The stray spaces are there on purpose: the request is expected to carry "Anna" and "Berg".
  const profile = { ...storedProfile(anna), firstName: ' Anna', lastName: 'Berg ' };

  // The photo has three states: undefined leaves it alone, an object uploads it and null deletes
  // it. After the last two the profile is read again.
  it.each([
    ['leaves an unchanged photo alone', undefined, [], undefined],
    ['uploads a new photo', photo, ['users/upload/photo', 'users/profile'], undefined],
    ['deletes the stored photo', null, ['users/delete/photo', 'users/profile'], undefined],
  ])('%s', async (_case, change, then, failure) => {
    const { dispatch } = signedIn();
    expect(await dispatch(saveProfile(profile, change))).toBe(failure);
    expect(paths()).toEqual(['users/update', ...then]);
    expect(sent[0].body).toMatchObject({
      first_name: 'Anna',
      last_name: 'Berg',
      icon: 'undefined',
    });
  });

  // In the last case the update itself succeeds and only the photo is refused, which must still
  // count as a failure.
  it.each([
    [
      'a taken number',
      { 'users/update': { status: 400, data: [{ phone_not_unique: 'x' }] } },
      'registration.error.phone_not_unique',
    ],
    ['a refusal', { 'users/update': refusal }, 'account.error.saveFailed'],
    ['no answer', { 'users/update': new Error('Network Error') }, 'account.error.saveFailed'],
    ['a refused photo', { 'users/upload/photo': refusal }, 'account.error.saveFailed'],
  ])('does not report %s as saved', async (_case, given, failure) => {
    const { dispatch } = signedIn();
    Object.assign(answers, given);
    expect(await dispatch(saveProfile(profile, photo))).toBe(failure);
  });
});

describe('a new password', () => {
  const { REMEMBER, BIOMETRICS, SESSION } = KEYCHAIN_SERVICES;
  const kept = () => Promise.all([REMEMBER, BIOMETRICS, SESSION].map(getBiometryCredentials));
  const pair = (password: string, username = 'anna@example.com') => ({ username, password });

  it('reaches whatever signs in by itself, and nothing when it is refused', async () => {
    const { dispatch } = signedIn();
    dispatch(setRememberMe('1'));
    dispatch(setFingerPrintStatus(true));
    // Written in another case than the account's address, to show that the new password reaches
    // this entry all the same.
    setBiometryCredentials('Anna@Example.com', 'Forest-12', REMEMBER);
    setBiometryCredentials('karin@example.com', 'forest123', BIOMETRICS);
    const karins = pair('forest123', 'karin@example.com');
    answers['users/change-password'] = { status: 400, message: 'weak' };
    expect(await dispatch(changePassword('Forest-13'))).toBe(false);
    // A refused change leaves all three entries as they were. The third isn't written in this test
    // but comes from `signedIn`.
    expect(await kept()).toEqual([
      pair('Forest-12', 'Anna@Example.com'),
      karins,
      pair('Forest-12'),
    ]);

    answers['users/change-password'] = { status: 200 };
    expect(await dispatch(changePassword('Forest-13'))).toBe(true);
    // Karin's finger goes on signing Karin in.
    expect(await kept()).toEqual([pair('Forest-13'), karins, pair('Forest-13')]);
    const logged = sent.filter(({ path }) => path.startsWith('log/'));
    expect(logged).toHaveLength(1);
    // "Forest" is part of both the old and the new password, so this one check covers either.
    expect(JSON.stringify(logged)).not.toContain('Forest');
  });
});

it('goes for good only when the backend says so', async () => {
  const { dispatch, getState } = signedIn();
  answers['users/login'] = refusal;
  // False means a wrong password; undefined, below, means that no answer came and the password may
  // well be right.
  expect(await dispatch(confirmPassword('Forest-99'))).toBe(false);
  answers['users/login'] = new Error('Network Error');
  expect(await dispatch(confirmPassword('Forest-12'))).toBeUndefined();

  answers['users/trash/account'] = { status: 500 };
  expect(await dispatch(deleteAccount())).toBe(false);
  // After a failed deletion the user has to be signed in still, with the data untouched.
  expect(getState().userReducer.data).toEqual(anna);
  // Replaced because no navigator is mounted here; the call is all that counts.
  const reset = jest.spyOn(navigationRef, 'reset').mockReturnValue(undefined);
  answers['users/trash/account'] = { status: 204 };
  expect(await dispatch(deleteAccount())).toBe(true);
  expect(reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'SplashScreen' }] });
  expect(getState().userReducer.data).toEqual({});
});

// The result and the stored status have to agree: true with the status on, false with it still
// off.
it('offers the finger only what it can really sign in with', async () => {
  const { dispatch, getState } = signedIn();
  expect(await dispatch(startFingerLogin())).toBe(true);
  expect(getState().userReducer.fingerPrintAuthStatus).toBe(true);

  const other = configureStore({ reducer: rootReducer });
  other.dispatch(setCredentials('anna@example.com', ''));
  expect(await other.dispatch(startFingerLogin())).toBe(false);
  expect(other.getState().userReducer.fingerPrintAuthStatus).toBe(false);
});
