import { clear, promisifyRequest } from 'idb-keyval';
import { keptTiles } from './map/browser/keptTiles';
import type { TileFolder } from './tileFolder.types';

export const tileFolder = {
  path: 'wms_tiles',
  exists: async () => (await keptTiles('readonly', store => promisifyRequest(store.count()))) > 0,
  remove: () => clear(keptTiles),
} satisfies TileFolder;
