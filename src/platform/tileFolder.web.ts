/*
 * Presents the browser's store of map tiles as a folder tree, worked out from the keys alone.
 */
import { clear, get, keys, promisifyRequest } from 'idb-keyval';
import { keptName, keptTiles } from './map/browser/keptTiles';
import type { TileEntry, TileFolder } from './tileFolder.types';

/**
 * Goes byte by byte because `btoa` accepts only characters up to 255.
 */
const toBase64 = (bytes: ArrayBuffer) =>
  btoa(Array.from(new Uint8Array(bytes), byte => String.fromCharCode(byte)).join(''));

export const tileFolder = {
  path: 'wms_tiles',
  exists: async () => (await keptTiles('readonly', store => promisifyRequest(store.count()))) > 0,
  // Each tile is kept under its whole path: the folders are in these names alone.
  list: async folder => {
    const start = keptName(`${folder}/`);
    const entries = new Map<string, TileEntry>();
    for (const key of await keys<string>(keptTiles)) {
      if (!key.startsWith(start)) continue;
      // A rest of "3/5/7" gives the name "3" with two parts below it, hence a folder; "7" alone is
      // a file. Further tiles below "3" set the same entry again, so it is listed once.
      const [name, ...below] = key.slice(start.length).split('/');
      entries.set(name, { name, path: `${folder}/${name}`, isFile: below.length === 0 });
    }
    if (entries.size === 0) throw new Error(`There is no folder ${folder}`);
    return [...entries.values()];
  },
  read: async file => toBase64((await get<ArrayBuffer>(keptName(file), keptTiles)) as ArrayBuffer),
  remove: () => clear(keptTiles),
} satisfies TileFolder;
