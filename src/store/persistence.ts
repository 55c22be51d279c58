import type { Reducer, Store, UnknownAction } from '@reduxjs/toolkit';
import type { KeyValueStorage } from '../platform/storage.types';
import { INTERVALS } from '../resources/intervals';
import { isEqual } from './keepIdentity';
import { type MemberKinds, restoreSlice } from './restoreSlice';

const RESTORE = 'RESTORE';

/** One stored record: what it keeps of which slice. */
export type StoredRecord<State> = {
  key: string;
  slice: keyof State & string;
  /** What of the slice is worth keeping; all of it when absent. */
  keep?: (slice: never) => object;
  /** For what is large and soon replaced: written once a minute, or only when the app may be closed next. */
  isWritten?: 'eachMinute' | 'atTheEnd';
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

/** Ends once the state is written as it is now: the app may be closed at any moment. */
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
    const writes = due.map(async record => {
      const { key } = record;
      const value = kept(record);
      const isKnown = isEqual(written.get(key), value);
      written.set(key, value);
      if (!isKnown) await storage.write(key, value).catch(() => written.delete(key));
    });
    writing = Promise.all([writing, ...writes]);
    await writing;
  };
  const flush = () => write(records);
  flushAll = flush;

  /** Writes them so many milliseconds after a change, with all that changed meanwhile. */
  const writeAfter = (wait: number, due: StoredRecord<State>[]) => {
    let isGathering = false;
    store.subscribe(() => {
      if (isGathering) return;
      isGathering = true;
      setTimeout(() => {
        isGathering = false;
        write(due);
      }, wait);
    });
  };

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
    const paced = (pace: StoredRecord<State>['isWritten']) =>
      records.filter(({ isWritten }) => isWritten === pace);
    writeAfter(gather, paced(undefined));
    writeAfter(INTERVALS.minute, paced('eachMinute'));
  };

  return { restored: restore(), isRestored: () => isRestored, flush };
};
