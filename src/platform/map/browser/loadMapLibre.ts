import { keptProtocol } from './keptTiles';

declare const require: { unstable_resolveWorker: (path: string) => string };

/** Milliseconds after which code that did not come is asked for again. */
const RETRY_MS = 1000;

const load = async () => {
  const worker = require.unstable_resolveWorker('maplibre-gl/dist/maplibre-gl-worker.mjs');
  // The map itself asks for its worker only once; so the browser has it before there is a map.
  const [maplibre] = await Promise.all([import('maplibre-gl'), fetch(worker)]);
  maplibre.setWorkerUrl(worker);
  maplibre.addProtocol(...keptProtocol);
  return maplibre;
};

export type MapLibre = Awaited<ReturnType<typeof load>>;

/**
 * MapLibre is loaded with the first map, not with the app: its code is as large as all the rest
 * together. On a bad signal the loading may take several attempts.
 */
export const loadMapLibre = async (): Promise<MapLibre> => {
  try {
    return await load();
  } catch {
    await new Promise(resolve => setTimeout(resolve, RETRY_MS));
    return loadMapLibre();
  }
};
