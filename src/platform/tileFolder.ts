// expo-file-system's newer functions delete synchronously: the app would stand still until
// thousands of tiles are gone. Can go when they don't.
import { deleteAsync, documentDirectory, getInfoAsync } from 'expo-file-system/legacy';
import type { TileFolder } from './tileFolder.types';

const path = `${documentDirectory}wms_tiles`;

export const tileFolder = {
  path,
  exists: async () => (await getInfoAsync(path)).exists,
  remove: () => deleteAsync(path),
} satisfies TileFolder;
