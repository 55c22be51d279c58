/*
 * Builds the style that a map opens with and changes its raster tiles afterwards. Tile addresses
 * are templates that MapLibre fills in; those with folders go through the protocol in keptTiles,
 * which has to be registered before such a tile loads. An overlay's id names both its source and
 * its layer, so that later calls find the two again.
 */
import type { Map as MapLibreMap, RasterTileSource, StyleSpecification } from 'maplibre-gl';
import { ownAddress } from '../../buildSetting';
import { onReachability } from '../../reachability.web';
import type { BaseMapType, TileOverlayProps } from '../map.types';
import { tileAddress } from '../tileAddress';
import { keptAddress } from './keptTiles';
import { shapeStyle } from './shapeLayer';

const styles: Record<BaseMapType, string> = {
  standard: 'standard',
  satellite: 'aerial',
  terrain: 'terrain',
  hybrid: 'hybrid',
};

const tilesOf = (type: BaseMapType) => {
  // The source keeps a `tileSize` of 256, so on a dense screen the larger picture fills the same
  // space with more pixels.
  const sharp = window.devicePixelRatio > 1 ? '?size=512' : '';
  return [`${ownAddress()}tiles/${styles[type]}/{z}/{x}/{y}${sharp}`];
};

const noFade = { 'raster-fade-duration': 0 };

/** The ground, and over it the places for areas and lines. */
export const mapStyle = (type: BaseMapType): StyleSpecification => ({
  version: 8,
  sources: {
    ground: { type: 'raster', tiles: tilesOf(type), tileSize: 256, maxzoom: 22 },
    ...shapeStyle.sources,
  },
  layers: [
    { id: 'empty', type: 'background', paint: { 'background-color': '#8b9a7b' } },
    { id: 'ground', type: 'raster', source: 'ground', paint: noFade },
    ...shapeStyle.layers,
  ],
});

export const showGround = (map: MapLibreMap, type: BaseMapType) =>
  map.getSource<RasterTileSource>('ground')?.setTiles(tilesOf(type));

/** Milliseconds. */
const [FIRST_WAIT_MS, LONGEST_WAIT_MS] = [5000, 60_000];

/**
 * Tiles that are missing because the connection was lost come back with it. MapLibre can load no single
 * one again, only all of them: for one that never comes, the waits grow.
 */
export const retryTiles = (map: MapLibreMap) => {
  let wait = FIRST_WAIT_MS;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const retry = () => {
    timer = undefined;
    for (const [id, { type }] of Object.entries(map.getStyle().sources))
      if (type === 'raster') map.refreshTiles(id);
  };
  // Many tiles fail together: the first error sets the timer, and the others are ignored until it
  // has run. The waits are 5, 10, 20, 40 and then 60 seconds.
  map.on('error', () => {
    if (timer) return;
    timer = setTimeout(retry, wait);
    wait = Math.min(2 * wait, LONGEST_WAIT_MS);
  });
  const forget = onReachability(isConnected => {
    if (!isConnected) return;
    wait = FIRST_WAIT_MS;
    if (!timer) return;
    clearTimeout(timer);
    retry();
  });
  map.on('remove', () => {
    clearTimeout(timer);
    forget();
  });
};

const addressOf = (overlay: TileOverlayProps) => {
  const { tileSize = 256, tileCachePath, offlineMode, spare } = overlay;
  const address = tileAddress(overlay)
    .replace('{minX},{minY},{maxX},{maxY}', '{bbox-epsg-3857}')
    .replace(/{width}|{height}/g, String(tileSize));
  // The order counts: a kept tile is taken from the first folder that has it, and a fetched one is
  // stored in the first.
  const folders = [tileCachePath, spare?.path].filter(path => path !== undefined);
  if (offlineMode) return keptAddress(folders);
  return folders.length ? keptAddress(folders, address) : address;
};

/**
 * Shows tiles over the ground and under everything else. The former tiles stay until the new ones
 * come.
 */
export const showTiles = (map: MapLibreMap, id: string, overlay: TileOverlayProps) => {
  const tiles = [addressOf(overlay)];
  const shown = map.getSource<RasterTileSource>(id);
  // Only the addresses change here; zoom range, opacity and `zIndex` stay as they were added.
  if (shown) {
    shown.setTiles(tiles);
    return;
  }
  const { tileSize = 256, minimumZ = 0, maximumNativeZ = 22, opacity = 1, zIndex = 0 } = overlay;
  map.addSource(id, {
    type: 'raster',
    tiles,
    tileSize,
    minzoom: minimumZ,
    maxzoom: maximumNativeZ,
  });
  const paint = { ...noFade, 'raster-opacity': opacity };
  // Layers are listed from the bottom up: with 0 and 2 there, a 1 goes right under the 2. Missing
  // metadata gives NaN, which is not above anything.
  const above = map.getStyle().layers.find(({ metadata }) => Number(metadata) > zIndex);
  map.addLayer({ id, type: 'raster', source: id, paint, metadata: zIndex }, above?.id ?? 'areas');
};

export const hideTiles = (map: MapLibreMap, id: string) => {
  // The layer goes first, as MapLibre does not remove a source that a layer still uses.
  map.removeLayer(id);
  map.removeSource(id);
};
