type Turn = {
  wish: string;
  overtaken: AbortController;
  result: Promise<unknown>;
  /** For all who asked while the request was under way: its answer may be older than their question. */
  next?: Promise<unknown>;
};

const turns = new Map<string, Turn>();

/**
 * Keeps to one request at a time for each thing. Who asks meanwhile waits for one more, which all of
 * them share. Only another wish doesn't wait: it ends the request under way, whose answer has become
 * worthless.
 */
export const oneAtATime = <Result>(
  thing: string,
  wish: string,
  send: (overtaken: AbortSignal) => Promise<Result>,
): Promise<Result> => {
  const start = () => {
    const overtaken = new AbortController();
    const result = send(overtaken.signal).finally(() => {
      if (turns.get(thing) === turn) turns.delete(thing);
    });
    const turn: Turn = { wish, overtaken, result };
    turns.set(thing, turn);
    return result;
  };

  const now = turns.get(thing);
  if (now?.wish === wish) {
    now.next ??= now.result.catch(() => undefined).then(() => turns.get(thing)?.result ?? start());
    return now.next as Promise<Result>;
  }
  now?.overtaken.abort();
  return start();
};
