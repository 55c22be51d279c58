import type { LatLng } from './map.types';

/**
 * The corners of the box around all points. A loop, as the route of a long day has more points than
 * a call such as `Math.min(...)` takes.
 */
export const cornersOf = (points: LatLng[]): [southWest: LatLng, northEast: LatLng] => {
  const { latitude, longitude } = points[0];
  const [southWest, northEast] = [
    { latitude, longitude },
    { latitude, longitude },
  ];
  for (const { latitude, longitude } of points) {
    southWest.latitude = Math.min(southWest.latitude, latitude);
    southWest.longitude = Math.min(southWest.longitude, longitude);
    northEast.latitude = Math.max(northEast.latitude, latitude);
    northEast.longitude = Math.max(northEast.longitude, longitude);
  }
  return [southWest, northEast];
};
