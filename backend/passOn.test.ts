/*
 * Checks where a request is sent on to, which services count as foreign, and which replies are
 * sandboxed. The first two need only `findElsewhere` and the addresses below; the last runs
 * `passOn` against a replaced `fetch`.
 */
import type { IncomingMessage } from 'node:http';
import { findElsewhere, passOn, type Services } from './passOn';

/**
 * Two values are awkward on purpose: the slash that ends AWS_S3 must not be doubled before
 * "/uploads/1.jpg", and the one in METRIA_KEY must arrive as "%2F".
 */
const services: Services = {
  BASE_URL: 'https://api.example',
  AWS_S3: 'https://files.example/kept/',
  METRIA_URL: 'https://maps.example/wms',
  METRIA_KEY: 'a/b',
};

// A path goes to the service with the longest matching start. If that service has no address here,
// as for "/outside/ip", the search ends with undefined and doesn't fall back to BASE_URL.
it.each([
  ['/users/login?time=1', 'https://api.example/users/login?time=1'],
  ['/media/uploads/1.jpg', 'https://files.example/kept/uploads/1.jpg'],
  ['/metria/wms?token=%7BMETRIA_KEY%7D', 'https://maps.example/wms?token=a%2Fb'],
  ['/tilecache/wms?token=%7BMETRIA_KEY%7D', 'https://api.example/tilecache/wms?token=a%2Fb'],
  // Another service's key isn't filled in.
  ['/users?name=%7BMETRIA_KEY%7D', 'https://api.example/users?name=%7BMETRIA_KEY%7D'],
  // What follows a service's address can't turn it into another host.
  ['/.attacker.example/', 'https://api.example/.attacker.example/'],
  ['/metria/wms.attacker.example', 'https://api.example/metria/wms.attacker.example'],
  ['@attacker.example/', undefined],
  ['/outside/ip', undefined],
  ['/tiles/1/2/3.png', undefined],
])('%s is answered by %s', (url, address) => {
  expect(findElsewhere(url, services)?.address).toBe(address);
});

it("only the maker's own services hear of the session", () => {
  expect(findElsewhere('/metria/wms?a=1', services)?.isForeign).toBe(true);
  expect(findElsewhere('/users', services)?.isForeign).toBe(false);
});

it.each([
  ['a page out of a chat is no part of the app', 'text/html', {}, 'sandbox'],
  ['nor is a drawing', 'image/svg+xml', {}, 'sandbox'],
  ['a document opens as ever', 'application/pdf', {}, undefined],
  ['the app itself keeps its rights', 'text/html', { isApp: true }, undefined],
])('%s', async (_, type, from, policy) => {
  // Null for all other headers makes `passOn` use its defaults for them.
  const headers = { get: (name: string) => (name === 'content-type' ? type : null) };
  const answer = { status: 200, headers: { ...headers, getSetCookie: () => [] } };
  const arrayBuffer = async () => new ArrayBuffer(0);
  global.fetch = async () => ({ ...answer, arrayBuffer }) as never;
  // Method and headers are enough, since the body of a GET is never read.
  const request = { method: 'GET', headers: {} } as IncomingMessage;
  const reply = await passOn(request, { address: 'https://files.example/plan', ...from });
  expect(reply.headers?.['content-security-policy']).toBe(policy);
});
