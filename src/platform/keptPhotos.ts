import { Directory, File, Paths } from 'expo-file-system';
import type { KeptPhotos } from './keptPhotos.types';

const folder = new Directory(Paths.document, 'keptPhotos');

/** The library keeps its own. What the camera has just taken lies where the system cleans up. */
const isPassing = (uri: string) => uri.startsWith(Paths.cache.uri);

export const keptPhotos: KeptPhotos = {
  keep: async photo => {
    if (!isPassing(photo.uri)) return photo;
    folder.create({ intermediates: true, idempotent: true });
    const original = new File(photo.uri);
    const copy = new File(folder, original.name);
    await original.copy(copy);
    return { ...photo, uri: copy.uri, oldUri: photo.uri };
  },
  forget: ({ uri }) => {
    const file = new File(uri);
    if (uri.startsWith(folder.uri) && file.exists) file.delete();
  },
};
