import { updateMapBundleCalls } from '../../account/actions';
import { showFailure } from '../../components/toast';
import type { Step } from '../../store/types';
import { type MapRegion, type MapType, mapFilterValues } from '../records';
import { setLastShownSwedenAlert, setMapFilters, setMapType } from '../setters';

/** Degrees. */
export type Box = { north: number; south: number; east: number; west: number };

/** Where the Swedish maps have pictures. */
export const SWEDEN: Box = { north: 69.06, south: 55.34, east: 24.18, west: 11.11 };

const isSwedish = (type: MapType) => type === 'TOPOGRAPHIC_SE' || type === 'ORTHOPHOTO_SE';

const isInSweden = ({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion) =>
  latitude + latitudeDelta / 2 <= SWEDEN.north &&
  latitude - latitudeDelta / 2 >= SWEDEN.south &&
  longitude + longitudeDelta / 2 <= SWEDEN.east &&
  longitude - longitudeDelta / 2 >= SWEDEN.west;

/** The reason for the change of the map is told at most once in this time. */
const REMINDER_MS = 180_000;

/** A Swedish map that shows anything beyond Sweden gives way to the satellite picture. */
export const leaveSweden = (): Step => (dispatch, getState) => {
  const { mapType, region, mapFilters, lastShownSweedenAlert } = getState().mapReducer;
  if (!isSwedish(mapType) || isInSweden(region)) return;
  dispatch(setMapType('satellite'));
  if (mapFilters.includes(mapFilterValues.properties))
    dispatch(setMapFilters(mapFilterValues.properties));
  if (Date.now() - (lastShownSweedenAlert ?? 0) <= REMINDER_MS) return;
  showFailure('map.outsideSVMap', { title: 'warning', lasts: 2500 });
  dispatch(setLastShownSwedenAlert());
};

/** The Swedish maps are paid by the tile. Tiles are counted here and reported by the fifty. */
const TILES_PER_REPORT = 50;
const CLOSE_UP = 16;

let tiles = 0;

/** Reports the tiles counted since the last report. Also called when the map closes. */
export const reportTiles = (): Step => (dispatch, getState) => {
  const calls = tiles;
  tiles = 0;
  if (isSwedish(getState().mapReducer.mapType))
    dispatch(updateMapBundleCalls(calls)).catch(() => undefined);
};

/** Counts the tiles of a view at that zoom, when the map has moved away from it. */
export const countTiles =
  (zoom: number): Step =>
  (dispatch, getState) => {
    if (!isSwedish(getState().mapReducer.mapType)) return;
    tiles += zoom >= CLOSE_UP ? 1 : 2;
    if (tiles >= TILES_PER_REPORT) dispatch(reportTiles());
  };
