import { createStore, del, get, promisifyRequest } from 'idb-keyval';
import type { KeyValueStorage } from './storage.types';

const records = createStore('tovisk', 'records');

type Entry = [key: string, value: unknown];

const put = (entries: Entry[]) =>
  records('readwrite', store => {
    for (const [key, value] of entries) store.put(value, key);
    // A page that is just being left takes back whatever it has not committed itself.
    store.transaction.commit();
    return promisifyRequest(store.transaction);
  });

const due: Entry[] = [];
let writing: Promise<void>;

export const storage = {
  read: key => get(key, records),
  /**
   * Values that come in the same moment are written together: a page that is being left has no time
   * for more.
   */
  write: (key, value) => {
    due.push([key, value]);
    if (due.length === 1) writing = Promise.resolve().then(() => put(due.splice(0)));
    // A value that finds no room must not keep out the others.
    return writing.catch(() => put([[key, value]]));
  },
  remove: key => del(key, records),
} satisfies KeyValueStorage;
