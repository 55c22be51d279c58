/*
 * Tests what the account's actions do when the backend agrees, refuses or doesn't answer, and when
 * somebody else signs in meanwhile. Each test takes a new store and gives answering a table from
 * method and path to an answer, which may also be a function. It then checks what the action
 * resolves to, which requests went out in which order, and what the store and the keychain hold
 * afterwards.
 */
import { answering, newStore } from '../app/testKit';
import * as uploads from '../platform/uploadPart';
import { navigationRef } from '../resources/navigation';
import { setCredentials, setUser } from './actions';
import {
  getBiometryCredentials,
  isFingerOf,
  KEYCHAIN_SERVICES,
  sessionPassword,
  setBiometryCredentials,
} from './credentials';
import { changePassword, deleteAccount, startFingerLogin } from './profile/actions';
import { storedProfile } from './profile/profileForm';
import { saveProfile } from './profile/saveProfile';
import type { UserRecord } from './records';
import { setNewPassword } from './recovery/actions';
import { setFingerPrintStatus, setRememberMe } from './setters';
import { checkPassword } from './signIn';
import { register } from './signUp/register';
import { emptyRegistration } from './signUp/rules';

const refusal = 'x HTTP 401 Unauthorized - WebApplicationException (x)';
const lost = new Error('Network Error');
const anna: UserRecord = { id: 1, name: 'Anna Berg', email: 'anna@example.com', photo: 'old.jpg' };

/**
 * Sets both the credentials and the record, as the tests look at either: Forest-12 in the
 * keychain's session entry, and Anna in userReducer.data.
 */
const signedIn = () => {
  const store = newStore();
  store.dispatch(setCredentials('anna@example.com', 'Forest-12'));
  store.dispatch(setUser(anna, false));
  return store;
};

describe('saving the profile', () => {
  const photo = { fileName: 'new.jpg', type: 'image/jpeg', uri: 'blob:1' };
  // The blanks around the names are there to be trimmed: the request has to carry "Anna" and
  // "Berg".
  const profile = { ...storedProfile(anna), firstName: ' Anna', lastName: 'Berg ' };
  // The answers of a test are spread last and replace single entries. With a refused photo, for
  // example, users/update still succeeds.
  const saving = (others: object = {}) =>
    answering({
      'POST users/update': { status: 200, data: anna },
      'GET users/profile': anna,
      'POST users/upload/photo': { status: 200 },
      'DELETE users/delete/photo': { status: 200 },
      ...others,
    });

  beforeEach(() => {
    // Gives a fixed Blob for the photo, so that nothing has to exist at blob:1.
    jest.spyOn(uploads, 'uploadPart').mockResolvedValue(new Blob(['x']));
  });

  // The second column is the change of the photo: undefined keeps it, null deletes it, and an
  // object uploads a new one. Only the last two are followed by a fresh read of the profile. A
  // result of undefined means that all was saved; otherwise it is the key of an error text.
  it.each([
    ['leaves an unchanged photo alone', undefined, [], undefined],
    ['uploads a new photo', photo, ['POST users/upload/photo', 'GET users/profile'], undefined],
    [
      'deletes the stored photo',
      null,
      ['DELETE users/delete/photo', 'GET users/profile'],
      undefined,
    ],
  ])('%s', async (_case, change, then, failure) => {
    const { asked, requests } = saving();
    expect(await signedIn().dispatch(saveProfile(profile, change))).toBe(failure);
    // The whole list is compared, so an additional request fails the test as well.
    expect(asked()).toEqual(['POST users/update', ...then]);
    expect(requests[0].body).toMatchObject({
      first_name: 'Anna',
      last_name: 'Berg',
      icon: 'undefined',
    });
  });

  // The failure may lie in either request. The error record comes with status 200, so the status
  // alone doesn't prove that the profile was saved.
  it.each([
    [
      'a taken number',
      { 'POST users/update': { status: 400, data: [{ phone_not_unique: 'x' }] } },
      'registration.error.phone_not_unique',
    ],
    ['a refusal', { 'POST users/update': refusal }, 'account.error.saveFailed'],
    ['no answer', { 'POST users/update': lost }, 'account.error.saveFailed'],
    [
      'an error record',
      { 'POST users/update': { status: 200, data: { error: 'x' } } },
      'account.error.saveFailed',
    ],
    ['a refused photo', { 'POST users/upload/photo': refusal }, 'account.error.saveFailed'],
  ])('does not report %s as saved', async (_case, given, failure) => {
    saving(given);
    const { dispatch, getState } = signedIn();
    expect(await dispatch(saveProfile(profile, photo))).toBe(failure);
    // The store keeps the old record even in the last case, where the profile was accepted and
    // only the photo refused.
    expect(getState().userReducer.data).toEqual(anna);
  });
});

