import { createStore, del, get, promisifyRequest } from 'idb-keyval';
import type { KeyValueStorage } from './storage.types';

const records = createStore('tovisk', 'records');

export const storage = {
  read: key => get(key, records),
  write: (key, value) =>
    records('readwrite', store => {
      store.put(value, key);
      // A page that is just being left takes back whatever it has not committed itself.
      store.transaction.commit();
      return promisifyRequest(store.transaction);
    }),
  remove: key => del(key, records),
} satisfies KeyValueStorage;
