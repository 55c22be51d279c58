import { createStore, del, get, set } from 'idb-keyval';
import type { KeyValueStorage } from './storage.types';

const records = createStore('tovisk', 'records');

export const storage = {
  read: key => get(key, records),
  write: (key, value) => set(key, value, records),
  remove: key => del(key, records),
} satisfies KeyValueStorage;
