/*
 * Draws maps with MapLibre alone: one with many markers that glide to new places, one with a
 * single marker that runs along a route. Nothing is drawn until a caller outside hands the app's
 * marker HTML and CSS to a function on `window`. That function opens the map from a first `/reply`
 * and then sets `refreshBareMap` or `bareRoute`, so these can be used only once it has settled.
 * Refreshing and loading fetch `/reply` again and change the same map.
 */
import * as maplibre from 'maplibre-gl';

type Place = { latitude: number; longitude: number };
type Trail = { positions: Place[] };
type Reply = { devices: { position: Place }[]; deviceTrails: Trail[]; hunterTrails: Trail[] };
type BareRoute = { load: () => Promise<void>; turn: (isOn: boolean) => void };
type RouteReply = { data: { route: Place[] } };

/** The HTML in the markers, and the CSS by which it is drawn. */
type Looks = { heads: string[]; styles: string[] };

const GLIDE_MS = 1000;
const GO_MS = 500;

const PADDING = { top: 60, right: 100, bottom: 80, left: 100 };

/**
 * MapLibre wants the longitude first.
 */
const pair = ({ longitude, latitude }: Place): [number, number] => [longitude, latitude];

const fetchReply = async <Of = Reply>(): Promise<Of> =>
  JSON.parse(await (await fetch('/reply')).text());

/**
 * Each trail becomes a line of its own, so the end of one is not joined to the start of the next.
 */
const linesOf = ({ deviceTrails, hunterTrails }: Omit<Reply, 'devices'>) => ({
  type: 'FeatureCollection' as const,
  features: [...deviceTrails, ...hunterTrails].map(({ positions }) => ({
    type: 'Feature' as const,
    properties: {},
    geometry: { type: 'LineString' as const, coordinates: positions.map(pair) },
  })),
});

const style: maplibre.StyleSpecification = {
  version: 8,
  sources: {
    ground: {
      type: 'raster',
      tiles: [`${location.origin}/tiles/hybrid/{z}/{x}/{y}?size=512`],
      tileSize: 256,
    },
    lines: { type: 'geojson', data: { type: 'FeatureCollection', features: [] } },
  },
  layers: [
    { id: 'ground', type: 'raster', source: 'ground' },
    {
      id: 'lines',
      type: 'line',
      source: 'lines',
      layout: { 'line-join': 'round', 'line-cap': 'round' },
      paint: { 'line-color': '#ce6619', 'line-width': 3 },
    },
  ],
};

const boundsOf = (places: Place[]) => {
  const bounds = new maplibre.LngLatBounds();
  for (const place of places) bounds.extend(pair(place));
  return bounds;
};

const createMap = async (styles: string[], places: Place[]) => {
  const sheet = document.createElement('style');
  sheet.textContent = styles.join('\n');
  document.head.append(sheet);
  // Has to be set before the map is made, as the map starts its workers from this address.
  maplibre.setWorkerUrl('/worker.js');
  const map = new maplibre.Map({
    container: 'root',
    style,
    bounds: boundsOf(places),
    fitBoundsOptions: { padding: PADDING },
    attributionControl: false,
    fadeDuration: 0,
  });
  // Only after this can callers count on the `lines` source being there to take data.
  await map.once('load');
  return map;
};

const addMarker = (map: maplibre.Map, head: string, place: Place) => {
  const element = document.createElement('div');
  element.innerHTML = head;
  element.style.cssText = 'position:absolute;top:0;left:0;will-change:transform';
  return new maplibre.Marker({ element, subpixelPositioning: true })
    .setLngLat(pair(place))
    .addTo(map);
};

