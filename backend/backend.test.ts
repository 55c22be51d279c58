/** @jest-environment node */
import http from 'node:http';
import { type Backend, createBackend } from './backend';

const [demo, karin] = [1001, 1002];
const DOG = 101;

let backend: Backend;
beforeAll(async () => {
  backend = await createBackend({ appFolder: 'public', scenario: 'still' });
});
afterAll(() => backend.stop());

/** As the demo hunter's browser, whose session goes along with all that it asks for. */
const read = (path: string, accept: string) => {
  const { PHPSESSID } = backend.model.sessions.open(demo);
  const headers = { accept, cookie: `PHPSESSID=${PHPSESSID}` };
  return new Promise<number | undefined>((resolve, reject) => {
    const request = http.get({ port: backend.port, path, headers }, answer => {
      answer.resume();
      resolve(answer.statusCode);
    });
    request.on('error', reject);
  });
};

it('does nothing in the name of whoever presses a link', async () => {
  const admins = () => backend.model.hunt.trackers.find(({ id }) => id === DOG)?.admins;
  const path = `/sharing/admin/start/${DOG}/${karin}`;
  await read(path, 'text/html,application/xhtml+xml,*/*;q=0.8');
  expect(admins()).not.toContain(karin);
  await read(path, 'application/json, text/plain, */*');
  expect(admins()).toContain(karin);
});

it.each(['/%', '/team/%', '//'])('says that the address %s is broken', async path => {
  expect(await read(path, '*/*')).toBe(400);
});
