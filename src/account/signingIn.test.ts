/*
 * Tests signing in against a faked backend: again after a lost session, with stored credentials,
 * at the start of the app and as another user. The answering helper sets the reply for each
 * request and gives back the list of those that were sent, which most tests count. Timers are
 * faked, so pauses and repeated attempts happen when a test moves the clock. What a sign-in leaves
 * behind is read from the store or the stored credentials.
 */
import { AxiosError } from 'axios';
import { plainClient } from '../api/client';
import { answering, signedIn as signedInAs } from '../app/testKit';
import { setDraft } from '../chat/setters';
import { getDevicesCombined } from '../devices/actions';
import * as alert from '../platform/alert';
import { keptPhotos } from '../platform/keptPhotos';
import type { Order } from '../registration/records';
import { keepOrder } from '../registration/setters';
import { getTeams } from '../teams/actions';
import type { TeamRecord } from '../teams/records';
import { setTeams } from '../teams/setters';
import { getUser, logout, setCredentials, setUser } from './actions';
import { getBiometryCredentials, KEYCHAIN_SERVICES, setBiometryCredentials } from './credentials';
import type { UserRecord } from './records';
import { reLogin } from './reLogin';
import { setFingerPrintStatus } from './setters';
import { login } from './signIn';
import { signInAhead, startUp } from './startUp';

// Stands for the tracking, whose timer would tick each second.
jest.mock('../tracking/backgroundLocation', () => ({
  startBackgroundLocation: () => ({ type: 'started' }),
  stopBackgroundLocation: () => ({ type: 'stopped' }),
}));
// Stands for the push service, which would ask for an address.
jest.mock('../platform/push', () => ({
  push: { token: () => new Promise(() => {}), dropToken: async () => {} },
}));
jest.useFakeTimers();

/**
 * The backend's refusals are recognised by their text. Other texts, such as "Bad gateway", count
 * as a disturbance after which it is worth trying again.
 */
const unauthorized = 'x HTTP 401 Unauthorized - WebApplicationException (x)';
const disabled = 'x User is disabled - SecurityException (x)';
const LOGIN = 'POST users/login';

const anna: UserRecord = { id: 1, name: 'Anna' };

/**
 * The password is needed as well as the user's record, since signing in again sends the stored
 * credentials.
 */
