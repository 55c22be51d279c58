/*
 * Builds a store from a few settings and checks what the two selectors make of it: the service,
 * layers and folder of the tiles from the network, and the folders to look into without one. The
 * zooms 12.99 and 13 lie on either side of the limit for property lines.
 */
import { newStore } from '../../app/testKit';
import { setNetworkConnection } from '../../settings/setters';
import type { MapType } from '../records';
import {
  setMapFilters,
  setMapType,
  setMapZoom,
  setWMSCachingEnabled,
  setWMSOfflineMode,
} from '../setters';
import { keptOverlay$, tileOverlay$ } from './overlay';

/**
 * Cuts an overlay down to the parts that differ between the cases. Caching is on, as the folder
 * would otherwise be undefined.
 */
const overlayOf = (type: MapType, hasLines: boolean, zoom: number) => {
  const store = newStore(setMapType(type), setMapZoom(zoom), setWMSCachingEnabled(true));
  if (hasLines) store.dispatch(setMapFilters('properties'));
  const overlay = tileOverlay$(store.getState());
  if (!overlay) return null;
  const { urlTemplate, tileCachePath } = overlay;
  const [, service] = urlTemplate.match(/(metria|tilecache)/) ?? [];
  const [, layers] = urlTemplate.match(/layers=([^&]+)/) ?? [];
  return [service, layers, tileCachePath?.replace(/.*wms_tiles/, '')];
};

/**
 * The order matters, since the layers are compared as one string.
 */
const everyCadaster = 'cadaster-se,cadaster-fi,cadaster-fr,cadaster-no';

it.each<[MapType, boolean, number, ReturnType<typeof overlayOf>]>([
  ['TOPOGRAPHIC_SE', false, 14, ['metria', 'Jaktkarta', '/topo/TOPOGRAPHIC_SE']],
  ['TOPOGRAPHIC_SE', true, 12.99, ['metria', 'Jaktkarta', '/topo/TOPOGRAPHIC_SE']],
  [
    'TOPOGRAPHIC_SE',
    true,
    13,
    ['metria', 'Jaktkarta,Jaktkarta_fastigheter', '/topo/TOPOGRAPHIC_SE_W_CADASTER'],
  ],
  [
    'TOPOGRAPHIC_NO',
    true,
    13,
    ['tilecache', 'topo-no,cadaster-no', '/topo/TOPOGRAPHIC_NO_W_CADASTER'],
  ],
  ['hybrid', true, 13, ['tilecache', everyCadaster, '/cadaster']],
  ['hybrid', true, 12.99, null],
  ['hybrid', false, 16, null],
])('lays tiles over %s, with property lines %s at zoom %d', (type, hasLines, zoom, expected) => {
  expect(overlayOf(type, hasLines, zoom)).toEqual(expected);
});

it('keeps no tiles unless the user wants it', () => {
  const store = newStore(setMapType('TOPOGRAPHIC_FI'));
  expect(tileOverlay$(store.getState())?.tileCachePath).toBeUndefined();
});

it('looks into both folders without a net, and asks for nothing in offline mode', () => {
  const store = newStore(setMapType('TOPOGRAPHIC_FI'), setMapZoom(14), setNetworkConnection(true));
  const folders = () => {
    const { tileCachePath, spare } = keptOverlay$(store.getState()) ?? {};
    return [tileCachePath, spare?.path].map(path => path?.replace(/.*_FI/, ''));
  };
  // With a network the selector for kept tiles gives null.
  expect(folders()).toEqual([undefined, undefined]);
  store.dispatch(setNetworkConnection(false));
  // At zoom 14 without the filter the plain folder comes first and the lined one is the spare; the
  // filter swaps them.
  expect(folders()).toEqual(['', '_W_CADASTER']);
  store.dispatch(setMapFilters('properties'));
  expect(folders()).toEqual(['_W_CADASTER', '']);
  // A lost network alone does not take away the overlay for tiles from the network; offline mode
  // does.
  expect(tileOverlay$(store.getState())).not.toBeNull();
  store.dispatch(setWMSOfflineMode(true));
  expect(tileOverlay$(store.getState())).toBeNull();
});
