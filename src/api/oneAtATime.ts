import { INTERVALS } from '../resources/intervals';

type Turn = {
  wish: string;
  /** From then on another request may go out beside this one: in a forest some answers never come. */
  until: number;
  patience: number;
  before?: Turn;
  /** Ends the request, whose answer is worthless by now. */
  end: () => void;
  result: Promise<unknown>;
  /** For all who asked while the request was under way: its answer may be older than their question. */
  next?: Promise<unknown>;
};

const PATIENCE = INTERVALS.longer;

const turns = new Map<string, Turn>();

/**
 * Keeps to one request at a time for each thing. Who asks meanwhile waits for one more, which all of
 * them share. Only another wish doesn't wait: it ends the request under way.
 */
export const oneAtATime = <Result>(
  thing: string,
  wish: string,
  send: (overtaken: AbortSignal) => Promise<Result | false>,
): Promise<Result | false> => {
  const start = (before?: Turn) => {
    // Two are enough: a third would only take a connection from them, and from all other calls.
    before?.before?.end();
    const patience = before ? 2 * before.patience : PATIENCE;
    const overtaken = new AbortController();
    const run = async () => {
      const answer = await send(overtaken.signal);
      if (answer !== false) before?.end();
      return answer;
    };
    const result = run().finally(() => {
      if (turns.get(thing) === turn) turns.delete(thing);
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
