import { INTERVALS } from '../resources/intervals';
import type { Priority, Step } from '../store/types';

type Turn = {
  request: string;
  /**
   * The time from which another request may go out beside this one: in a forest some answers never
   * come.
   */
  until: number;
  waitMs: number;
  before?: Turn;
  /** Ends the request, whose answer is worthless by now. */
  end: () => void;
  result: Promise<unknown>;
  /** For all who asked while the request was under way: its answer may be older than their question. */
  next?: Promise<unknown>;
};

const FIRST_WAIT_MS = INTERVALS.longer;

const turns = new Map<string, Turn>();

/**
 * The most requests that go out at once for which nobody waits. A phone has as few as four
 * connections to a host: what the user sends or has just opened must find a free one.
 */
const ROOM = 2;

/** Requests that wait for a free connection. */
const waiting = new Map<string, () => Promise<unknown>>();
let asked = 0;

const fillRoom = () => {
  for (const [name, ask] of waiting) {
    if (asked >= ROOM) return;
    if (performance.now() < (turns.get(name)?.until ?? 0)) continue;
    waiting.delete(name);
    asked += 1;
    const leave = () => {
      asked -= 1;
      fillRoom();
    };
    ask().then(leave, leave);
  }
};

/**
 * Keeps to one request at a time for each name. Who asks meanwhile waits for one more, which all of
 * them share. Only a changed request, as `requestNow` tells it, doesn't wait: it ends the one under
 * way. One of low priority goes out when there is room, unless somebody asks for it sooner or it has
 * changed by then.
 */
export const oneAtATime = <Result>(
  name: string,
  requestNow: () => string,
  send: (overtaken: AbortSignal) => Promise<Result | false>,
  priority?: Priority,
): Promise<Result | false> => {
  const request = requestNow();
  if (priority === 'low') {
    waiting.set(name, async () => requestNow() === request && oneAtATime(name, requestNow, send));
    fillRoom();
    return Promise.resolve(false);
  }
  waiting.delete(name);

  const start = (before?: Turn) => {
    // Two requests are enough: a third would take a connection from them and from all other calls.
    before?.before?.end();
    const waitMs = before ? 2 * before.waitMs : FIRST_WAIT_MS;
    const overtaken = new AbortController();
    const run = async () => {
      const answer = await send(overtaken.signal);
      if (answer !== false) before?.end();
      return answer;
    };
    const result = run().finally(() => {
      if (turns.get(name) === turn) turns.delete(name);
      fillRoom();
    });
    const end = () => {
      before?.end();
      overtaken.abort();
    };
    const turn: Turn = { request, until: performance.now() + waitMs, waitMs, before, end, result };
    turns.set(name, turn);
    return result;
  };

  const now = turns.get(name);
  if (now?.request !== request) {
    now?.end();
    return start();
  }
  if (performance.now() >= now.until) return start(now);
  now.next ??= now.result.then(() => turns.get(name)?.result ?? start());
  return now.next as Promise<Result | false>;
};

/** As `oneAtATime`, for a step that the signed-in user sends off. */
export const oneStepAtATime =
  <Result>(name: string, step: Step<Promise<Result | false>>): Step<Promise<Result | false>> =>
  (dispatch, getState, priority) =>
    oneAtATime(
      name,
      () => `${getState().userReducer.data.id}`,
      () => dispatch(step),
      priority,
    );
