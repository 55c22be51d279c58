import {
  cacheDirectory,
  copyAsync,
  deleteAsync,
  makeDirectoryAsync,
  readDirectoryAsync,
} from 'expo-file-system/legacy';
import type { KeptPhotos } from './keptPhotos.types';
import { keptPhotosFolder as folder } from './keptPhotosFolder';

/**
 * Whether the system may delete the photo: the camera's photos lie in the cache, those of the
 * library don't.
 */
const isPassing = (uri: string) => cacheDirectory !== null && uri.startsWith(cacheDirectory);

const remove = (address: string) => {
  deleteAsync(address, { idempotent: true }).catch(() => undefined);
};

/**
 * Each `keep` makes a copy under a new name, so that `forget` never deletes somebody else's copy.
 */
const newName = (uri: string) => {
  const [, extension = 'jpg'] = /\.(\w+)$/.exec(uri) ?? [];
  return `${Date.now()}-${Math.random().toString(36).slice(2)}.${extension}`;
};

export const keptPhotos: KeptPhotos = {
  keep: async photo => {
    if (!isPassing(photo.uri) && !photo.uri.startsWith(folder)) return photo;
    const uri = folder + newName(photo.uri);
    await makeDirectoryAsync(folder, { intermediates: true });
    await copyAsync({ from: photo.uri, to: uri });
    return { ...photo, uri, oldUri: photo.oldUri ?? photo.uri };
  },
  forget: ({ uri }) => {
    if (uri.startsWith(folder)) remove(uri);
  },
  forgetAll: async but => {
    const names = await readDirectoryAsync(folder).catch(() => []);
    const left = but.map(({ uri }) => uri);
    for (const name of names) if (!left.includes(folder + name)) remove(folder + name);
  },
};
