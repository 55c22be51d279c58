declare const require: { unstable_resolveWorker: (path: string) => string };

/** Comes with the first map, not with the app: it is as large as everything else together. */
export const loadMapLibre = async () => {
  const maplibre = await import('maplibre-gl');
  maplibre.setWorkerUrl(require.unstable_resolveWorker('maplibre-gl/dist/maplibre-gl-worker.mjs'));
  return maplibre;
};

export type MapLibre = Awaited<ReturnType<typeof loadMapLibre>>;
