import { keepIdentity } from './keepIdentity';
import { put } from './makeReducer';

/** For what the backend sends again and again, mostly unchanged. */
export const refresh =
  <State>(member: keyof State) =>
  (state: State, payload: unknown): State =>
    put<State>(member)(state, keepIdentity(state[member], payload));

/** The same for a list; nothing sent means an empty one. */
export const refreshList =
  <State>(member: keyof State) =>
  (state: State, payload?: unknown[] | null): State =>
    refresh<State>(member)(state, payload ?? []);

/** Sets one entry of a member that maps ids to values. */
export const setEntry = <State>(
  state: State,
  member: keyof State,
  id: number | string,
  value: unknown,
): State => refresh<State>(member)(state, { ...state[member], [id]: value });
