/*
 * Tests when `Sockets` connects, gives up and comes back, with a fake `WebSocket` and a fake
 * clock. `mount` draws it for a signed-in user and returns helpers that change the app's state,
 * while `open` and `lose` act on the newest socket. `waitForNext` then moves the clock until
 * another socket is made, which turns each pause into a number to compare. The sockets, the
 * backend and the alert's calls are shared by the helpers and start afresh before each test.
 */
import { act, render } from '@testing-library/react';
import type { AppStateStatus } from 'react-native';
import { showAlert } from '../../platform/alert';
import { restartApp } from '../../platform/restartApp';
import { navigationRef } from '../../resources/navigation';
import { reconnectAbly, setNetworkConnection, setSetDeviceUniqueId } from '../../settings/setters';
import { answering, InApp, signedIn } from '../testKit';
import { Sockets } from './Sockets';

jest.mock('../../platform/alert');
jest.mock('../../platform/restartApp');

class FakeSocket {
  static readonly OPEN = 1;
  static all: FakeSocket[] = [];
  /**
   * As in the WebSocket standard, 0 is connecting, 1 open and 3 closed. A fake one stays at 0
   * until a test opens it.
   */
  readyState = 0;
  onopen?: () => void;
  onclose?: () => void;
  onmessage?: (event: { data: unknown }) => void;

  constructor(readonly url: string) {
    // Listed when made, so `opened()` counts attempts, including those that never open.
    FakeSocket.all.push(this);
  }
  close() {
    this.readyState = 3;
    // Runs at once, whether the test or the app closes the socket.
    this.onclose?.();
  }
}

const latest = () => FakeSocket.all[FakeSocket.all.length - 1];
const opened = () => FakeSocket.all.length;
const settle = (work: () => unknown) => act(async () => work());
const pass = (milliseconds: number) => settle(() => jest.advanceTimersByTimeAsync(milliseconds));

const open = () =>
  settle(() => {
    latest().readyState = 1;
    latest().onopen?.();
  });
/**
 * Without an `open` before it, this plays an attempt that has failed.
 */
const lose = () => settle(() => latest().close());

/** Milliseconds until the next attempt; nothing when there is none. */
const waitForNext = async () => {
  const [before, start] = [opened(), Date.now()];
  // Runs one timer at a time, and stops without a new socket when no timer is left. `Date.now()`
  // follows the fake clock, so the difference is exact.
  while (opened() === before && jest.getTimerCount() > 0)
    await settle(() => jest.advanceTimersToNextTimerAsync());
  return opened() > before ? Date.now() - start : undefined;
};

let backend: ReturnType<typeof answering>;
const fetches = () => backend.asked().filter(call => call.endsWith('/devices-trails')).length;

const mount = async () => {
  const store = signedIn({ id: 7 });
  store.dispatch(setSetDeviceUniqueId('phone 1'));
  // The store stays the same, so a new drawing changes nothing but the state of the app.
  const ui = (state: AppStateStatus) => (
    <InApp store={store} appState={state}>
      <Sockets />
    </InApp>
  );
  const view = render(ui('active'));
  // Lets work that is due at once finish, so that the first socket is there when `mount` returns.
  await pass(0);
  return {
    ...view,
    become: (state: AppStateStatus) => settle(() => view.rerender(ui(state))),
    isConnected: () => store.getState().settingsReducer.socketsConnected,
    reconnect: () => settle(() => store.dispatch(reconnectAbly(true))),
    findNetwork: (found: boolean) => settle(() => store.dispatch(setNetworkConnection(found))),
  };
};

beforeEach(() => {
  jest.useFakeTimers({ now: 1_800_000_000_000 });
  global.WebSocket = FakeSocket as never;
  FakeSocket.all = [];
  backend = answering({});
  jest.mocked(showAlert).mockClear();
});

/**
 * Loses the current socket and each of the ten that replace it, and returns the ten pauses. After
 * `mount` that makes eleven sockets in all.
 */
const failTenTimes = async () => {
  const waits: unknown[] = [];
  for (let retry = 0; retry < 10; retry++) {
    await lose();
    waits.push(await waitForNext());
  }
  // The eleventh loss is the one after which no further attempt comes.
  await lose();
  return waits;
};

it('comes back ever more slowly and gives up with one alert, which can be muted', async () => {
  const app = await mount();
  expect(latest().url).toMatch(/^wss?:\/\/.+\?userId=7&deviceId=phone%201$/);
  // The pause doubles from 3000 to 48000. The next would be 96000, but it is held at 60000 for the
  // remaining five.
  const minute = Array(5).fill(60000);
  expect(await failTenTimes()).toEqual([3000, 6000, 12000, 24000, 48000, ...minute]);
  expect(showAlert).toHaveBeenCalledTimes(1);
  expect(await waitForNext()).toBeUndefined();

  // The third argument of the alert holds its buttons: the first mutes it, the second accepts the
  // restart.
  const buttons = jest.mocked(showAlert).mock.calls[0][2];
  buttons?.[0].onPress?.();
  await app.become('background');
  await app.become('active');
  await lose();
  expect(showAlert).toHaveBeenCalledTimes(1);

  await app.reconnect();
  expect(await waitForNext()).toBe(500);
  await open();
  expect(app.isConnected()).toBe(true);
  // After the requested reconnection and an opened socket the pauses start from 3000 again, and
  // the muted alert may come once more.
  expect((await failTenTimes())[0]).toBe(3000);
  expect(showAlert).toHaveBeenCalledTimes(2);
});

