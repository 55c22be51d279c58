import type { AxiosResponse, InternalAxiosRequestConfig } from 'axios';

/** The last reply with an `ETag`, by its address without the query. */
const known = new Map<string, { wish: string; tag: string; data: unknown }>();

const UNCHANGED = 304;

const pathOf = ({ url = '' }: InternalAxiosRequestConfig) => url.split('?')[0];

/** Nobody gets what another user's session has read. The time only keeps other caches from answering. */
const wishOf = ({ url = '' }: InternalAxiosRequestConfig, session = '') =>
  `${session} ${url.replace(/\btime=\d+/, '')}`;

/** Lets the server say that nothing has changed: on a weak signal most of a large reply is that. */
export const askForChanges = (request: InternalAxiosRequestConfig, session?: string) => {
  // A request that is sent again in a new session still has the header of the first time.
  request.headers.delete('If-None-Match');
  const last = known.get(pathOf(request));
  if (last?.wish !== wishOf(request, session)) return;
  request.headers.set('If-None-Match', last.tag);
  request.validateStatus = status => status === UNCHANGED || (status >= 200 && status < 300);
};

/** Gives the last reply in place of an unchanged one. */
export const takeChanges = (reply: AxiosResponse, session?: string): AxiosResponse => {
  const path = pathOf(reply.config);
  if (reply.status === UNCHANGED) return { ...reply, status: 200, data: known.get(path)?.data };
  const tag = reply.headers.etag;
  if (tag) known.set(path, { wish: wishOf(reply.config, session), tag, data: reply.data });
  else known.delete(path);
  return reply;
};
