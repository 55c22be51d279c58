import type { LatLng, Region } from '../map.types';

/** A place in the square that the whole world makes: 0 to 1 from its north-west corner. */
export type Spot = { x: number; y: number };

/** What the screen shows: a middle, the world's width in pixels, and the heading that is up. */
export type View = { middle: Spot; scale: number; heading: number; width: number; height: number };

const TILE = 256;

/** The latitude at which the square ends, in degrees. */
const EDGE = 85.05;

/** The latitude, at most the last one that the map has. */
export const withinMap = (latitude: number) => Math.max(-EDGE, Math.min(EDGE, latitude));

export const toSpot = ({ latitude, longitude }: LatLng): Spot => ({
  x: longitude / 360 + 0.5,
  y: 0.5 - Math.atanh(Math.sin((withinMap(latitude) * Math.PI) / 180)) / (2 * Math.PI),
});

export const scaleOfZoom = (zoom: number) => TILE * 2 ** zoom;

/** The closest zoom at which all of the region fits into the size. */
export const zoomOfRegion = (region: Region, { width, height }: Pick<View, 'width' | 'height'>) => {
  const half = region.latitudeDelta / 2;
  const edge = (latitude: number) => toSpot({ ...region, latitude }).y;
  const down = edge(region.latitude - half) - edge(region.latitude + half);
  const across = region.longitudeDelta / 360;
  return Math.log2(Math.min(width / across, height / down) / TILE);
};

/** The spans of the region that fills the size at this zoom, with its middle at the latitude. */
export const spansOf = (
  latitude: number,
  { scale, width, height }: Pick<View, 'scale' | 'width' | 'height'>,
) => {
  const toRadians = Math.PI / 180;
  const half = Math.cos(latitude * toRadians) * Math.tanh((Math.PI * height) / scale);
  return {
    latitudeDelta: (2 * Math.asin(half)) / toRadians,
    longitudeDelta: (360 * width) / scale,
  };
};

/** Makes the function that tells where a spot lies on the screen. */
export const projectorOf = ({ middle, scale, heading, width, height }: View) => {
  const angle = (heading * Math.PI) / 180;
  const cos = Math.cos(angle) * scale;
  const sin = Math.sin(angle) * scale;
  return (spot: Spot): Spot => {
    const across = spot.x - middle.x;
    // The world repeats itself: the copy next to the middle counts.
    const east = across - Math.round(across);
    const south = spot.y - middle.y;
    return {
      x: width / 2 + east * cos + south * sin,
      y: height / 2 - east * sin + south * cos,
    };
  };
};

const METRES_IN_DEGREE = 111_320;
const CORNERS = 64;

/** A circle on the ground as an outline; `radius` in metres. */
export const circleAround = ({ latitude, longitude }: LatLng, radius: number): LatLng[] => {
  const high = radius / METRES_IN_DEGREE;
  const wide = high / Math.cos((latitude * Math.PI) / 180);
  return Array.from({ length: CORNERS }, (_, corner) => {
    const angle = (2 * Math.PI * corner) / CORNERS;
    return {
      latitude: latitude + high * Math.cos(angle),
      longitude: longitude + wide * Math.sin(angle),
    };
  });
};
