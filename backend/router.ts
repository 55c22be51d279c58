import type { IncomingHttpHeaders } from 'node:http';
import type { Account, Model } from './model';
import { refusals } from './refusals';

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export type Call = {
  method: Method;
  path: string;
  /** Values of the path's parameters: `id` for the route "team/:id". */
  params: Record<string, string>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  /** A JSON body; an empty record when there is none. */
  body: Record<string, never>;
  /** A multipart or form body. */
  form: FormData;
  model: Model;
};

export type SignedInCall = Call & { user: Account };

export type Reply = {
  status?: number;
  headers?: Record<string, string | string[]>;
  body: string | Uint8Array | object | null;
};

type Handler<Of extends Call> = (call: Of) => Reply | Promise<Reply>;

export type Route = {
  method: Method;
  /** The path with "~" for each parameter. Routes are sorted by it: "~" comes after all letters. */
  shape: string;
  pattern: RegExp;
  names: string[];
  handler: Handler<SignedInCall>;
  isOpen: boolean;
};

const compile = (method: Method, path: string, handler: Handler<never>, isOpen: boolean): Route => {
  const names = [...path.matchAll(/:(\w+)/g)].map(([, name]) => name);
  const source = path.replace(/\./g, '\\.').replace(/:\w+/g, '([^/]+)').replace('*', '.+');
  const pattern = new RegExp(`^${source}$`);
  const shape = path.replace(/:\w+/g, '~').replace('*', '~~');
  return { method, shape, pattern, names, handler: handler as Handler<SignedInCall>, isOpen };
};

/** A call that needs a session; without one the backend answers with its refusal text. */
export const route = (method: Method, path: string, handler: Handler<SignedInCall>) =>
  compile(method, path, handler, false);

/** A call that anybody may make. */
export const openRoute = (method: Method, path: string, handler: Handler<Call>) =>
  compile(method, path, handler, true);

/** An object goes out as JSON, a text as plain text. */
export const reply = (body: Reply['body'], status = 200): Reply => ({ status, body });

/** The shape that most of the backend's lists and records come in. */
export const data = (value: unknown) => reply({ status: 200, data: value });

/** The usual answer to something that has worked. */
export const done = reply({ status: 200 });

export const badRequest = reply(refusals.badRequest);

/** A field of a form without the spaces around it; empty when it is missing. */
export const textIn = (form: FormData, name: string) => String(form.get(name) ?? '').trim();

/**
 * Sorts the routes, so that "team/invites" is found before "team/:id" wherever they were written. Two
 * routes for the same calls are refused, as the second would never be asked.
 */
export const arrangeRoutes = (routes: Route[]) => {
  const arranged = [...routes].sort((one, other) => (one.shape < other.shape ? -1 : 1));
  const known = new Set<string>();
  for (const { method, shape } of arranged) {
    const calls = `${method} ${shape}`;
    if (known.has(calls)) throw new Error(`Two routes in backend/routes answer ${calls}`);
    known.add(calls);
  }
  return arranged;
};

export const findRoute = (routes: Route[], method: string, path: string) => {
  for (const candidate of routes) {
    const match = candidate.method === method && candidate.pattern.exec(path);
    if (!match) continue;
    const values = match.slice(1).map(decodeURIComponent);
    const params = Object.fromEntries(candidate.names.map((name, index) => [name, values[index]]));
    return { route: candidate, params };
  }
};
