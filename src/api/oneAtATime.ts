import { INTERVALS } from '../resources/intervals';
import type { Haste, Step } from '../store/types';

type Turn = {
  wish: string;
  /**
   * The time from which another request may go out beside this one: in a forest some answers never
   * come.
   */
  until: number;
  patience: number;
  before?: Turn;
  /** Ends the request, whose answer is worthless by now. */
  end: () => void;
  result: Promise<unknown>;
  /** For all who asked while the request was under way: its answer may be older than their question. */
  next?: Promise<unknown>;
};

const PATIENCE_MS = INTERVALS.longer;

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
  for (const [thing, ask] of waiting) {
    if (asked >= ROOM) return;
    if (performance.now() < (turns.get(thing)?.until ?? 0)) continue;
    waiting.delete(thing);
    asked += 1;
    const leave = () => {
      asked -= 1;
      fillRoom();
    };
    ask().then(leave, leave);
  }
};

/**
 * Keeps to one request at a time for each thing. Who asks meanwhile waits for one more, which all of
 * them share. Only another wish doesn't wait: it ends the request under way. What is wanted "later"
 * goes out when there is room, unless somebody asks for it sooner or the wish has changed by then.
 */
export const oneAtATime = <Result>(
  thing: string,
  wishNow: () => string,
  send: (overtaken: AbortSignal) => Promise<Result | false>,
  haste?: Haste,
): Promise<Result | false> => {
  const wish = wishNow();
  if (haste === 'later') {
    waiting.set(thing, async () => wishNow() === wish && oneAtATime(thing, wishNow, send));
    fillRoom();
    return Promise.resolve(false);
  }
  waiting.delete(thing);

  const start = (before?: Turn) => {
    // Two requests are enough: a third would take a connection from them and from all other calls.
    before?.before?.end();
    const patience = before ? 2 * before.patience : PATIENCE_MS;
    const overtaken = new AbortController();
    const run = async () => {
      const answer = await send(overtaken.signal);
      if (answer !== false) before?.end();
      return answer;
    };
    const result = run().finally(() => {
      if (turns.get(thing) === turn) turns.delete(thing);
      fillRoom();
    });
    const end = () => {
      before?.end();
      overtaken.abort();
    };
    const turn: Turn = { wish, until: performance.now() + patience, patience, before, end, result };
    turns.set(thing, turn);
    return result;
  };

  const now = turns.get(thing);
  if (now?.wish !== wish) {
    now?.end();
    return start();
  }
  if (performance.now() >= now.until) return start(now);
  now.next ??= now.result.then(() => turns.get(thing)?.result ?? start());
  return now.next as Promise<Result | false>;
};

/** As `oneAtATime`, for a step that the signed-in user sends off. */
export const oneStepAtATime =
  <Result>(thing: string, step: Step<Promise<Result | false>>): Step<Promise<Result | false>> =>
  (dispatch, getState, haste) =>
    oneAtATime(
      thing,
      () => `${getState().userReducer.data.id}`,
      () => dispatch(step),
      haste,
    );