const signedIn = () => {
  const store = signedInAs(anna);
  store.dispatch(setCredentials('anna@example.com', 'forest123'));
  return store;
};
/**
 * Moving the clock by nothing still runs the timers that are due and the promise callbacks that
 * are waiting.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

describe('when the backend has lost the session', () => {
  // Each test begins long after the last one's failures.
  beforeEach(() => jest.advanceTimersByTimeAsync(600_000));

  it('signs in once and reads again whatever was refused', async () => {
    const store = signedIn();
    const fresh = { ...anna, JSESSIONID: 'fresh' };
    // Refuses a read until a sign-in has been sent, and after that if it still carries the old
    // session. A repeated read thus succeeds only with the new one.
    const answer =
      (data: unknown) =>
      ({ query }: { query: Record<string, string> }) =>
        backend.asked().includes(LOGIN) && query.JSESSIONID !== 'old' ? data : unauthorized;
    const backend = answering({
      'GET team': answer({ data: [{ id: 7, user_id: 1 }] }),
      'GET users/profile': answer(fresh),
      'GET devices/devices-trails': answer({ devices: [{ id: 5 }] }),
      [LOGIN]: fresh,
    });
    store.dispatch(setUser({ ...anna, JSESSIONID: 'old' }));
    const reads = [getTeams(), getUser(), getDevicesCombined()];
    await Promise.all(reads.map(read => store.dispatch(read as ReturnType<typeof getUser>)));
    const { userReducer, teamReducer, devicesReducer } = store.getState();
    expect(backend.asked().filter(call => call === LOGIN)).toHaveLength(1);
    // Seven requests are three refused reads, one sign-in shared by them and three repeated reads.
    expect(backend.asked()).toHaveLength(7);
    expect(userReducer.data.JSESSIONID).toBe('fresh');
    expect(teamReducer.teams).toMatchObject([{ id: 7 }]);
    expect(devicesReducer.devices).toMatchObject([{ id: 5 }]);

    // The first read is refused and the second answered. So soon after a sign-in, a refusal leads
    // to another read and not to another sign-in.
    const late = answering({ 'GET team': () => (late.asked().length > 1 ? {} : unauthorized) });
    await store.dispatch(getTeams());
    expect(late.asked()).toEqual(['GET team', 'GET team']);
  });

  /** How many sign-ins go out while the map asks for news every ten seconds. */
  const signInsIn = async (
    minutes: number,
    store: ReturnType<typeof signedIn>,
    answer: unknown,
  ) => {
    const { asked } = answering({ 'GET users/profile': unauthorized, [LOGIN]: answer });
    // Two minutes make 120 / 10 = 12 rounds, so a result of 12 means one sign-in in each round.
    for (let time = 0; time < minutes * 60; time += 10) {
      await store.dispatch(getUser());
      await jest.advanceTimersByTimeAsync(10_000);
    }
    return asked().filter(call => call === LOGIN).length;
  };

  it('goes on trying while nothing gets through, and pauses after four refusals', async () => {
    const store = signedIn();
    expect(await signInsIn(2, store, new Error('Network Error'))).toBe(12);
    expect(await signInsIn(2, store, 'Bad gateway')).toBe(12);
    // The first four rounds are refused, and the other eight send no sign-in. The pause outlasts
    // the next two minutes as well, hence the 0 below.
    expect(await signInsIn(2, store, unauthorized)).toBe(4);
    expect(await signInsIn(2, store, unauthorized)).toBe(0);
    // The next round of sign-ins has begun, but no answer gets through.
    expect(await signInsIn(2, store, new Error('Network Error'))).toBe(3);
    // The three failures just before do not count as refusals: there are still four attempts until
    // the next pause.
    expect(await signInsIn(4, store, unauthorized)).toBe(4);

    // A new user record sets the count back to -1 and ends the pause at once, so four of the next
    // six rounds sign in.
    store.dispatch(setUser(anna));
    expect(store.getState().userReducer.reLoggedIn).toBe(-1);
    expect(await signInsIn(1, store, unauthorized)).toBe(4);
  });

  it('sends nothing once the user has signed out', async () => {
    const store = signedIn();
    const { asked } = answering({});
    store.dispatch(logout());
    // Puts a record back as a late answer might do. That alone must not be enough to sign in
    // again.
    store.dispatch(setUser(anna));
    await store.dispatch(reLogin());
    expect(asked()).toEqual([]);
  });

  it.each([
    ['a fresh record', anna],
    ['a refusal', unauthorized],
  ])('ignores %s that comes after signing out', async (_case, reply) => {
    const store = signedIn();
    // Signs out while the request is under way, just before its reply arrives.
    const answer = () => {
      store.dispatch(logout());
      return reply;
    };
    const { asked } = answering({ [LOGIN]: answer });
    const post = jest.spyOn(plainClient, 'postForm');
    expect(await store.dispatch(reLogin())).toBe(false);
    expect(asked()).toHaveLength(1);
    // The sign-in is cancelled, else its session would take the next user's place.
    expect(post.mock.lastCall?.[2]?.signal?.aborted).toBe(true);
    // Neither reply may leave a trace: a fresh record would bring the user back, and a refusal
    // would raise the count.
    expect(store.getState().userReducer).toMatchObject({ data: {}, reLoggedIn: -1 });
  });
});

