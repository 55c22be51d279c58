import { keptProtocol } from './keptTiles';

declare const require: { unstable_resolveWorker: (path: string) => string };

/** Milliseconds after which code that did not come is asked for again. */
const RETRY = 1000;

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
 * Comes with the first map, not with the app: it is as large as everything else together. On a bad
 * signal it may take several attempts.
 */
export const loadMapLibre = async (): Promise<MapLibre> => {
  try {
    return await load();
  } catch {
    await new Promise(resolve => setTimeout(resolve, RETRY));
    return loadMapLibre();
  }
};
