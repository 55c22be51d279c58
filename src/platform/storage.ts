/*
 * Keeps values as JSON text in an MMKV store; an unknown key reads as undefined.
 */
import { createMMKV } from 'react-native-mmkv';
import { findKeptPhotos } from './keptPhotosFolder';
import type { KeyValueStorage } from './storage.types';

const records = createMMKV({ id: 'tovisk' });

export const storage = {
  read: async key => {
    const text = records.getString(key);
    // `findKeptPhotos` gets the text before it is parsed, so what it returns must still be JSON.
    return text === undefined ? undefined : JSON.parse(findKeptPhotos(text));
  },
  write: async (key, value) => records.set(key, JSON.stringify(value)),
  remove: async key => {
    records.remove(key);
  },
} satisfies KeyValueStorage;
