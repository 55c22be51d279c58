import type { Map as MapLibreMap } from 'maplibre-gl';
import { onPageLanguage, pageWords } from '../../pageLanguage.web';
import type { BaseMapType, LatLng, Region, TileOverlayProps } from '../map.types';
import { createHandle, regionOf, sizeOf, viewOf } from './camera';
import { hideTiles, retryTiles, showGround, showTiles } from './ground';
import { loadMapLibre } from './loadMapLibre';
import { createMarkerLayer } from './markerLayer';
import { scaleOfZoom, toSpot, zoomOfRegion } from './mercator';
import { allowMoves, listen, type Moves, openMap, type Start } from './openMap';
import { createShapeLayer } from './shapeLayer';

/** How long a pressed marker takes to the middle, in milliseconds. */
const CENTRE_ON_PRESS_MS = 300;

/** Before a map is laid out it has no size, and what it would show cannot be told. */
const hasSize = (host: HTMLElement) =>
  new Promise<void>(resolve => {
    const observer = new ResizeObserver(() => {
      if (host.clientWidth === 0) return;
      observer.disconnect();
      resolve();
    });
    observer.observe(host);
  });

/** Settles when the next frame has been drawn. */
const drawn = () =>
  new Promise<void>(resolve => requestAnimationFrame(() => setTimeout(() => resolve())));

/** One map on the page. Markers stand on it even before MapLibre has arrived. */
export const createBrowserMap = () => {
  const markers = createMarkerLayer();
  const shapes = createShapeLayer();
  let map: MapLibreMap | undefined;
  let ground: BaseMapType = 'standard';
  let canCentreOnPress = true;
  const waiting: ((map: MapLibreMap) => void)[] = [];

  /** Runs the action now, or as soon as the map is there. */
  const use = (action: (map: MapLibreMap) => void) => {
    if (map) action(map);
    else waiting.push(action);
  };

  const showFirstView = (host: HTMLElement, region: Region) => {
    const size = sizeOf(host);
    const scale = scaleOfZoom(zoomOfRegion(region, size));
    host.append(markers.element);
    markers.show({ middle: toSpot(region), scale, heading: 0, ...size });
  };

  const connect = (opened: MapLibreMap, listeners: Start['listeners']) => {
    opened.getCanvasContainer().append(markers.element);
    // The page may have got another size since the first view.
    markers.show(viewOf(opened));
    opened.on('move', () => markers.show(viewOf(opened), true));
    opened.on('moveend', () => markers.show(viewOf(opened)));
    listen(opened, listeners);
    retryTiles(opened);
    const name = () => {
      opened.getCanvas().ariaLabel = pageWords().map;
    };
    name();
    opened.on('remove', onPageLanguage(name));
    opened.once('style.load', () => {
      map = opened;
      shapes.connect(opened);
      for (const action of waiting.splice(0)) action(opened);
      listeners().onMapReady?.();
      listeners().onRegionChangeComplete?.(regionOf(opened), { isGesture: false });
    });
  };

  const start = (host: HTMLElement, options: Start) => {
    let opened: MapLibreMap | undefined;
    let isOver = false;
    showFirstView(host, options.region);
    const open = async () => {
      // Opening the map keeps the page busy for a while, and the dogs come first.
      await drawn();
      const maplibre = await loadMapLibre();
      await hasSize(host);
      if (isOver) return;
      opened = openMap(maplibre, host, ground, options);
      connect(opened, options.listeners);
    };
    // Without WebGL the markers stay where they are, on an empty ground.
    open().catch(() => undefined);
    return () => {
      isOver = true;
      map = undefined;
      opened?.remove();
    };
  };

  const handle = createHandle(use);

  return {
    markers,
    shapes,
    handle,
    start,

    showGround: (type: BaseMapType) => {
      ground = type;
      if (map) showGround(map, type);
    },

    showTiles: (id: string, overlay: TileOverlayProps) =>
      use(opened => showTiles(opened, id, overlay)),

    hideTiles: (id: string) => use(opened => hideTiles(opened, id)),

    allowMoves: (moves: Moves) => {
      canCentreOnPress = moves.centreOnPress;
      use(opened => allowMoves(opened, moves));
    },

    pressMarker: (center: LatLng) => {
      if (canCentreOnPress) handle.animateCamera({ center }, { duration: CENTRE_ON_PRESS_MS });
    },
  };
};

export type BrowserMap = ReturnType<typeof createBrowserMap>;
