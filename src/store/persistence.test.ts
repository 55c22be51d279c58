/*
 * Starts a store and its persistor on a storage held in memory, and checks what comes back from
 * stored records and which records are written when. Each launch gets its own records, and the log
 * of writes shows both their order and the writes that were spared. Tests await `restored` before
 * they dispatch: the persistor subscribes to the store only after that, and an earlier flush
 * writes nothing.
 */
import { combineReducers, configureStore, createAction } from '@reduxjs/toolkit';
import { list, number, record } from '../api/record';
import type { KeyValueStorage } from '../platform/storage.types';
import { makeReducer, on, put } from './makeReducer';
import { createPersistor, restorable } from './persistence';

/**
 * The initial values decide what may be restored: `flag` starts as a boolean and takes any kind,
 * while `name` and `count` take only their own.
 */
const start = {
  list: [] as unknown,
  flag: false as unknown,
  name: '',
  count: 0,
  map: {} as unknown,
  sizes: { dog: 50, truck: 50, tag: 50, hunter: 50 },
};

const setName = createAction<string>('NAME');
const setList = createAction<unknown>('LIST');
const setColour = createAction<string>('COLOUR');
const setTrails = createAction<number[]>('TRAILS');
const setDogs = createAction<number[]>('DOGS');

const reducer = combineReducers({
  one: makeReducer(start, [on(setName, put('name')), on(setList, put('list'))]),
  two: makeReducer({ trails: [1], colour: 'red' }, [
    on(setColour, put('colour')),
    on(setTrails, put('trails')),
  ]),
  three: makeReducer({ dogs: [1] }, [on(setDogs, put('dogs'))]),
});

const memory = (records: Record<string, unknown>) => {
  const writes: string[] = [];
  const storage: KeyValueStorage = {
    read: async key => {
      // An Error among the records makes reading that key fail.
      if (records[key] instanceof Error) throw records[key];
      return records[key];
    },
    write: async (key, value) => {
      writes.push(key);
      records[key] = value;
    },
    remove: async () => undefined,
  };
  return { records, writes, storage };
};

const launch = (stored: Record<string, unknown>) => {
  const kept = memory(stored);
  const store = configureStore({ reducer: restorable(reducer) });
  const persistor = createPersistor({
    store: store as never,
    storage: kept.storage,
    records: [
      { key: 'one', slice: 'one' },
      { key: 'two', slice: 'two', keep: ({ colour }: { colour: string }) => ({ colour }) },
      {
        key: 'trails',
        slice: 'two',
        // This slice is split over two records, each laid over its own member. Before the first
        // writing `hasRested` asks whether infinity is greater than infinity, which it isn't, so
        // the timer never takes the trails; only `flush` does.
        keep: ({ trails }: { trails: number[] }) => ({ trails }),
        rest: Number.POSITIVE_INFINITY,
      },
      { key: 'dogs', slice: 'three', rest: 60_000 },
    ] as never,
    kinds: { one: { list: list(record({ id: number })), map: given => given } },
    gather: 300,
  });
  return { store, persistor, ...kept };
};

test('restores member by member and starts anew where a stored value is unusable', async () => {
  // `name` is dropped because 7 is no text, and `gone` because the slice has no such member. `map`
  // may become a list only because its entry in `kinds` accepts whatever is given. Inside `sizes`
  // the same rules apply again: 70 stays, while 'large' and null give way to 50.
  const { store, persistor } = launch({
    one: {
      ...{ list: { no: 'list' }, flag: 'sub_area', name: 7, count: 3, map: [], gone: true },
      // Tags had no size of their own when it was stored.
      sizes: { dog: 70, truck: 'large', hunter: null },
    },
    two: new Error('unreadable'),
  });
  await persistor.restored;
  expect(store.getState()).toEqual({
    one: {
      ...start,
      ...{ flag: 'sub_area', count: 3, map: [] },
      sizes: { dog: 70, truck: 50, tag: 50, hunter: 50 },
    },
    two: { trails: [1], colour: 'red' },
    three: { dogs: [1] },
  });
});

test('leaves out a damaged entry of a stored list', async () => {
  const { store, persistor } = launch({ one: { list: [null, { id: 1 }, { id: {} }, 'text'] } });
  await persistor.restored;
  expect(store.getState().one.list).toEqual([{ id: 1 }]);
});

test('an app that is put away while it starts keeps what was stored', async () => {
  const { store, persistor, writes } = launch({ one: { ...start, name: 'kept' } });
  // This flush comes while the storage is still being read. Writing now would put the initial
  // state in place of the stored one.
  await persistor.flush();
  await persistor.restored;
  await persistor.flush();
  expect(writes).toEqual([]);
  expect(store.getState().one.name).toBe('kept');
});

test('writes what changed, gathered, and what is large only when the app may be closed', async () => {
  jest.useFakeTimers();
  const { store, persistor, writes, records } = launch({});
  await persistor.restored;
  for (const name of ['a', 'b', 'c']) store.dispatch(setName(name));
  store.dispatch(setTrails([1, 2, 3]));
  expect(writes).toEqual([]);
  // Four changes share one timer. It finds `one` changed, `two` with its old colour, and leaves
  // the trails out.
  await jest.advanceTimersByTimeAsync(300);
  expect(writes).toEqual(['one']);
  expect(records.one).toMatchObject({ name: 'c' });

  store.dispatch(setColour('blue'));
  await persistor.flush();
  expect(records.two).toEqual({ colour: 'blue' });
  store.dispatch(setList([{ id: 1 }]));
  await persistor.flush();
  // An equal list in a new array: the slice changes, but `isEqual` finds nothing to write.
  store.dispatch(setList([{ id: 1 }]));
  await persistor.flush();
  expect(writes).toEqual(['one', 'two', 'trails', 'one']);

  writes.length = 0;
  // The first write comes at 0.3 s, as no earlier one holds it back. At 60.3 s just 60,000 ms have
  // passed, which is not more than `rest`, so the next ones come at 61.3 s and 122.3 s.
  for (let second = 0; second < 130; second++) {
    store.dispatch(setDogs([second]));
    await jest.advanceTimersByTimeAsync(1000);
  }
  expect(writes).toEqual(['dogs', 'dogs', 'dogs']);
  jest.useRealTimers();
});
