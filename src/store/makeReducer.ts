import type { UnknownAction } from '@reduxjs/toolkit';

// biome-ignore lint/suspicious/noExplicitAny: each handler names the payload that its action carries
type Handler<State> = (state: State, payload: any) => State;

/** A slice's reducer as a table from action type to what the action does. */
export const makeReducer =
  <State>(initial: State, handlers: Record<string, Handler<State>>) =>
  (state: State = initial, action: UnknownAction): State =>
    Object.hasOwn(handlers, action.type) ? handlers[action.type](state, action.payload) : state;

/** The commonest handler: the payload becomes the member's value. */
export const put =
  <State>(member: keyof State): Handler<State> =>
  (state, payload) =>
    Object.is(state[member], payload) ? state : { ...state, [member]: payload };
