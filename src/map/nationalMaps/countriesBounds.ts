import pointInPolygon from 'point-in-polygon-hao';
import type { Point } from '../../resources/utils/geometry';
import type { MapType } from '../records';
import outlines from './outlines.json';
import { type Box, SWEDEN } from './sweden';

const { TOPOGRAPHIC_SE_COORDINATES, TOPOGRAPHIC_NO_COORDINATES, TOPOGRAPHIC_FI_COORDINATES } =
  outlines;

type NationalMap = {
  map: MapType;
  /** The part of the world for which the map has pictures. */
  bounds: Box;
  /** The country: a closed ring for the mainland and one for each island, longitude first. */
  coordinates: number[][][];
};

/** The outlines are large: load this file only where a place has to be looked up. */
export const countriesBounds: NationalMap[] = [
  { map: 'TOPOGRAPHIC_SE', bounds: SWEDEN, coordinates: TOPOGRAPHIC_SE_COORDINATES },
  { map: 'ORTHOPHOTO_SE', bounds: SWEDEN, coordinates: TOPOGRAPHIC_SE_COORDINATES },
  {
    map: 'TOPOGRAPHIC_NO',
    bounds: { north: 71.19, south: 57.96, east: 31.29, west: 4.88 },
    coordinates: TOPOGRAPHIC_NO_COORDINATES,
  },
  {
    map: 'TOPOGRAPHIC_FI',
    bounds: { north: 70.11, south: 59.81, east: 31.59, west: 20.52 },
    coordinates: TOPOGRAPHIC_FI_COORDINATES,
  },
];

/** The maps of the country that a place lies in; none without a place. */
export const mapsCovering = ({ latitude, longitude }: Partial<Point>) => {
  if (!latitude || !longitude) return [];
  // A place on the edge, for which `pointInPolygon` returns 0, counts as inside.
  const isInside = (ring: number[][]) => pointInPolygon([longitude, latitude], [ring]) !== false;
  return countriesBounds
    .filter(({ coordinates }) => coordinates.some(isInside))
    .map(({ map }) => map);
};
