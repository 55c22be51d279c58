import type { LocationFix } from './backgroundLocation.types';
import { createUploads } from './fixUploads.web';

const to = { url: '/save', params: { timezone: 'Europe/Stockholm', userId: 7 }, headers: {} };
const fix = (timestamp: number) => ({ coords: {}, timestamp }) as LocationFix;
const settle = () => new Promise(resolve => setTimeout(resolve));

const ok = { status: 200, text: 'OK' };
const lostSession = { status: 200, text: 'HTTP 401 Unauthorized - WebApplicationException' };
const badRequest = { status: 400, text: '' };
const badRequestInText = { status: 200, text: 'HTTP 400 Bad Request - WebApplicationException' };

/** Uploads to a backend that stores all fixes for as long as it answers "OK". */
const start = () => {
  const stored: number[] = [];
  const refused: number[] = [];
  const server = { reply: ok as typeof ok | 'offline' };
  AbortSignal.timeout ??= () => new AbortController().signal;
  global.fetch = jest.fn(async (_url, options) => {
    const { reply } = server;
    if (reply === 'offline') throw new Error('offline');
    if (reply === ok) stored.push(JSON.parse(String(options?.body)).location[0].timestamp);
    return { ...reply, ok: reply.status === 200, text: async () => reply.text } as Response;
  });
  const uploads = createUploads(status => refused.push(status));
  const add = async (time: number, reply: typeof server.reply) => {
    server.reply = reply;
    uploads.add(fix(time), to);
    await settle();
  };
  return { ...uploads, add, server, stored, refused };
};

it.each([
  ['a lost connection', 'offline' as const],
  ['a lost session', lostSession],
  ['a server error', { status: 502, text: '' }],
])('sends what %s has held up, in order, but nothing after signing out', async (_what, fault) => {
  const phone = start();
  for (const time of [1, 2]) await phone.add(time, fault);
  phone.server.reply = ok;
  await phone.sendAll();
  await phone.add(3, ok);
  expect(phone.stored).toEqual([1, 2, 3]);

  await phone.add(4, fault);
  phone.clear();
  await phone.add(5, ok);
  expect(phone.stored).toEqual([1, 2, 3, 5]);
  expect(phone.refused).toEqual([]);
});

it('leaves out a fix that can not be accepted, and says so', async () => {
  const phone = start();
  await phone.add(1, badRequest);
  await phone.add(2, badRequestInText);
  await phone.add(3, ok);
  expect(phone.stored).toEqual([3]);
  expect(phone.refused).toEqual([400, 400]);
});