describe('a new password', () => {
  const { REMEMBER, BIOMETRICS, SESSION } = KEYCHAIN_SERVICES;
  // Reads the three entries in a fixed order, on which the expected lists below depend.
  const kept = () => Promise.all([REMEMBER, BIOMETRICS, SESSION].map(getBiometryCredentials));
  const pair = (password: string, username = 'anna@example.com') => ({ username, password });

  it('reaches whatever signs in by itself, and nothing when it is refused', async () => {
    const { dispatch } = signedIn();
    dispatch(setRememberMe('1'));
    dispatch(setFingerPrintStatus(true));
    // Anna's own entry, though written with capitals. After the change it holds the new password
    // and the address she is signed in with, while the finger's entry belongs to Karin and must
    // stay as it is.
    setBiometryCredentials('Anna@Example.com', 'Forest-12', REMEMBER);
    setBiometryCredentials('karin@example.com', 'forest123', BIOMETRICS);
    const karins = pair('forest123', 'karin@example.com');
    const { logged } = answering({
      'POST users/change-password': { status: 400, message: 'weak' },
      'POST users/login': refusal,
    });
    // The change and the sign-in are both refused, so none of the three entries may move. The one
    // for the session stems from signedIn.
    expect(await dispatch(changePassword('Forest-13'))).toBe(false);
    expect(await kept()).toEqual([
      pair('Forest-12', 'Anna@Example.com'),
      karins,
      pair('Forest-12'),
    ]);

    answering({ 'POST users/change-password': { status: 200 } });
    expect(await dispatch(changePassword('Forest-13'))).toBe(true);
    // Karin's finger goes on signing Karin in.
    expect(await kept()).toEqual([pair('Forest-13'), karins, pair('Forest-13')]);
    // One entry is logged, and neither Forest-12 nor Forest-13 may appear in it.
    expect(logged).toHaveLength(1);
    expect(JSON.stringify(logged)).not.toContain('Forest');
  });
});

// Each row has the outcome, the answers and the requests that follow the reset. After a 404 the
// new password is tried: if it signs in, it is already set, and the recovery is done. Otherwise a
// new code is requested, and its answer decides between newCode and noAccount. Without any answer
// to the reset, nothing more is asked.
it.each([
  ['done', { reset: 200 }, []],
  ['done', { reset: 404, login: anna }, ['POST users/login']],
  ['newCode', { reset: 404, code: 200 }, ['POST users/login', 'GET users/forgot-password']],
  ['noAccount', { reset: 404, code: 404 }, ['POST users/login', 'GET users/forgot-password']],
  ['failed', {}, []],
] as const)('a recovery ends as "%s" after %j', async (outcome, given, then) => {
  // A status that a row leaves out stands for a lost connection, whereas a login left out is a
  // refusal.
  const status = (code?: number) => (code ? { status: code } : lost);
  const {
    reset,
    login = refusal,
    code,
  } = given as { reset?: number; login?: object; code?: number };
  const { asked } = answering({
    'POST users/reset-password/ABC123': status(reset),
    'POST users/login': login,
    'GET users/forgot-password': status(code),
  });
  const details = { email: 'anna@example.com', code: 'ABC123', password: 'Forest-13' };
  expect(await newStore().dispatch(setNewPassword(details))).toBe(outcome);
  // Drops the reset itself, which comes first in every row.
  expect(asked().slice(1)).toEqual(then);
});

