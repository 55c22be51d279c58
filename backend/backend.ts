import { createHash } from 'node:crypto';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { appFile } from './appFiles';
import { createModel, type ModelOptions } from './model';
import { findElsewhere, passOn, passSocketOn, type Services } from './passOn';
import { readBody } from './readBody';
import { refusals } from './refusals';
import { arrangeRoutes, findRoute, type Method, type Reply, reply } from './router';
import * as routeFiles from './routes';
import { acceptPhones, acceptSockets } from './socket';
import { tellWhatWaits } from './waitingNews';

type Options = ModelOptions & {
  port?: number;
  /** The address to listen on; by default only this machine reaches the backend. */
  host?: string;
  /** Where the built browser app lies. */
  appFolder: string;
  /** The address of a bundler that serves the app instead, while developing. */
  appFrom?: string;
  /** Real services, to which calls are passed on instead of being played here. */
  services?: Services;
};

/**
 * Path and query of a request, to be appended to another server's address. An address that names a
 * host itself counts as `/`.
 */
const targetOf = ({ url = '/' }: IncomingMessage) => (url.startsWith('/') ? url : '/');

const isReading = ({ method = '' }: IncomingMessage) => ['GET', 'HEAD'].includes(method);

/**
 * Whether a browser opens an address as a page. Anybody may have written the link to it, for
 * example in a chat, so such a request must never act in the name of whoever pressed it.
 */
const isPage = (request: IncomingMessage) =>
  isReading(request) && Boolean(request.headers.accept?.includes('text/html'));

/** Whether a request asks for a page or a file of the app; other requests are calls. */
const isForApp = (request: IncomingMessage, path: string) =>
  isPage(request) || (isReading(request) && /^$|^assets\/|\.\w+$/.test(path));

/** Whether a path leads to files that users have uploaded. */
const isUpload = (path: string) => /^(media|uploads)\//.test(path);

/** Whether an address can't be read, for example because it ends in half a percent code. */
const isBrokenAddress = (error: unknown) =>
  error instanceof URIError || (error as { code?: string }).code === 'ERR_INVALID_URL';

const send = (response: ServerResponse, { status = 200, headers, body }: Reply) => {
  const isText = typeof body === 'string';
  const type = isText ? 'text/plain; charset=utf-8' : 'application/json';
  const content = isText || body instanceof Uint8Array ? body : JSON.stringify(body);
  const etag = `"${createHash('sha1').update(content).digest('base64')}"`;
  const isKnown = status === 200 && response.req.headers['if-none-match'] === etag;
  response.writeHead(isKnown ? 304 : status, {
    'cache-control': 'no-store',
    'content-type': type,
    etag,
    ...headers,
  });
  response.end(isKnown ? undefined : content);
};

/**
 * Bytes for a request's address and headers. The address may hold the outline of a hunting ground,
 * which has up to 64 KB before it is encoded.
 */
const LONGEST_HEAD = 128 * 1024;

/** The whole backend on one address: app, calls, realtime socket, pictures and map. */
export const createBackend = async (options: Options) => {
  const { port = 0, host = '127.0.0.1', appFolder, appFrom, services = {} } = options;
  const model = createModel(options);
  tellWhatWaits(model);
  const routes = arrangeRoutes(Object.values(routeFiles).flat());

  const app = (request: IncomingMessage, path: string) =>
    appFrom
      ? passOn(request, { address: appFrom + targetOf(request), isApp: true })
      : appFile(appFolder, path);

  const answer = async (request: IncomingMessage): Promise<Reply | 'drop'> => {
    const url = new URL(targetOf(request), 'http://local');
    const path = url.pathname.slice(1);
    for (const fault of model.faults.take(path)) {
      if (fault.drops) return 'drop';
      if (fault.reply) return fault.reply;
    }
    const elsewhere = findElsewhere(targetOf(request), services);
    if (elsewhere) {
      const own = isForApp(request, path) && (await app(request, path));
      const isOwn = own && (own.status !== 404 || (isPage(request) && !isUpload(path)));
      return isOwn ? own : passOn(request, elsewhere);
    }
    const found = findRoute(routes, request.method ?? '', path);
    if (!found && !isReading(request)) return reply('Not Found', 404);
    if (!found || (isPage(request) && !found.route.isOpen)) return app(request, path);
    const session = model.sessions.find(request.headers.cookie);
    const user = model.accounts.find(account => account.id === session?.userId);
    if (!found.route.isOpen && !user) return reply(refusals.unauthorized);
    const call = {
      method: request.method as Method,
      path,
      params: found.params,
      query: url.searchParams,
      headers: request.headers,
      ...(await readBody(request)),
      model,
    };
    return found.route.handler({ ...call, user: user as NonNullable<typeof user> });
  };

  const server = createServer({ maxHeaderSize: LONGEST_HEAD }, async (request, response) => {
    try {
      const result = await answer(request);
      if (result === 'drop') request.socket.destroy();
      else send(response, result);
    } catch (error) {
      if (isBrokenAddress(error)) return send(response, reply('Bad Request', 400));
      console.error(`${request.method} ${request.url?.split('?')[0]}`, error);
      send(response, reply('Internal Server Error', 500));
    }
  });

  const connections = new Set<Socket>();
  server.on('connection', connection => {
    connections.add(connection);
    connection.on('close', () => connections.delete(connection));
  });

  const accept = acceptSockets(model);
  const acceptPhone = acceptPhones(model);
  server.on('upgrade', (request, connection, head) => {
    const url = targetOf(request);
    if (url.startsWith('/push')) return acceptPhone(request, connection, head);
    const isRealtime = url.startsWith('/socket');
    // All sockets but the realtime one belong to the bundler's hot reload.
    const elsewhere = isRealtime ? findElsewhere(url, services)?.address : appFrom && appFrom + url;
    if (elsewhere) passSocketOn(request, connection, elsewhere);
    else if (isRealtime) accept(request, connection, head);
    else connection.destroy();
  });
  const listen = (at: number) =>
    new Promise<void>((resolve, reject) => {
      server.once('error', reject);
      server.listen(at, host, () => {
        server.off('error', reject);
        resolve();
      });
    });
  await listen(port);
  let stopTime = model.live.run();
  const { port: taken } = server.address() as AddressInfo;

  /** Plays a server that goes down: open connections break, the data stays. */
  const stop = () =>
    new Promise<void>(resolve => {
      stopTime();
      server.close(() => resolve());
      for (const connection of connections) connection.destroy();
    });

  const start = async () => {
    await listen(taken);
    stopTime = model.live.run();
  };

  return {
    url: `http://localhost:${taken}`,
    port: taken,
    model,
    faults: model.faults,
    stop,
    start,
  };
};

export type Backend = Awaited<ReturnType<typeof createBackend>>;
