import http, { type IncomingMessage } from 'node:http';
import https from 'node:https';
import type { Duplex } from 'node:stream';
import type { serviceKeys } from '../app.config';
import { type ServiceName, servicePaths } from '../src/api/services';
import { readBytes } from './readBody';
import { type Reply, reply } from './router';

type KeyName = (typeof serviceKeys)[number];

/** Addresses of services that are not played here, and their keys, by the names of their settings. */
export type Services = Partial<Record<ServiceName | KeyName, string>>;

type Elsewhere = {
  address: string;
  /** Somebody else's service, which must not get the user's session. */
  isForeign?: boolean;
  /** The bundler, whose pages are the app itself. */
  isApp?: boolean;
};

const foreign: ServiceName[] = [
  'METRIA_URL',
  'HARDWARE_URL',
  'PUBLIC_IP_URL',
  'GEO_LOCATION_URL',
  'EMAIL_CHECK_URL',
];

const longestFirst = (Object.entries(servicePaths) as [ServiceName, string][]).sort(
  ([, one], [, other]) => other.length - one.length,
);

const withoutSlash = (text: string) => text.replace(/\/$/, '');

/** Whether `rest` can follow a service's address without turning it into another host. */
const isBelow = (rest: string) => /^([/?]|$)/.test(rest);

/** Which keys each service gets. It gets no others, as it could show them to whoever asks. */
const keysOf: Partial<Record<ServiceName, KeyName[]>> = {
  METRIA_URL: ['METRIA_KEY'],
  GEO_LOCATION_URL: [
    'GEO_LOCATION_KEY',
    'GEO_LOCATION_KEY2',
    'GEO_LOCATION_KEY3',
    'GEO_LOCATION_KEY4',
  ],
  EMAIL_CHECK_URL: ['ZEROBOUNCE_KEY'],
};

/** Fills in a service's keys, of which the page only knows the names. */
const withKeys = (address: string, service: ServiceName, services: Services) =>
  (keysOf[service] ?? []).reduce(
    (text, name) =>
      text.replaceAll(`%7B${name}%7D`, () => encodeURIComponent(services[name] ?? '')),
    address,
  );

/** The other server that answers a request; undefined for what this server answers itself. */
export const findElsewhere = (url: string, services: Services): Elsewhere | undefined => {
  // The browser's base map always comes from here: phones have no server for theirs, the system
  // draws it.
  if (url.startsWith('/tiles/')) return;
  for (const [name, path] of longestFirst) {
    const start = withoutSlash(`/${path}`);
    const rest = url.slice(start.length);
    if (!url.startsWith(start) || !isBelow(rest)) continue;
    const address = services[name];
    if (!address) return;
    const base = rest.startsWith('/') ? withoutSlash(address) : address;
    // The map tiles of BASE_URL take the same key as those of METRIA_URL.
    const keeper = url.startsWith('/tilecache/wms?') ? 'METRIA_URL' : name;
    return { address: withKeys(base + rest, keeper, services), isForeign: foreign.includes(name) };
  }
};

/**
 * Headers that are not passed on: they are meant for this server alone, or would tell the other one
 * which page asks.
 */
const ownHeaders =
  /^(host|origin|referer|connection|content-length|transfer-encoding|accept-encoding|expect)$/;

const headersFor = ({ headers }: IncomingMessage, isForeign = false) =>
  Object.fromEntries(
    Object.entries(headers).filter(
      ([name]) => !ownHeaders.test(name) && !(isForeign && name === 'cookie'),
    ),
  );

/** Removes what ties a cookie to the other server, so that the browser keeps it for this one. */
const ownCookie = (cookie: string) =>
  cookie.replace(/;\s*(domain=[^;]*|secure|samesite=none)(?=;|$)/gi, '');

export const passOn = async (
  request: IncomingMessage,
  { address, isForeign, isApp }: Elsewhere,
): Promise<Reply> => {
  const { method = 'GET' } = request;
  const answer = await fetch(address, {
    method,
    headers: headersFor(request, isForeign) as Record<string, string>,
    body: ['GET', 'HEAD'].includes(method) ? undefined : new Uint8Array(await readBytes(request)),
  }).catch(() => undefined);
  if (!answer) return reply(`No answer from ${new URL(address).host}`, 502);
  const type = answer.headers.get('content-type') ?? 'text/plain';
  return {
    status: answer.status,
    headers: {
      'content-type': type,
      // A page that somebody sent to a chat would otherwise run as a part of the app when it is
      // opened.
      ...(!isApp && /html|xml/i.test(type) && { 'content-security-policy': 'sandbox' }),
      'cache-control': answer.headers.get('cache-control') ?? 'no-store',
      etag: answer.headers.get('etag') ?? [],
      'set-cookie': answer.headers.getSetCookie().map(ownCookie),
    },
    body: new Uint8Array(await answer.arrayBuffer()),
  };
};

/** Connects a browser's socket with one to another server. */
export const passSocketOn = (request: IncomingMessage, client: Duplex, address: string) => {
  const url = address.replace(/^ws/, 'http');
  const { request: open } = url.startsWith('https:') ? https : http;
  const upgrade = { connection: 'Upgrade', upgrade: 'websocket' };
  const attempt = open(url, { headers: { ...headersFor(request), ...upgrade } });
  const giveUp = () => client.destroy();
  // Before the other server has answered, too: an error that nobody hears would end this one.
  client.on('error', () => attempt.destroy());
  attempt.on('upgrade', ({ rawHeaders }, server, head) => {
    const lines = ['HTTP/1.1 101 Switching Protocols'];
    for (let at = 0; at < rawHeaders.length; at += 2)
      lines.push(`${rawHeaders[at]}: ${rawHeaders[at + 1]}`);
    client.write(`${lines.join('\r\n')}\r\n\r\n`);
    client.write(head);
    client.on('error', () => server.destroy());
    server.on('error', giveUp);
    server.pipe(client).pipe(server);
  });
  attempt.on('response', giveUp);
  attempt.on('error', giveUp);
  attempt.end();
};