it('goes for good only when the backend says so', async () => {
  const { dispatch, getState } = signedIn();
  answering({ 'DELETE users/trash/account': { status: 500 } });
  expect(await dispatch(deleteAccount())).toBe(false);
  expect(getState().userReducer.data).toEqual(anna);
  // Set up after the refused attempt, so it sees only the navigation of the deletion that
  // succeeds.
  const reset = jest.spyOn(navigationRef, 'reset').mockReturnValue(undefined);
  answering({ 'DELETE users/trash/account': { status: 204 } });
  expect(await dispatch(deleteAccount())).toBe(true);
  expect(reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'SplashScreen' }] });
  expect(getState().userReducer.data).toEqual({});
});

it('leaves whoever has signed in meanwhile alone', async () => {
  const { dispatch, getState } = signedIn();
  const karin = { id: 2, name: 'Karin Holm' };
  // The answers are functions, so that the other hunter signs in while the request is still under
  // way.
  const { asked } = answering({
    'DELETE users/trash/account': () => {
      dispatch(setUser(karin, false));
      return { status: 204 };
    },
    'POST users/login': () => {
      dispatch(setUser(anna, false));
      return karin;
    },
    'POST users/change-password': () => {
      dispatch(setUser(karin, false));
      return lost;
    },
  });
  // Karin has replaced Anna by the time the 204 arrives, and the end of Anna's account must not
  // clear Karin's record.
  await dispatch(deleteAccount());
  expect(getState().userReducer.data).toEqual(karin);
  // The backend accepts Karin's password, but Anna has signed in meanwhile, so the check gives
  // nothing.
  expect(await dispatch(checkPassword('karin@example.com', 'forest123', 'test'))).toBeUndefined();
  expect(await dispatch(changePassword('Forest-13'))).toBe(false);
  // No further sign-in: it would take Karin's session away.
  expect(asked().slice(-1)).toEqual(['POST users/change-password']);
});

it('leaves a hunter his account until he has another one', async () => {
  const { dispatch, getState } = signedIn();
  const form = { ...emptyRegistration, email: 'anna@work.example', password: 'Forest-13' };
  // Puts the id, the address and the password together, so that a session mixed from two hunters
  // would show.
  const sessionOf = async () => {
    const { data, credentials } = getState().userReducer;
    return [data.id, credentials.username, await sessionPassword()];
  };
  const old = [1, 'anna@example.com', 'Forest-12'];
  answering({});
  // The second argument tells whether the form is still open. Here it is, but no answer to the
  // registration is provided, so the old session stays.
  await dispatch(register(form, () => true));
  expect(await sessionOf()).toEqual(old);
  answering({ 'POST users/register': { status: 200 } });
  // Anna has left the form and is back on the map.
  await dispatch(register(form, () => false));
  expect(await sessionOf()).toEqual(old);
  await dispatch(register(form, () => true));
  // Only a registration that succeeds while the form is open changes the session. Anna's record is
  // gone, hence no id, and the new address and password are in place.
  expect(await sessionOf()).toEqual([undefined, 'anna@work.example', 'Forest-13']);
});

it('offers the finger only what it can really sign in with', async () => {
  const { dispatch, getState } = signedIn();
  expect(await dispatch(startFingerLogin())).toBe(true);
  expect(getState().userReducer.fingerPrintAuthStatus).toBe(true);
  // Capitals in the address make no difference, but another address does.
  expect(await isFingerOf('Anna@example.com')).toBe(true);
  expect(await isFingerOf('karin@example.com')).toBe(false);

  // A new store, so that the finger status set above doesn't carry over.
  const other = newStore();
  other.dispatch(setCredentials('anna@example.com', ''));
  expect(await other.dispatch(startFingerLogin())).toBe(false);
  expect(other.getState().userReducer.fingerPrintAuthStatus).toBe(false);
});
