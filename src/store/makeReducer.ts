import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { keepIdentity } from './keepIdentity';

type Creator<Payload> = ((...args: never[]) => { payload: Payload }) & { type: string };
type Handler<State, Payload> = (state: State, payload: Payload) => State;
type Row<State> = readonly [type: string, handler: Handler<State, never>];

/** What a slice does at an action: the handler takes the payload that the action's creator gives. */
export const on = <State, Payload>(
  { type }: Creator<Payload>,
  handler: Handler<State, NoInfer<Payload>>,
): Row<State> => [type, handler];

export const LOGOUT = 'LOGOUT';

/** Sent when the user signs out. Each slice decides what it forgets then. */
export const signedOut = createAction(LOGOUT);

/**
 * Sent after a crash: stored data may have caused it, and would cause it again at every start. Each
 * slice drops what the backend sends again, as at signing out unless it has a row of its own.
 */
export const crashed = createAction('CRASHED');

/** A slice's reducer as a table: one row for each action that it answers. */
export const makeReducer = <State>(initial: State, rows: Row<State>[]) => {
  const handlers = new Map(rows);
  const forget = handlers.get(crashed.type) ?? handlers.get(signedOut.type);
  if (forget) handlers.set(crashed.type, forget);
  return (state: State = initial, { type, payload }: UnknownAction): State => {
    const handler = handlers.get(type);
    return handler ? handler(state, payload as never) : state;
  };
};

/** The commonest handler: the payload becomes the member's value. */
export const put =
  <State, Member extends keyof State>(member: Member): Handler<State, State[Member]> =>
  (state, payload) =>
    Object.is(state[member], payload) ? state : { ...state, [member]: payload };

/** As `put`, for what the backend sends again and again: equal parts of the old value are kept. */
export const refresh =
  <State, Member extends keyof State>(member: Member): Handler<State, State[Member]> =>
  (state, payload) =>
    put<State, Member>(member)(state, keepIdentity(state[member], payload));

/** As `refresh`, for a list; nothing sent means an empty list. */
export const refreshList =
  <State, Member extends keyof State>(
    member: Member,
  ): Handler<State, State[Member] | null | undefined> =>
  (state, payload) =>
    refresh<State, Member>(member)(state, payload ?? ([] as State[Member]));

/** For a member that is a record: the payload holds the entries that change. */
export const merge =
  <State, Member extends keyof State>(member: Member): Handler<State, Partial<State[Member]>> =>
  (state, payload) =>
    refresh<State, Member>(member)(state, { ...state[member], ...payload });
