import { createStore, getMany, set } from 'idb-keyval';
import type { AddProtocolAction } from 'maplibre-gl';

/** The browser's folder of tiles. */
export const keptTiles = createStore('tovisk-tiles', 'tiles');

const PROTOCOL = 'kept';

/** The name under which the tile at this path is kept. */
export const keptName = (path: string) => `${PROTOCOL}://${path}`;

/**
 * A tile's address for the map: the folders in which it may be kept, and where it comes from
 * otherwise. Without an origin only kept tiles show.
 */
export const keptAddress = (folders: string[], origin = '') =>
  [...folders.map(folder => keptName(`${folder}/{z}/{x}/{y}`)), origin].join(' ');

/** The map then shows the tile of a lower zoom instead, enlarged. */
const missing = () => Object.assign(new Error('This tile is not kept'), { status: 404 });

const fetchTile = async (address: string, signal: AbortSignal) => {
  const response = await fetch(address, { signal });
  // A hotel's sign-in page also comes with status 200.
  const isPicture = response.headers.get('content-type')?.startsWith('image/');
  if (!response.ok || !isPicture) throw new Error(`No tile came: ${response.status}`);
  return response.arrayBuffer();
};

const load: AddProtocolAction = async ({ url }, { signal }) => {
  const names = url.split(' ');
  const origin = names.pop();
  const kept = await getMany<ArrayBuffer | undefined>(names, keptTiles).catch(() => []);
  const found = kept.find(Boolean);
  if (found) return { data: found };
  if (!origin) throw missing();
  const data = await fetchTile(origin, signal);
  // On a full disk the tile is fetched again the next time.
  set(names[0], data, keptTiles).catch(() => undefined);
  return { data };
};

export const keptProtocol = [PROTOCOL, load] as const;
