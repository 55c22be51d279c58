/*
 * Checks how push messages are shown, logged and dropped, and in which order the start-up does its
 * work. The platform's `push` is replaced by mocks, so the tests read the chosen channel, the
 * token and the displayed messages from recorded calls. Those records last from one test to the
 * next, so a test that counts displays clears them first.
 */
import { setToken } from '../account/setters';
import { answering, newStore, signedIn } from '../app/testKit';
import { push } from '../platform/push';
import type { PushMessage } from '../platform/push.types';
import { translations } from '../resources/translations';
import { setLanguage } from '../settings/setters';
import { signedOut } from '../store/makeReducer';
import { notificationInitialisation, onMessageReceived } from './push';

jest.mock('../platform/push', () => ({
  push: {
    onMessage: jest.fn(),
    token: jest.fn(async () => 'new'),
    onToken: jest.fn(),
    dropToken: jest.fn(async () => undefined),
    createGroup: jest.fn(),
    createChannel: jest.fn(),
    display: jest.fn(async () => undefined),
  },
}));

const mocked = jest.mocked(push);
/**
 * A timer fires after the promise callbacks that are already waiting, so work that nobody awaits
 * gets its turn.
 */
const settle = () => new Promise(resolve => setTimeout(resolve));

const notification = { title: 'Bella', body: 'stands still' };

// Both an unknown type and a message without data fall back to `misc`. `constructor` makes sure
// that no inherited member passes for a channel.
it.each([
  [{ type: 'STOPPED' }, 'standing', 'aegfun'],
  [{ type: 'OVERHEAT' }, 'heat_alarm', undefined],
  [{ type: 'constructor' }, 'misc', undefined],
  [undefined, 'misc', undefined],
])('a push with %j shows in the channel %s', async (data, channelId, sound) => {
  answering({});
  await newStore().dispatch(onMessageReceived({ notification, data }));
  expect(mocked.display).toHaveBeenLastCalledWith({ ...notification, channelId, sound });
});

it('what can not be shown goes to the error log', async () => {
  const { logged } = answering({});
  const store = newStore();
  mocked.display.mockClear();
  // Data without a `notification`: there is nothing to display, so the message itself must turn up
  // in the log.
  const silent: PushMessage = { data: { type: 'STOPPED' } };
  await store.dispatch(onMessageReceived(silent));
  await settle();
  expect(mocked.display).not.toHaveBeenCalled();
  expect(logged).toMatchObject([
    {
      method: 'onMessageReceived',
      payload: JSON.stringify({ message: silent }),
      error: '{"message":"Missing notification!","code":"400"}',
    },
  ]);
});

it('hears messages at once; the token and the channels wait for what is stored', async () => {
  const { requests } = answering({ 'POST users/set-device-token': { status: 200 } });
  const store = signedIn();
  // Set inside the promise, so that the test decides when the stored token and language arrive.
  let restore = () => {};
  const restored = new Promise<void>(resolve => {
    restore = () => {
      store.dispatch(setToken('old'));
      store.dispatch(setLanguage('sv'));
      resolve();
    };
  });
  // A Swedish name for one channel shows whether the channels waited for the stored language.
  translations.sv = { channels: { barking: 'Hund skäller' } };
  store.dispatch(notificationInitialisation(restored));
  expect(mocked.onMessage).toHaveBeenCalledTimes(1);
  await settle();
  // The mock would hand out its token at once, so an empty one here proves that the start-up is
  // still waiting.
  expect(store.getState().userReducer.token).toBe('');

  restore();
  await settle();
  expect(store.getState().userReducer.token).toBe('new');
  // The stored token `old` differs from the device's `new`, so the backend has to be told, and
  // once is enough.
  expect(requests).toMatchObject([{ call: 'POST users/set-device-token', body: { token: 'new' } }]);
  await settle();
  expect(mocked.createChannel).toHaveBeenCalledWith(
    expect.objectContaining({
      id: 'barking',
      groupId: 'alarms',
      sound: 'aegfun',
      name: 'Hund skäller',
    }),
  );

  // The handler that the start-up registered, called here as the platform would call it.
  const [hear] = mocked.onMessage.mock.lastCall ?? [fail];
  mocked.display.mockClear();
  hear({ notification });
  await settle();
  expect(mocked.display).toHaveBeenCalledTimes(1);
  // The backend may go on sending for a while after the user has signed out.
  store.dispatch(signedOut());
  // The same handler stays registered after signing out, yet the count must remain at 1.
  hear({ notification });
  await settle();
  expect(mocked.display).toHaveBeenCalledTimes(1);
});
