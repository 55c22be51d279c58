/*
 * Joins the app's Redux store to the backend's route handlers in one process, with no HTTP between
 * them. A step given to `run` calls the app's API clients, whose adapter finds the route, builds
 * the call and leaves it to `signal` whether and when the handler runs. The answer then returns to
 * the step as if from the network.
 */
import { configureStore } from '@reduxjs/toolkit';
import { storeUser } from '../src/account/setters';
import { apiClient, plainClient } from '../src/api/client';
import { rootReducer } from '../src/app/rootReducer';
import { getDevicesCombined } from '../src/devices/actions';
import type { Step } from '../src/store/types';
import type { Model } from './model';
import { arrangeRoutes, findRoute, type Reply, type SignedInCall } from './router';
import * as routeFiles from './routes';

const routes = arrangeRoutes(Object.values(routeFiles).flat());

/**
 * What the connection does to a call, such as "POST devices/create": `ask` gets the answer, which
 * may be lost.
 */
type Signal = (call: string, ask: () => Promise<Reply>) => Promise<Reply>;

/**
 * A phone with the app's own store and actions, whose calls go straight to the backend's routes.
 */
export const phoneOf = (model: Model, userId: number, signal: Signal = (_, ask) => ask()) => {
  const user = model.accounts.find(({ id }) => id === userId);
  const store = configureStore({
    reducer: rootReducer,
    middleware: defaults => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  // Storing the user directly replaces signing in, and handlers get `user` without a session being
  // looked up.
  store.dispatch(storeUser({ ...user?.profile, id: userId } as never));
  const adapter: typeof apiClient.defaults.adapter = async config => {
    // The base only makes a relative address parseable: "team/7?time=1" gives the path "team/7"
    // and a query with `time`. Routes are written without a leading slash, so it is cut off.
    const { pathname, searchParams: query } = new URL(String(config.url), 'http://local');
    const path = pathname.slice(1);
    const method = String(config.method).toUpperCase();
    const found = findRoute(routes, method, path);
    if (!found) throw new Error(`Nothing answers ${path}`);
    const isForm = config.data instanceof FormData;
    const body = isForm ? {} : JSON.parse(config.data ?? '{}');
    const form = isForm ? config.data : new FormData();
    const headers = {};
    const { params } = found;
    const call = { model, user, path, query, body, form, headers, params } as SignedInCall;
    const ask = async () => found.route.handler(call);
    const { status = 200, body: data } = await signal(`${method} ${path}`, ask);
    // Going through text gives the store copies, so it never shares JSON records with the model.
    const text = typeof data === 'string' ? data : JSON.stringify(data);
    const read = [config.transformResponse].flat().at(-1) as (text: string) => unknown;
    return { config, data: read.call(config, text), status, statusText: '', headers: {} };
  };
  const run = <Result>(step: Step<Result>): Result => {
    // Both clients are shared by all phones, so each run sets its own adapter first. Let one
    // phone's step finish before another's starts, or its later calls go out as the other user.
    apiClient.defaults.adapter = adapter;
    plainClient.defaults.adapter = adapter;
    return store.dispatch(step);
  };
  return {
    run,
    state: store.getState,
    // Fetches the list anew, so it shows what the backend holds now; undefined when the user's
    // list lacks the tracker.
    look: async (id: number) => {
      await run(getDevicesCombined());
      return store.getState().devicesReducer.devices.find(device => device.id === id);
    },
  };
};
