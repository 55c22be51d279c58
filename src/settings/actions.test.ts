/*
 * Runs the language and sign-out steps against a real store and a backend whose answers each test
 * controls. The language tests hold answers back or let them fail, then look at which requests
 * went out and what the store kept. The sign-out tests do the same for the push address, the
 * second of them on a fake clock.
 */
import { logout } from '../account/actions';
import { setBackgroundGeoLocationActive, setToken, storeUser } from '../account/setters';
import { login } from '../account/signIn';
import { answering, signedIn } from '../app/testKit';
import { backgroundLocation } from '../platform/backgroundLocation';
import { chooseLanguage, signOut, tellLanguage } from './actions';

// The tests need no real location service, and can make its stop fail.
jest.mock('../platform/backgroundLocation');

it('tells the backend the language that was chosen last, whatever the first answer takes', async () => {
  // Each request adds a function here that lets it be answered, so the test decides when.
  const release: (() => void)[] = [];
  const answer = () => new Promise(resolve => release.push(() => resolve({ status: 200 })));
  const backend = answering({ 'PUT users/update-setting': answer });
  const told = () => backend.requests.map(({ body }) => (body as { value: string }).value);
  const settle = () => new Promise(resolve => setTimeout(resolve));
  const store = signedIn();

  // Nothing is awaited between the choices, so the second and third come while the first request
  // is still open.
  for (const language of ['sv', 'fr', 'fi']) store.dispatch(chooseLanguage(language));
  expect(store.getState().settingsReducer.language).toBe('fi');
  await settle();
  expect(told()).toEqual(['sv']);
  release[0]();
  await settle();
  // "fr" is never sent: the next language is read only after an answer, and by then it is "fi".
  expect(told()).toEqual(['sv', 'fi']);
  release[1]();
  await settle();
  // The second answer confirms the latest choice, which leaves nothing more to tell.
  expect(told()).toHaveLength(2);
  expect(store.getState().userReducer.data.language).toBe('fi');
});

it('keeps a language of which the account could not hear, and tells it later', async () => {
  const account = { id: 1, language: 'en' };
  let isOut = true;
  const backend = answering({
    'PUT users/update-setting': () => (isOut ? new Error('Network Error') : { status: 200 }),
    'POST users/login': account,
  });
  const store = signedIn(account);
  store.dispatch(chooseLanguage('sv'));
  // Lets the failing request finish before the user logs out.
  await new Promise(resolve => setTimeout(resolve));
  store.dispatch(logout());
  await store.dispatch(login({ email: 'a@b.se', password: 'forest123', deviceDetails: '' }));
  // The account still says "en", but the user's own choice has not been told yet and wins over it.
  expect(store.getState().settingsReducer.language).toBe('sv');

  isOut = false;
  // Empties the record in place, so that only the requests from here on count.
  backend.requests.splice(0);
  await store.dispatch(tellLanguage());
  // The first call succeeds and clears the mark of an untold language, so this one sends nothing.
  await store.dispatch(tellLanguage());
  expect(backend.requests).toMatchObject([{ body: { setting: 'language', value: 'sv' } }]);

  store.dispatch(logout());
  await store.dispatch(login({ email: 'a@b.se', password: 'forest123', deviceDetails: '' }));
  // With nothing left to tell, the login takes the account's language again.
  expect(store.getState().settingsReducer.language).toBe('en');
});

it('takes the user’s push address and his tracking away, and keeps how the phone tracks', async () => {
  const backend = answering({ 'DELETE users/delete-device-token': {} });
  const service = jest.mocked(backgroundLocation);
  // Signing out has to go through even when the service can't be stopped.
  service.stop.mockRejectedValue(new Error('never started'));
  const store = signedIn({ id: 7, name: 'Anna' });
  store.dispatch(setToken('push-address'));
  store.dispatch(setBackgroundGeoLocationActive(true));

  store.dispatch(signOut());
  // Only the user's data goes; the push address and the tracking choice belong to the phone.
  expect(store.getState().userReducer).toMatchObject({
    data: {},
    token: 'push-address',
    backgroundGeoLocationActive: true,
  });
  await new Promise(resolve => setTimeout(resolve));
  expect(backend.requests).toMatchObject([
    { call: 'DELETE users/delete-device-token', body: { token: 'push-address' } },
  ]);
  expect(service.stop).toHaveBeenCalled();
});

it('tells the backend of the push address until it hears, unless somebody has signed in', async () => {
  jest.useFakeTimers();
  let isOut = true;
  const answer = () => (isOut ? new Error('Network Error') : {});
  const backend = answering({ 'DELETE users/delete-device-token': answer });
  const store = signedIn({ id: 7 });
  store.dispatch(setToken('push-address'));
  // Lets the given minutes pass, then counts the requests made in them and clears the record for
  // the next count.
  const told = async (minutes: number) => {
    await jest.advanceTimersByTimeAsync(minutes * 60_000);
    return backend.requests.splice(0).length;
  };

  store.dispatch(signOut());
  // While the backend is out, a new attempt follows each minute.
  expect(await told(5)).toBe(5);
  isOut = false;
  // The first attempt that succeeds is the last one, though an hour passes.
  expect(await told(60)).toBe(1);

  isOut = true;
  store.dispatch(signOut());
  store.dispatch(storeUser({ id: 8 }));
  // The one attempt fails, and no other follows because user 8 has signed in.
  expect(await told(60)).toBe(1);
  jest.useRealTimers();
});
