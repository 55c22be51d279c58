// expo-file-system's newer functions delete synchronously: the app would stand still until
// thousands of tiles are gone. Can go when they don't.
import {
  deleteAsync,
  documentDirectory,
  getInfoAsync,
  readAsStringAsync,
  readDirectoryAsync,
} from 'expo-file-system/legacy';
import type { TileFolder } from './tileFolder.types';

const path = `${documentDirectory}wms_tiles`;

const describe = (folder: string) => async (name: string) => {
  const entry = `${folder}/${name}`;
  const info = await getInfoAsync(entry);
  return { name, path: entry, isFile: info.exists && !info.isDirectory };
};

export const tileFolder = {
  path,
  exists: async () => (await getInfoAsync(path)).exists,
  list: async folder => Promise.all((await readDirectoryAsync(folder)).map(describe(folder))),
  read: file => readAsStringAsync(file, { encoding: 'base64' }),
  remove: () => deleteAsync(path),
} satisfies TileFolder;
