import * as maplibre from 'maplibre-gl';

type Place = { latitude: number; longitude: number };
type Trail = { positions: Place[] };
type Reply = { devices: { position: Place }[]; deviceTrails: Trail[]; hunterTrails: Trail[] };

/** What is in the markers, and the rules that it is drawn by. */
type Looks = { heads: string[]; styles: string[] };

const GLIDE = 1000;
const PADDING = { top: 60, right: 100, bottom: 80, left: 100 };

const pair = ({ longitude, latitude }: Place): [number, number] => [longitude, latitude];

const fetchReply = async (): Promise<Reply> => JSON.parse(await (await fetch('/reply')).text());

const linesOf = ({ deviceTrails, hunterTrails }: Reply) => ({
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

/** The map service alone, with the app's ground, markers and lines; returns what refreshes it. */
const open = async ({ heads, styles }: Looks) => {
  const sheet = document.createElement('style');
  sheet.textContent = styles.join('\n');
  document.head.append(sheet);
  maplibre.setWorkerUrl('/worker.js');
  const { devices } = await fetchReply();
  const bounds = new maplibre.LngLatBounds();
  for (const { position } of devices) bounds.extend(pair(position));
  const map = new maplibre.Map({
    container: 'root',
    style,
    bounds,
    fitBoundsOptions: { padding: PADDING },
    attributionControl: false,
    fadeDuration: 0,
  });
  await map.once('load');
  const markers = heads.map((head, index) => {
    const element = document.createElement('div');
    element.innerHTML = head;
    element.style.cssText = 'position:absolute;top:0;left:0;will-change:transform';
    const marker = new maplibre.Marker({ element, subpixelPositioning: true });
    return marker.setLngLat(pair(devices[index].position)).addTo(map);
  });
  const arrows = map.getContainer().querySelectorAll<HTMLElement>('[style*="rotate("]');

  const glideTo = (ends: [number, number][]) => {
    const starts = markers.map(marker => marker.getLngLat());
    const begin = performance.now();
    arrows.forEach((arrow, index) => {
      const [toLng, toLat] = ends[index];
      const course = Math.atan2(toLng - starts[index].lng, toLat - starts[index].lat);
      arrow.style.transform = `rotate(${course}rad)`;
    });
    const step = (now: number) => {
      const share = Math.min(1, Math.max(0, (now - begin) / GLIDE));
      markers.forEach((marker, index) => {
        const { lng, lat } = starts[index];
        const [toLng, toLat] = ends[index];
        marker.setLngLat([lng + (toLng - lng) * share, lat + (toLat - lat) * share]);
      });
      if (share < 1) requestAnimationFrame(step);
    };
    requestAnimationFrame(step);
  };

  return async () => {
    const reply = await fetchReply();
    glideTo(reply.devices.map(({ position }) => pair(position)));
    map.getSource<maplibre.GeoJSONSource>('lines')?.setData(linesOf(reply));
  };
};

declare global {
  interface Window {
    openBareMap: (looks: Looks) => Promise<void>;
    refreshBareMap: () => Promise<void>;
  }
}

window.openBareMap = async looks => {
  window.refreshBareMap = await open(looks);
};