describe('stored credentials', () => {
  const { REMEMBER, BIOMETRICS } = KEYCHAIN_SERVICES;

  it('are read as they were written last, although nobody waited for the writing', async () => {
    setBiometryCredentials('anna', 'old', REMEMBER);
    setBiometryCredentials('anna', 'new', REMEMBER);
    // Neither writing was awaited, so the reading has to come after both to find "new".
    await expect(getBiometryCredentials(REMEMBER)).resolves.toEqual({
      username: 'anna',
      password: 'new',
    });
  });

  // The stored password is replaced if the stored name is the one that signs in. Karin's entry
  // keeps "old", although Anna has signed in with "new".
  it.each([
    ['hold a password that was changed on another phone', 'anna@example.com', 'new'],
    ["stay another hunter's", 'karin@example.com', 'old'],
  ])('%s', async (_case, username, password) => {
    const store = signedIn();
    setBiometryCredentials(username, 'old', BIOMETRICS);
    store.dispatch(setFingerPrintStatus(true));
    answering({ [LOGIN]: anna });
    const typed = { email: 'anna@example.com', password: 'new', deviceDetails: '{}' };
    await store.dispatch(login(typed));
    expect(await getBiometryCredentials(BIOMETRICS)).toEqual({ username, password });
  });

  // An entry with an empty password counts as none at all, and the reading fails instead of giving
  // half a pair.
  it('are missing while a part of them is empty', async () => {
    setBiometryCredentials('anna', '', REMEMBER);
    await expect(getBiometryCredentials(REMEMBER)).rejects.toThrow('No credentials yet');
  });
});

describe('at start', () => {
  // Runs the start up to the first reply. The function that startUp returns ends its attempts, and
  // leaveTo receives the name of the next screen.
  const start = async (reply: unknown, store = signedIn()) => {
    const { asked } = answering({ [LOGIN]: reply });
    const leaveTo = jest.fn();
    const stop = store.dispatch(startUp(leaveTo));
    await settle();
    return { store, leaveTo, stop, asked };
  };

  it.each([
    ['a refused session', unauthorized],
    ['a disabled account', disabled],
  ])('%s leads to the sign-in form, which knows the address', async (_case, text) => {
    const { store, leaveTo } = await start(text);
    // Comparing all calls also proves that the screen is left once and not again.
    expect(leaveTo.mock.calls).toEqual([['Auth']]);
    const { data, credentials } = store.getState().userReducer;
    expect(data).toEqual({});
    expect(credentials.username).toBe('anna@example.com');
  });

  // The draft was written by user 1. Both cases sign in with the same unknown e-mail address, so
  // it is the id in the reply that decides whether the draft stays.
  it.each([
    ['waits for him', 1, ['On my way']],
    ['is deleted when somebody else signs in', 2, []],
  ])('what a refused user has not sent yet %s', async (_case, id, left) => {
    const store = signedIn();
    store.dispatch(setDraft({ kind: 'user', id: 2 }, 'On my way'));
    await start(unauthorized, store);
    answering({ [LOGIN]: { id } });
    await store.dispatch(login({ email: 'x@example.com', password: 'x', deviceDetails: '{}' }));
    expect(Object.values(store.getState().chatReducer.drafts)).toEqual(left);
  });

  it('tries again after any other answer, and no more once the screen has gone', async () => {
    const { leaveTo, stop, asked } = await start('Bad gateway');
    await jest.advanceTimersByTimeAsync(5000);
    // One attempt at the start and one more within five seconds. After stop, a whole minute brings
    // no third.
    expect(asked()).toHaveLength(2);
    stop();
    await jest.advanceTimersByTimeAsync(60000);
    expect(asked()).toHaveLength(2);
    expect(leaveTo).not.toHaveBeenCalled();
  });

  it.each([
    ['no network', new AxiosError('Network Error')],
    ['a network that answers itself', '<h1>Welcome to our Wi-Fi</h1>'],
  ])('goes on when the alert about %s is closed without an answer', async (_case, answer) => {
    // The alert does nothing here, so that the test can close it by hand further down.
    const showAlert = jest.spyOn(alert, 'showAlert').mockImplementation(() => undefined);
    const { asked, stop } = await start(answer);
    await jest.advanceTimersByTimeAsync(60000);
    expect(asked()).toHaveLength(4);
    showAlert.mock.lastCall?.[3]?.onDismiss?.();
    // Closing the alert sends nothing by itself at that moment; the fifth attempt goes out with
    // the callbacks that settle runs.
    expect(asked()).toHaveLength(4);
    await settle();
    expect(asked()).toHaveLength(5);
    stop();
  });

  it('behind other apps it asks ever more seldom, and opens nothing until somebody looks', async () => {
    const showAlert = jest.spyOn(alert, 'showAlert').mockImplementation(() => undefined);
    // The spy may still hold calls from the test before, which would spoil the check that no alert
    // was shown.
    showAlert.mockClear();
    // A function as the reply lets the test switch from failure to success halfway.
    const answers = jest.fn((): unknown => new AxiosError('Network Error'));
    const visibility = jest.spyOn(document, 'visibilityState', 'get');
    const show = async (state: DocumentVisibilityState) => {
      visibility.mockReturnValue(state);
      document.dispatchEvent(new Event('visibilitychange'));
      await settle();
    };
    await show('hidden');
    const { leaveTo, asked } = await start(answers);
    await jest.advanceTimersByTimeAsync(3_600_000);
    const tries = asked().length;
    // An attempt every five seconds would make 720 in this hour, so fewer than 20 shows that the
    // waits grow.
    expect(tries).toBeLessThan(20);
    await show('visible');
    // Coming back to the app sends one attempt at once, without waiting for the next turn.
    expect(asked()).toHaveLength(tries + 1);

    await show('hidden');
    answers.mockReturnValue(anna);
    await jest.advanceTimersByTimeAsync(5000);
    // The sign-in succeeds behind other apps, yet the screen changes only when the app is visible
    // again.
    expect(asked()).toHaveLength(tries + 2);
    expect(showAlert).not.toHaveBeenCalled();
    expect(leaveTo).not.toHaveBeenCalled();
    await show('visible');
    expect(leaveTo).toHaveBeenCalledTimes(1);
    // Later tests need the real visibility back.
    visibility.mockRestore();
  });
});

