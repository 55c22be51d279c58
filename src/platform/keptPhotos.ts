import {
  cacheDirectory,
  copyAsync,
  deleteAsync,
  documentDirectory,
  makeDirectoryAsync,
} from 'expo-file-system/legacy';
import type { KeptPhotos } from './keptPhotos.types';

const folder = `${documentDirectory}keptPhotos/`;

/**
 * Whether the system may delete the photo: the camera's photos lie in the cache, those of the
 * library don't.
 */
const isPassing = (uri: string) => cacheDirectory !== null && uri.startsWith(cacheDirectory);

const remove = (address: string) => {
  deleteAsync(address, { idempotent: true }).catch(() => undefined);
};

export const keptPhotos: KeptPhotos = {
  keep: async photo => {
    if (!isPassing(photo.uri)) return photo;
    const uri = folder + photo.uri.split('/').at(-1);
    await makeDirectoryAsync(folder, { intermediates: true });
    await copyAsync({ from: photo.uri, to: uri });
    return { ...photo, uri, oldUri: photo.uri };
  },
  forget: ({ uri }) => {
    if (uri.startsWith(folder)) remove(uri);
  },
  forgetAll: () => remove(folder),
};
