import type { Map as MapLibreMap } from 'maplibre-gl';
import { cornersOf } from '../cornersOf';
import type { Camera, FitOptions, LatLng, MapViewHandle, Region } from '../map.types';
import { ease } from './ease';
import { scaleOfZoom, spansOf, toSpot, type View, withinMap, zoomOfRegion } from './mercator';

/** MapLibre's tiles are twice as wide as those that zoom levels are counted by. */
const ZOOM_OFFSET = 1;

/** A fit always shows so much across the map: closer up the ground says nothing more. */
const closestFit = { latitude: 0, longitude: 0, latitudeDelta: 0, longitudeDelta: 0.0009 };

/** The share of a low or narrow map that padding may take. */
const MOST_PADDING = 0.75;

type LngLat = [number, number];

const lngLat = ({ latitude, longitude }: LatLng): LngLat => [longitude, withinMap(latitude)];

const point = ({ lat, lng }: { lat: number; lng: number }) => ({ latitude: lat, longitude: lng });

export const toMapZoom = (zoom: number) => zoom - ZOOM_OFFSET;

/** A map that is not laid out has no size; it fills the window once it shows. */
export const sizeOf = ({ clientWidth, clientHeight }: HTMLElement) => ({
  width: clientWidth || window.innerWidth,
  height: clientHeight || window.innerHeight,
});

export const viewOf = (map: MapLibreMap): View => {
  return {
    middle: toSpot(point(map.getCenter())),
    scale: scaleOfZoom(map.getZoom() + ZOOM_OFFSET),
    heading: map.getBearing(),
    ...sizeOf(map.getContainer()),
  };
};

/** What the map would show with north up: the same region brings the same view back. */
export const regionOf = (map: MapLibreMap): Region => {
  const { scale, width, height } = viewOf(map);
  const center = point(map.getCenter());
  return { ...center, ...spansOf(center.latitude, { scale, width, height }) };
};

/**
 * The zoom to which the app has sent a map. A press on a dog stops a map that still flies to all of
 * them: the move to that dog then finishes the zooming.
 */
const zoomGoals = new WeakMap<MapLibreMap, number>();

/** To call when the user moves the map by hand. */
export const forgetZoomGoal = (map: MapLibreMap) => zoomGoals.delete(map);

const animateCamera = (map: MapLibreMap, camera: Partial<Camera>, duration = 500) => {
  if (camera.zoom !== undefined) zoomGoals.set(map, toMapZoom(camera.zoom));
  const zoom = zoomGoals.get(map);
  map.easeTo({
    duration,
    // The camera moves as the markers glide, or a dog that is followed would sway.
    easing: ease,
    ...(camera.center && { center: lngLat(camera.center) }),
    ...(zoom !== undefined && { zoom }),
    ...(camera.heading !== undefined && { bearing: camera.heading }),
  });
};

/** Two opposite paddings, smaller where the map has no room between them. */
const fitPadding = (room: number, one = 0, other = 0) => {
  const share = Math.min(1, (room * MOST_PADDING) / (one + other));
  return [one * share, other * share];
};

const fitPoints = (map: MapLibreMap, points: LatLng[], options: FitOptions) => {
  if (!points.length) return;
  const { edgePadding = {}, animated = true } = options;
  const [southWest, northEast] = cornersOf(points);
  const view = viewOf(map);
  const [top, bottom] = fitPadding(view.height, edgePadding.top, edgePadding.bottom);
  const [left, right] = fitPadding(view.width, edgePadding.left, edgePadding.right);
  const bounds: [LngLat, LngLat] = [lngLat(southWest), lngLat(northEast)];
  const fit = {
    padding: { top, right, bottom, left },
    maxZoom: toMapZoom(zoomOfRegion(closestFit, view)),
    bearing: 0,
  };
  const { zoom } = map.cameraForBounds(bounds, fit) ?? {};
  if (zoom !== undefined) zoomGoals.set(map, zoom);
  map.fitBounds(bounds, { ...fit, duration: animated ? 500 : 0 });
};

/** A map that is not laid out has no size: it moves once it shows. */
const whenSeen = (map: MapLibreMap, move: () => void) => {
  const { clientWidth } = map.getContainer();
  if (clientWidth === 0) return map.once('resize', () => whenSeen(map, move));
  // MapLibre measures its size a little after it shows. Until then it would reckon with the old
  // one.
  if (map.getCanvas().clientWidth !== clientWidth) map.resize();
  move();
};

type Use = (action: (map: MapLibreMap) => void) => void;

/**
 * Makes the handle with which the app moves the map. A map that is still loading moves as soon as
 * it is there.
 */
export const createHandle = (use: Use): MapViewHandle => {
  const ask = <Answer>(read: (map: MapLibreMap) => Answer) =>
    new Promise<Answer>(resolve => use(map => resolve(read(map))));
  return {
    animateCamera: (camera, { duration } = {}) => use(map => animateCamera(map, camera, duration)),
    animateToRegion: (region, duration) =>
      use(map =>
        whenSeen(map, () => {
          const zoom = zoomOfRegion(region, viewOf(map));
          animateCamera(map, { center: region, zoom, heading: 0 }, duration);
        }),
      ),
    fitToCoordinates: (points, options = {}) =>
      use(map => whenSeen(map, () => fitPoints(map, points, options))),
    getMapBoundaries: () =>
      ask(map => {
        const bounds = map.getBounds();
        return {
          northEast: point(bounds.getNorthEast()),
          southWest: point(bounds.getSouthWest()),
        };
      }),
    getCamera: () =>
      ask(map => ({
        center: point(map.getCenter()),
        zoom: map.getZoom() + ZOOM_OFFSET,
        heading: map.getBearing(),
      })),
  };
};
