import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Model } from './model';

const REFUSED = 1008;

/**
 * Sockets on which only the backend speaks. `ownerOf` tells whose connection it is; one that
 * belongs to nobody is closed.
 */
const createSpeaker = <Owner extends string | number>(
  ownerOf: (request: IncomingMessage, query: URLSearchParams) => Owner | false | null,
) => {
  const sockets = new WebSocketServer({ noServer: true });
  const open = new Map<WebSocket, Owner>();

  const greet = (socket: WebSocket, request: IncomingMessage) => {
    // First of all: an error that nobody hears, also of one who is refused, would end the backend.
    socket.on('error', () => open.delete(socket));
    socket.on('close', () => open.delete(socket));
    const owner = ownerOf(request, new URL(request.url ?? '', 'http://local').searchParams);
    if (owner) open.set(socket, owner);
    else socket.close(REFUSED);
  };

  return {
    say: (message: object, to?: Owner) => {
      for (const [socket, owner] of open)
        if (to === undefined || owner === to) socket.send(JSON.stringify(message));
    },
    accept: (request: IncomingMessage, connection: Duplex, head: Buffer) =>
      sockets.handleUpgrade(request, connection, head, socket => greet(socket, request)),
  };
};

/** The realtime socket, whose messages name what the app should fetch anew. */
export const acceptSockets = (model: Model) => {
  const { say, accept } = createSpeaker(({ headers }, query) => {
    const userId = Number(query.get('userId'));
    // Anybody can put a user into the address; only the session proves who asks.
    return model.sessions.find(headers.cookie)?.userId === userId && userId;
  });
  model.tell = say;
  return accept;
};

/**
 * The push service. It knows phones by their secret token, not users, and reaches them also while
 * nobody looks at the app.
 */
export const acceptPhones = (model: Model) => {
  const { say, accept } = createSpeaker((_request, query) => query.get('token'));
  model.push = say;
  return accept;
};
