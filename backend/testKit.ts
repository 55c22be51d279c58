/*
 * Runs a backend inside the test: `ask` finds the route for a call such as 'GET devices/101' and
 * awaits its handler directly, as the user with the given id, without password or cookie. The
 * routes are arranged once, while each `start` makes a model of its own.
 */
import { createModel } from './model';
import { arrangeRoutes, findRoute, type SignedInCall } from './router';
import * as routeFiles from './routes';

const routes = arrangeRoutes(Object.values(routeFiles).flat());

type Sent = { form?: Record<string, string>; body?: object };
export type Answer = { status?: number; data: never };

/** The backend without a network: calls go straight to their routes, signed in as whoever asks. */
export const start = () => {
  const model = createModel({ scenario: 'still' });
  const told: string[] = [];
  // Only the action is noted, so a message without one, such as `{ event: 'positions' }`, reads
  // '1002 undefined'.
  model.tell = ({ action }, userId) => told.push(`${userId} ${action}`);

  const ask = async (userId: number, call: string, { form = {}, body = {} }: Sent = {}) => {
    const [method, address] = call.split(' ');
    const { pathname, searchParams } = new URL(address, 'http://local');
    const found = findRoute(routes, method, pathname.slice(1));
    if (!found) throw new Error(`Nothing answers ${call}`);
    const fields = new FormData();
    for (const [name, value] of Object.entries(form)) fields.set(name, value);
    const user = model.accounts.find(({ id }) => id === userId);
    const request = { model, user, params: found.params, query: searchParams, form: fields, body };
    return (await found.route.handler(request as never as SignedInCall)).body as Answer;
  };
  return { model, told, ask };
};
