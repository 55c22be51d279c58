// The newer functions would hold the app up until the last of thousands of tiles is gone.
import { deleteAsync, documentDirectory, getInfoAsync } from 'expo-file-system/legacy';
import type { TileFolder } from './tileFolder.types';

const path = `${documentDirectory}wms_tiles`;

export const tileFolder = {
  path,
  exists: async () => (await getInfoAsync(path)).exists,
  remove: () => deleteAsync(path),
} satisfies TileFolder;
