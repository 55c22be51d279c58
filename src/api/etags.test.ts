/*
 * Replaces the network by an adapter that compares `If-None-Match` with its own tag, and checks
 * when the client may reuse the last reply. The session's id is part of what must match, so the
 * tests change `session` between reads.
 */
import type { AxiosAdapter } from 'axios';
import { apiClient, type ClientConnections, connectClient } from './client';

let session = 'one';
const reLogin = async () => {
  session += ' again';
  return true;
};
connectClient({ sessionId: () => session, reLogin } as ClientConnections);

const lost = 'HTTP 401 Unauthorized - WebApplicationException';

/** A server that gives each reply an `ETag`, and sends none that the phone has. */
const server = (content: string) => {
  const statuses: number[] = [];
  let hasLostSession = false;
  const adapter: AxiosAdapter = async config => {
    if (hasLostSession) {
      // Only one reply is the lost session's; the repeated request gets a regular one.
      hasLostSession = false;
      return { config, status: 200, data: lost, headers: { etag: '"lost"' }, statusText: '' };
    }
    const etag = `"${content}"`;
    const status = config.headers.get('If-None-Match') === etag ? 304 : 200;
    statuses.push(status);
    // A 304 brings no content, so what `read` then finds can only come from the client's memory.
    const data = status === 304 ? '' : JSON.stringify({ content });
    return { config, status, data, headers: { etag }, statusText: '' };
  };
  const read = async (url: string) => {
    const reply = await apiClient.get(url, { adapter, onlyChanges: true });
    expect(reply).toMatchObject({ status: 200, data: { content } });
    return reply.data;
  };
  const loseSession = () => {
    hasLostSession = true;
  };
  return { read, statuses, loseSession };
};

it('gives the last reply again when the server says that nothing has changed', async () => {
  const { read, statuses } = server('dogs');
  const first = await read('trails?from=1');
  expect(await read('trails?from=1')).toBe(first);
  await read('trails?from=2');
  session = 'two';
  await read('trails?from=2');
  // The second read matches address and session. The third has another query and the fourth
  // another session, so both go out without a tag and bring the whole.
  expect(statuses).toEqual([200, 304, 200, 200]);

  const changed = server('more dogs');
  await changed.read('trails?from=2');
  expect(changed.statuses).toEqual([200]);
});

it('brings the whole once more when the session was lost although nothing has changed', async () => {
  const { read, statuses, loseSession } = server('dogs');
  await read('lost');
  loseSession();
  await read('lost');
  // The lost reply is not in this list. It has replaced the remembered data, so a 304 to the
  // repeated request would give back the refusal; the new session's id prevents the match.
  expect(statuses).toEqual([200, 200]);
});
