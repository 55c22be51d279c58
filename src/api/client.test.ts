/*
 * Runs the client against an HTTP server on this machine and checks what it does about a lost
 * session, lost connections and an app in the background. The sign-in test sets `status` and
 * `body`, which the server reads anew for each request it answers, and counts these in `requests`.
 * `settings` plays the store's part for network errors and keeps the count from one call to the
 * next.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setImmediate } from 'node:timers';
import { AppState } from 'react-native';
import * as alert from '../platform/alert';
import type { AlertButton } from '../platform/alert.types';

type ChangeListener = (state: string) => void;
const lifecycle: ChangeListener[] = [];
// The client registers its listener while its module loads, so this must come before the `require`
// below. An `import` would be hoisted above it, and `lifecycle` would stay empty.
jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
  lifecycle.push(listener as ChangeListener);
  return { remove: () => undefined };
});
const becomes = (state: string) => {
  for (const listener of lifecycle) listener(state);
};

const { apiClient, connectClient } = require('./client') as typeof import('./client');

// The test's browser would hold on to the time-outs of ended requests.
apiClient.defaults.timeout = 0;

let server: Server;
let address: string;
let body = '{}';
let status = 200;
let requests = 0;

beforeAll(done => {
  server = createServer((request, response) => {
    response.setHeader('access-control-allow-origin', '*');
    // Without an answer the request stays open until the client itself ends it.
    if (request.url === '/never') return;
    requests += 1;
    response.writeHead(status);
    response.end(body);
  }).listen(0, () => {
    address = `http://localhost:${(server.address() as AddressInfo).port}`;
    done();
  });
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});

const settings = { times: 0, visible: false };
const reLogin = jest.fn();
connectClient({
  sessionId: () => undefined,
  reLogin,
  networkErrors: () => ({ times: settings.times, alertVisible: settings.visible }),
  setNetworkErrorTimes: times => {
    settings.times = times;
  },
  setNetworkErrorVisible: visible => {
    settings.visible = visible;
  },
});

const lost = 'javax: HTTP 401 Unauthorized - WebApplicationException (x)';

// Only a reply that is still a text counts as a lost session. The JSON row arrives parsed to an
// object, and status 401 goes to the failure handler, so neither signs in.
test.each([
  ['get', 200, lost, 1],
  ['get', 200, 'Attempt to read property "id" on null', 1],
  ['get', 200, JSON.stringify({ error: lost }), 0],
  ['get', 401, lost, 0],
  ['post', 200, lost, 1],
] as const)('%s, answered with %i %s: %i new sign-ins', async (method, code, text, signIns) => {
  for (const isBack of [true, false]) {
    [status, body, requests] = [code, text, 0];
    reLogin.mockReset().mockResolvedValue(isBack);
    const reply = await apiClient[method](address).catch(error => error.response);
    expect(reply.status).toBe(code);
    expect(reLogin).toHaveBeenCalledTimes(signIns);
    // Only what was to be read goes out again, and only once.
    expect(requests).toBe(isBack && signIns && method === 'get' ? 2 : 1);
  }
});

test('the 27th lost connection shows one alert, whose button starts the count anew', async () => {
  const buttons: AlertButton[][] = [];
  jest.spyOn(alert, 'showAlert').mockImplementation((_title, _text, given) => {
    buttons.push(given ?? []);
  });
  // The test's own browser tells of each refused connection.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const lose = () => apiClient.get('http://localhost:1').catch(error => error.message);
  // The client compares the count before raising it: the 26th call sees 25, which is not above 25,
  // and the 27th sees 26. The 28th finds the alert visible and adds none.
  for (let time = 1; time <= 26; time++) expect(await lose()).toBe('Network Error');
  expect(buttons).toHaveLength(0);
  await lose();
  await lose();
  expect(buttons).toHaveLength(1);
  buttons[0][0].onPress?.();
  expect(settings).toMatchObject({ times: 0, visible: false });
});

test('a tracked request ends five seconds after the app went to the background', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const tracked = apiClient.get(`${address}/never`, { shouldTrack: true }).catch(error => error);
  const settled = jest.fn();
  tracked.then(settled);
  // Gives the request time to pass the interceptor that enters it in `tracked`; `setImmediate` is
  // left real for this.
  await new Promise(resolve => setImmediate(resolve));
  becomes('background');
  jest.advanceTimersByTime(4000);
  // Coming back after 4 of the 5 seconds clears the timer, so after 8 seconds the request still
  // runs. The next change to the background starts a full 5 seconds.
  becomes('active');
  jest.advanceTimersByTime(4000);
  await new Promise(resolve => setImmediate(resolve));
  expect(settled).not.toHaveBeenCalled();
  becomes('background');
  jest.advanceTimersByTime(5000);
  expect((await tracked).message).toBe('CANCEL');
  jest.useRealTimers();
});
