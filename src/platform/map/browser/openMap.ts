/*
 * Opens a MapLibre map on a region and passes its events on in the shape that the app's map props
 * expect. The listeners are asked for anew at each event, so changed props count without listening
 * again. MapLibre sets `originalEvent` only for moves that come from the user's input, and this
 * tells gestures from moves made by code.
 */
import type { Map as MapLibreMap } from 'maplibre-gl';
import type { BaseMapType, LatLng, MapViewProps, Region } from '../map.types';
import { forgetZoomGoal, regionOf, sizeOf, toMapZoom } from './camera';
import { mapStyle } from './ground';
import type { MapLibre } from './loadMapLibre';
import { zoomOfRegion } from './mercator';

type Listeners = Pick<
  MapViewProps,
  'onMapReady' | 'onPress' | 'onRegionChange' | 'onRegionChangeComplete'
>;

export type Moves = {
  rotate: boolean;
  scroll: boolean;
  zoomByTap: boolean;
  centreOnPress: boolean;
};

export type Start = {
  region: Region;
  minZoom: number;
  maxZoom: number;
  listeners: () => Listeners;
};

const pressAt = (coordinate: LatLng) => ({
  nativeEvent: { coordinate },
  stopPropagation: () => undefined,
});

/** A press waits so long (ms) for a second one, which makes it a double one and zooms. */
const DOUBLE_PRESS_MS = 300;

const listenToPresses = (map: MapLibreMap, onPress: (coordinate: LatLng) => void) => {
  // A double press brings two clicks, so more than one can be waiting.
  const waiting = new Set<ReturnType<typeof setTimeout>>();
  map.on('click', ({ lngLat }) => {
    const press = () => onPress({ latitude: lngLat.lat, longitude: lngLat.lng });
    // Where a double press does not zoom, there is nothing to wait for.
    if (!map.doubleClickZoom.isEnabled()) return press();
    const timer = setTimeout(() => {
      waiting.delete(timer);
      press();
    }, DOUBLE_PRESS_MS);
    waiting.add(timer);
  });
  // A zoom by the user's own hand takes back the waiting presses; one made by code lets them
  // through.
  map.on('zoomstart', ({ originalEvent }) => {
    if (originalEvent) waiting.forEach(clearTimeout);
  });
};

export const listen = (map: MapLibreMap, listeners: Start['listeners']) => {
  // MapLibre's bearing may be negative: -90 is told as 270.
  const tell = (change?: MapViewProps['onRegionChange'], originalEvent?: unknown) =>
    change?.(regionOf(map), {
      isGesture: Boolean(originalEvent),
      heading: (map.getBearing() + 360) % 360,
    });
  map.on('move', ({ originalEvent }) => {
    if (originalEvent) forgetZoomGoal(map);
    tell(listeners().onRegionChange, originalEvent);
  });
  map.on('moveend', ({ originalEvent }) => tell(listeners().onRegionChangeComplete, originalEvent));
  listenToPresses(map, coordinate => listeners().onPress?.(pressAt(coordinate)));
};

/**
 * Of the touch gestures only the turning is switched, so two fingers can still zoom. The
 * double-click setting also decides whether presses wait, as it is read at each click.
 */
export const allowMoves = (map: MapLibreMap, { rotate, scroll, zoomByTap }: Moves) => {
  map.dragPan[scroll ? 'enable' : 'disable']();
  map.doubleClickZoom[zoomByTap ? 'enable' : 'disable']();
  map.dragRotate[rotate ? 'enable' : 'disable']();
  map.touchZoomRotate[rotate ? 'enableRotation' : 'disableRotation']();
};

export const openMap = (
  maplibre: MapLibre,
  container: HTMLElement,
  type: BaseMapType,
  { region, minZoom, maxZoom }: Start,
) => {
  const map = new maplibre.Map({
    container,
    style: mapStyle(type),
    center: [region.longitude, region.latitude],
    zoom: toMapZoom(zoomOfRegion(region, sizeOf(container))),
    minZoom: toMapZoom(minZoom),
    maxZoom: toMapZoom(maxZoom),
    // Markers are placed on a flat map.
    maxPitch: 0,
    attributionControl: false,
    fadeDuration: 0,
  });
  Object.assign(map.getCanvas().style, { position: 'absolute', left: 0, top: 0 });
  // Otherwise the browser would take a finger's drag for scrolling the page, and a mouse's for
  // selecting text.
  Object.assign(map.getCanvasContainer().style, { touchAction: 'none', userSelect: 'none' });
  return map;
};