it('goes on slowing down while each connection ends at once', async () => {
  await mount();
  const waitAfter = async (milliseconds: number) => {
    await open();
    await pass(milliseconds);
    await lose();
    return waitForNext();
  };
  const waits: unknown[] = [];
  // A connection of 100 ms does not count as success, so the pause goes on doubling. The one of
  // 5000 ms does: 3000 follows instead of 24000.
  for (const lasted of [100, 100, 100, 5000]) waits.push(await waitAfter(lasted));
  expect(waits).toEqual([3000, 6000, 12000, 3000]);
});

it('the offered restart keeps the map while there is no network', async () => {
  const app = await mount();
  const accept = () => settle(jest.mocked(showAlert).mock.lastCall?.[2]?.[1].onPress ?? fail);
  await failTenTimes();
  await accept();
  // Without a network the accepted restart becomes a new attempt after 500 ms; once a network is
  // found, the same button does restart the app.
  expect(restartApp).not.toHaveBeenCalled();
  expect(await waitForNext()).toBe(500);

  await app.findNetwork(true);
  await failTenTimes();
  await accept();
  expect(restartApp).toHaveBeenCalledTimes(1);
});

it('comes back with the network, even after it has given up', async () => {
  const app = await mount();
  await failTenTimes();
  await app.findNetwork(true);
  // The eleven sockets so far and one more, made as soon as the network is back, without moving
  // the clock.
  expect(opened()).toBe(12);
  await open();
  await app.findNetwork(false);
  await app.findNetwork(true);
  // An open socket outlives the change of network: none is added, and it still counts as
  // connected.
  expect([opened(), app.isConnected()]).toEqual([12, true]);

  // In the background the returning network opens nothing.
  await app.become('background');
  await app.findNetwork(false);
  await app.findNetwork(true);
  expect(opened()).toBe(12);
});

it('is open only while the app is in front', async () => {
  const app = await mount();
  await open();
  await app.become('inactive');
  expect([latest().readyState, app.isConnected()]).toEqual([3, false]);
  await app.become('background');
  expect(await waitForNext()).toBeUndefined();
  await app.become('active');
  expect(opened()).toBe(2);

  // Leaving the front also cancels an attempt that is already due, be it the retry after a loss or
  // the one asked for by `reconnect`.
  await lose();
  await app.become('background');
  expect(await waitForNext()).toBeUndefined();
  await app.become('active');
  await app.reconnect();
  await app.become('background');
  expect(await waitForNext()).toBeUndefined();

  await app.become('active');
  await open();
  app.unmount();
  expect(latest().readyState).toBe(3);
  expect(await waitForNext()).toBeUndefined();
});

it('fetches what it has missed once it is back', async () => {
  const app = await mount();
  await open();
  // The first connection has missed nothing, so it fetches nothing.
  expect(backend.asked()).toEqual([]);
  await lose();
  await waitForNext();
  await open();
  const missed = backend.asked();
  expect(missed).toContain('GET chat/badges');
  expect(missed).toContain('GET user/notifications');

  // A return from the background has to ask for the same calls, in the same order, as the return
  // after a loss.
  const before = backend.asked().length;
  await app.become('background');
  await app.become('active');
  await open();
  expect(backend.asked().slice(before)).toEqual(missed);
});

it('refreshes the map at most every two seconds, and only when it is in front', async () => {
  await mount();
  await open();
  // With the route faked, the test decides which screen is in front.
  const route = jest.spyOn(navigationRef, 'getCurrentRoute');
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  const goTo = (name: string) => route.mockReturnValue({ key: name, name } as never);
  const say = (message: object) =>
    settle(() => latest().onmessage?.({ data: JSON.stringify(message) }));

  goTo('Map');
  const counts: number[] = [];
  for (let second = 0; second < 7; second++) {
    await say({ event: 'positions' });
    counts.push(fetches());
    await pass(1000);
  }
  // Seven messages, one a second, lead to three fetches: one at once, the others seen by the
  // fourth and the sixth message.
  expect(counts).toEqual([1, 1, 1, 2, 2, 3, 3]);

  // Lets a delayed refresh run out before the count is taken; otherwise it would be blamed on the
  // messages that come while the chat is in front.
  await pass(10_000);
  const before = fetches();
  goTo('Chat');
  await say({ event: 'positions' });
  await pass(10_000);
  expect(fetches()).toBe(before);
});
