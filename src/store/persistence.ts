import type { Reducer, Store, UnknownAction } from '@reduxjs/toolkit';
import type { KeyValueStorage } from '../platform/storage.types';
import { isEqual } from './keepIdentity';
import { type MemberKinds, restoreSlice } from './restoreSlice';

const RESTORE = 'RESTORE';

/** One stored record: what it keeps of which slice. */
export type StoredRecord<State> = {
  key: string;
  slice: keyof State & string;
  /** What of the slice is worth keeping; all of it when absent. */
  keep?: (slice: never) => object;
  /**
   * For what is large and soon replaced: milliseconds from one writing to the next. `Infinity` leaves it
   * until the app may be closed.
   */
  rest?: number;
};

type Options<State> = {
  store: Store<State>;
  storage: KeyValueStorage;
  records: StoredRecord<State>[];
  kinds: { [Slice in keyof State]?: MemberKinds };
  /** Writes are gathered for this long (ms). */
  gather: number;
};

/** Lets the restored state replace the current one. */
export const restorable =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state: State | undefined, action: UnknownAction) =>
    action.type === RESTORE ? (action.payload as State) : reducer(state, action);

let flushAll = async () => {};

/** Writes the state at once, as the app may be closed at any moment. Ends when it is written. */
export const saveState = () => flushAll();

export const createPersistor = <State extends Record<string, object>>({
  store,
  storage,
  records,
  kinds,
  gather,
}: Options<State>) => {
  const written = new Map<string, object>();
  let writing: Promise<unknown> = Promise.resolve();
  const writtenAt = new Map<string, number>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isRestored = false;

  const kept = ({ slice, keep }: StoredRecord<State>) => {
    const value = store.getState()[slice];
    return keep ? keep(value as never) : value;
  };

  /**
   * Writes the records that changed; a failed one is tried again with the next change. Before the
   * stored state is back there is nothing to write, and the empty one must not take its place.
   */
  const write = async (due: StoredRecord<State>[]) => {
    if (!isRestored) return;
    clearTimeout(timer);
    timer = undefined;
    const writes = due.map(async record => {
      const { key } = record;
      const value = kept(record);
      if (isEqual(written.get(key), value)) return;
      written.set(key, value);
      writtenAt.set(key, performance.now());
      await storage.write(key, value).catch(() => written.delete(key));
    });
    writing = Promise.all([writing, ...writes]);
    await writing;
  };
  const flush = () => write(records);
  flushAll = flush;

  const hasRested = ({ key, rest }: StoredRecord<State>) =>
    !rest || performance.now() - (writtenAt.get(key) ?? Number.NEGATIVE_INFINITY) > rest;

  const restore = async () => {
    const found = await Promise.all(
      records.map(record => storage.read(record.key).catch(() => undefined)),
    );
    const state: State = { ...store.getState() };
    records.forEach(({ slice }, index) => {
      state[slice] = restoreSlice(state[slice], found[index], kinds[slice]);
    });
    store.dispatch({ type: RESTORE, payload: state });
    for (const record of records) written.set(record.key, kept(record));
    isRestored = true;
    store.subscribe(() => {
      timer ??= setTimeout(() => write(records.filter(hasRested)), gather);
    });
  };

  return { restored: restore(), isRestored: () => isRestored, flush };
};
