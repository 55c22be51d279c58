import type { IncomingMessage, Server } from 'node:http';
import { connect } from 'node:net';
import type { Reply } from './router';

/** While developing, the app's own files come fresh from its bundler. */
export const fileFrom = async (
  bundler: string,
  { url, headers }: IncomingMessage,
): Promise<Reply> => {
  const { accept = '*/*' } = headers;
  const answer = await fetch(bundler + url, { headers: { accept } });
  const type = answer.headers.get('content-type') ?? 'text/plain';
  const body = new Uint8Array(await answer.arrayBuffer());
  return { status: answer.status, headers: { 'content-type': type }, body };
};

/** Hot reload talks through sockets of the bundler's own. */
export const passSocketsTo = (bundler: string, server: Server) => {
  const { hostname, port } = new URL(bundler);
  server.on('upgrade', ({ method, url, rawHeaders, ...request }, client, head) => {
    if (url?.startsWith('/socket')) return;
    const upstream = connect(Number(port), hostname, () => {
      const lines = [];
      for (let at = 0; at < rawHeaders.length; at += 2)
        lines.push(`${rawHeaders[at]}: ${rawHeaders[at + 1]}`);
      upstream.write(
        `${method} ${url} HTTP/${request.httpVersion}\r\n${lines.join('\r\n')}\r\n\r\n`,
      );
      upstream.write(head);
      upstream.pipe(client).pipe(upstream);
    });
    upstream.on('error', () => client.destroy());
    client.on('error', () => upstream.destroy());
  });
};
