import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Model } from './model';

const REFUSED = 1008;

/** The realtime socket: it only ever sends, and what it sends names what to fetch anew. */
export const acceptSockets = (model: Model) => {
  const sockets = new WebSocketServer({ noServer: true });
  const open = new Map<WebSocket, number>();

  const greet = (socket: WebSocket, request: IncomingMessage) => {
    const userId = Number(new URL(request.url ?? '', 'http://local').searchParams.get('userId'));
    // The address names the user, but only his own session proves him.
    if (!userId || model.sessions.find(request.headers.cookie)?.userId !== userId) {
      socket.close(REFUSED);
      return;
    }
    open.set(socket, userId);
    socket.on('close', () => open.delete(socket));
    socket.on('error', () => open.delete(socket));
  };

  model.tell = (message, userId) => {
    for (const [socket, owner] of open)
      if (userId === undefined || owner === userId) socket.send(JSON.stringify(message));
  };

  return (request: IncomingMessage, connection: Duplex, head: Buffer) =>
    sockets.handleUpgrade(request, connection, head, socket => greet(socket, request));
};
