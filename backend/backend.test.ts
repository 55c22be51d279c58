/** @jest-environment node */
import http from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import { type Backend, createBackend } from './backend';

const [demo, karin] = [1001, 1002];
const DOG = 101;

/** The `accept` headers of a browser that opens a link, and of the app's own calls. */
const [PAGE, CALL] = [
  'text/html,application/xhtml+xml,*/*;q=0.8',
  'application/json, text/plain, */*',
];

let backend: Backend;
beforeAll(async () => {
  backend = await createBackend({ appFolder: 'public', scenario: 'still' });
});
afterAll(() => backend.stop());

/** Asks as the demo hunter's browser, which sends his session with every request. */
const read = (path: string, accept: string, from = backend) => {
  const { PHPSESSID } = from.model.sessions.open(demo);
  const headers = { accept, cookie: `PHPSESSID=${PHPSESSID}` };
  return new Promise<number | undefined>((resolve, reject) => {
    const request = http.get({ port: from.port, path, headers }, answer => {
      answer.resume();
      resolve(answer.statusCode);
    });
    request.on('error', reject);
  });
};

it('does nothing in the name of whoever presses a link', async () => {
  const admins = () => backend.model.live.trackers.find(({ id }) => id === DOG)?.admins;
  const path = `/sharing/admin/start/${DOG}/${karin}`;
  await read(path, PAGE);
  expect(admins()).not.toContain(karin);
  await read(path, CALL);
  expect(admins()).toContain(karin);
});

it('passes no link on to another backend, unless it leads to a file', async () => {
  const passedOn: (string | undefined)[] = [];
  const other = http.createServer(({ url }, answer) => {
    passedOn.push(url);
    answer.end();
  });
  await new Promise<void>(resolve => other.listen(0, '127.0.0.1', resolve));
  const { port } = other.address() as AddressInfo;
  const services = { BASE_URL: `http://127.0.0.1:${port}/` };
  const between = await createBackend({ appFolder: 'public', scenario: 'still', services });
  const call = `/sharing/admin/start/${DOG}/${karin}`;
  for (const path of [call, `${call}.0`, '/uploads/chat/user/tracks.jpg'])
    await read(path, PAGE, between);
  await read(call, CALL, between);
  expect(passedOn).toEqual(['/uploads/chat/user/tracks.jpg', call]);
  await between.stop();
  other.close();
});

it.each(['/%', '/team/%', '//'])('says that the address %s is broken', async path => {
  expect(await read(path, '*/*')).toBe(400);
});

it('outlives a broken message on a socket that it refuses', async () => {
  const headers = 'Connection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Version: 13\r\n';
  const key = `Sec-WebSocket-Key: ${'a'.repeat(22)}==`;
  const socket = connect(backend.port, '127.0.0.1');
  const isClosed = new Promise(resolve => socket.on('close', resolve));
  socket.once('data', () => socket.write(Buffer.from([0xff, 0xff])));
  socket.write(`GET /socket HTTP/1.1\r\nHost: x\r\n${headers}${key}\r\n\r\n`);
  await isClosed;
  expect(await read('/', '*/*')).toBe(200);
});
