import { createStore, del, get, set, update } from 'idb-keyval';
import type { SecureStore } from './secureStore.types';

type Sealed = { iv: Uint8Array<ArrayBuffer>; bytes: ArrayBuffer };

const KEY = 'key';
const entry = (name: string) => `entry/${name}`;
const entries = createStore('tovisk-secure', 'entries');

/** The browser keeps this key but lets nobody read it, so the stored bytes alone are worth nothing. */
const makeKey = async () => {
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Two tabs may start at once: the first key stays.
  await update<CryptoKey>(KEY, kept => kept ?? fresh, entries);
};

const readKey = async () => {
  const kept = await get<CryptoKey>(KEY, entries);
  if (kept) return kept;
  await makeKey();
  return (await get<CryptoKey>(KEY, entries)) as CryptoKey;
};

const sealed = {
  read: async name => {
    const [found, key] = await Promise.all([get<Sealed>(entry(name), entries), readKey()]);
    if (!found) return null;
    const { iv, bytes } = found;
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, bytes);
    return new TextDecoder().decode(text);
  },
  write: async (name, text) => {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const plain = new TextEncoder().encode(text);
    const bytes = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await readKey(), plain);
    await set(entry(name), { iv, bytes }, entries);
  },
  remove: name => del(entry(name), entries),
} satisfies SecureStore;

const remembered = new Map<string, string>();

/**
 * Stands in on a page that came over an unsafe connection, where browsers give no keys. The texts
 * last as long as the page.
 */
const inMemory = {
  read: async name => remembered.get(name) ?? null,
  write: async (name, text) => {
    remembered.set(name, text);
  },
  remove: async name => {
    remembered.delete(name);
  },
} satisfies SecureStore;

export const secureStore: SecureStore = globalThis.crypto?.subtle ? sealed : inMemory;
