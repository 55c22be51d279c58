import type { LocationFix } from './backgroundLocation.types';
import { createUploads } from './fixUploads.web';

const to = { url: '/save', params: { timezone: 'Europe/Stockholm', userId: 7 }, headers: {} };
const fix = (timestamp: number) => ({ coords: {}, timestamp }) as LocationFix;

it('sends what a lost connection has held up, in order, but nothing after signing out', async () => {
  const sent: number[] = [];
  let isOnline = false;
  AbortSignal.timeout ??= () => new AbortController().signal;
  global.fetch = jest.fn(async (_url, options) => {
    if (!isOnline) throw new Error('offline');
    sent.push(JSON.parse(String(options?.body)).location[0].timestamp);
    return { ok: true } as Response;
  });
  const settle = () => new Promise(resolve => setTimeout(resolve));

  const uploads = createUploads();
  for (const time of [1, 2]) uploads.add(fix(time), to);
  await settle();
  isOnline = true;
  uploads.add(fix(3), to);
  await settle();
  expect(sent).toEqual([1, 2, 3]);

  isOnline = false;
  uploads.add(fix(4), to);
  await settle();
  uploads.clear();
  isOnline = true;
  uploads.add(fix(5), to);
  await settle();
  expect(sent).toEqual([1, 2, 3, 5]);
});