/** The map service alone, with the app's ground, markers and lines; returns what refreshes it. */
const open = async ({ heads, styles }: Looks) => {
  const { devices } = await fetchReply();
  const map = await createMap(
    styles,
    devices.map(({ position }) => position),
  );
  // Heads and devices are matched by their order alone, so the reply needs a device for each head.
  const markers = heads.map((head, index) => addMarker(map, head, devices[index].position));
  // Found by their inline style and matched by order too: the third arrow is turned for the third
  // device, which holds only if each head has one.
  const arrows = map.getContainer().querySelectorAll<HTMLElement>('[style*="rotate("]');

  const glideTo = (ends: [number, number][]) => {
    const starts = markers.map(marker => marker.getLngLat());
    const begin = performance.now();
    arrows.forEach((arrow, index) => {
      const [toLng, toLat] = ends[index];
      // With the longitude first, the angle runs clockwise from north: due east gives a quarter
      // turn, due north none.
      const course = Math.atan2(toLng - starts[index].lng, toLat - starts[index].lat);
      arrow.style.transform = `rotate(${course}rad)`;
    });
    const step = (now: number) => {
      // A frame's time can lie a little before `begin`, hence the lower bound; the upper one makes
      // the markers stop exactly at their ends. After 250 ms the share is 0.25.
      const share = Math.min(1, Math.max(0, (now - begin) / GLIDE_MS));
      markers.forEach((marker, index) => {
        const { lng, lat } = starts[index];
        const [toLng, toLat] = ends[index];
        marker.setLngLat([lng + (toLng - lng) * share, lat + (toLat - lat) * share]);
      });
      if (share < 1) requestAnimationFrame(step);
    };
    requestAnimationFrame(step);
  };

  // Settles when the glide has begun, not when it is over.
  return async () => {
    const reply = await fetchReply();
    glideTo(reply.devices.map(({ position }) => pair(position)));
    map.getSource<maplibre.GeoJSONSource>('lines')?.setData(linesOf(reply));
  };
};

/** Like `open`, but with one long line, along which one marker runs. */
const openRoute = async ({ heads, styles }: Looks, pace: number): Promise<BareRoute> => {
  // This first route only sets the view; the line and the marker's place come with `load`, which
  // must run before the marker is started.
  const map = await createMap(styles, (await fetchReply<RouteReply>()).data.route);
  const marker = addMarker(map, heads[0], { latitude: 0, longitude: 0 });
  let route: Place[] = [];
  let begin = 0;
  let isRunning = false;

  const step = (now: number) => {
    if (!isRunning) return;
    // Whole part and fraction say where the marker is: at a pace of 125, 1050 ms give 8.4, so it
    // is four tenths of the way from point 8 to point 9. There must be a next point, so the run
    // has to be stopped before the route ends.
    const at = Math.max(0, now - begin) / pace;
    const [from, to] = [route[Math.floor(at)], route[Math.floor(at) + 1]];
    const between = (one: number, other: number) => one + (other - one) * (at % 1);
    marker.setLngLat([between(from.longitude, to.longitude), between(from.latitude, to.latitude)]);
    requestAnimationFrame(step);
  };

  return {
    load: async () => {
      route = (await fetchReply<RouteReply>()).data.route;
      const lines = linesOf({ deviceTrails: [{ positions: route }], hunterTrails: [] });
      map.getSource<maplibre.GeoJSONSource>('lines')?.setData(lines);
      marker.setLngLat(pair(route[0]));
      // The app moves its map to the route, too.
      map.fitBounds(boundsOf(route), { padding: PADDING, duration: GO_MS });
    },
    turn: isOn => {
      // Each start begins at the first point again. Stopping only clears the flag, and the next
      // frame then ends the chain.
      begin = performance.now();
      isRunning = isOn;
      requestAnimationFrame(step);
    },
  };
};

declare global {
  interface Window {
    openBareMap: (looks: Looks) => Promise<void>;
    refreshBareMap: () => Promise<void>;
    openBareRoute: (looks: Looks, pace: number) => Promise<void>;
    bareRoute: BareRoute;
  }
}

window.openBareMap = async looks => {
  window.refreshBareMap = await open(looks);
};
window.openBareRoute = async (looks, pace) => {
  window.bareRoute = await openRoute(looks, pace);
};