it('signs in ahead of the first screen, which takes no answer from long ago', async () => {
  const store = signedIn();
  const { asked } = answering({ [LOGIN]: anna });
  const leaveTo = jest.fn();
  const restored = Promise.resolve();
  // The sign-in ahead gets the promise of the restored store, as it needs the credentials from
  // there.
  store.dispatch(signInAhead(restored));
  // The password is still being looked up.
  await restored;
  store.dispatch(startUp(leaveTo));
  await settle();
  expect(leaveTo).toHaveBeenCalledTimes(1);
  // The first screen joins the sign-in that is already under way instead of sending its own.
  expect(asked()).toEqual([LOGIN]);

  await store.dispatch(signInAhead(Promise.resolve()));
  await jest.advanceTimersByTimeAsync(2000);
  store.dispatch(startUp(leaveTo));
  await settle();
  expect(leaveTo).toHaveBeenCalledTimes(2);
  // This time the sign-in ahead was finished two seconds before the screen came, so the screen
  // asks anew: 1 + 1 + 1 = 3.
  expect(asked()).toHaveLength(3);
});

it('clears what the previous user left when somebody else signs in, but not what he has paid for', async () => {
  const photos = jest.spyOn(keptPhotos, 'forgetAll');
  const store = signedIn();
  store.dispatch(setTeams([{ id: 7 } as TeamRecord]));
  const photo = { uri: 'file:///freja.jpg' };
  store.dispatch(keepOrder({ userId: 1, form: { uniqueId: '1' }, photo } as Order));
  const form = { email: 'olle@example.com', password: 'forest123', deviceDetails: '{}' };
  answering({ [LOGIN]: anna });
  await store.dispatch(login(form));
  // The reply has the id of the user who was there before, so nothing is cleared, although the
  // e-mail address differs.
  expect(store.getState().teamReducer.teams).toHaveLength(1);
  expect(photos).not.toHaveBeenCalled();
  answering({ [LOGIN]: { id: 2 } });
  await store.dispatch(login(form));
  // With id 2 the photos are cleared, and the call names the one that belongs to the kept order.
  expect(photos).toHaveBeenCalledWith([photo]);
  expect(store.getState().teamReducer.teams).toEqual([]);
  expect(store.getState().userReducer).toMatchObject({
    data: { id: 2 },
    credentials: { username: 'olle@example.com' },
  });
});
