export type Point = { latitude: number; longitude: number };

/** The bearing from the previous position to the current one, 0 to 360 degrees, 0 being north. */
export const calculateCourse = (current?: Partial<Point>, previous?: Partial<Point>) => {
  const north = Number(current?.latitude) - Number(previous?.latitude);
  const east = Number(current?.longitude) - Number(previous?.longitude);
  if (north === 0 && east === 0) return 0;
  return (Math.atan2(east, north) * 180) / Math.PI + (east < 0 ? 360 : 0);
};

type WebPoint = { lat: number; lng: number };

const middle = (values: number[]) => (Math.min(...values) + Math.max(...values)) / 2;

/** The middle of the bounding box; of no points at all, coordinates that are no numbers. */
export const getCenterOfPolygon = (points: Point[]): Point => ({
  latitude: middle(points.map(point => point.latitude)),
  longitude: middle(points.map(point => point.longitude)),
});

export const getMinLongitude = (points: WebPoint[]) => Math.min(...points.map(point => point.lng));

export const getMaxLongitude = (points: WebPoint[]) => Math.max(...points.map(point => point.lng));

export const getPolygonCenter = (points: WebPoint[]): WebPoint => ({
  lat: middle(points.map(point => point.lat)),
  lng: (getMinLongitude(points) + getMaxLongitude(points)) / 2,
});

/**
 * The corners of an outline as the backend writes it: "POLYGON ((59.1 18.2, 59.2 18.3))", latitude
 * first. The wrapper may be missing; a part that is no number gives a coordinate that is none.
 */
export const readPolygon = (text: string): Point[] =>
  text
    .replace(/POLYGON\s?\(\((.+)\)\)/g, '$1')
    .split(', ')
    .map(corner => {
      const [latitude, longitude] = corner.split(' ');
      return { latitude: Number.parseFloat(latitude), longitude: Number.parseFloat(longitude) };
    });

/** The corners that can be drawn: a map ends the app over one that is nowhere. */
export const readCorners = (text = '') =>
  readPolygon(text).filter(
    ({ latitude, longitude }) => Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180,
  );

/** Writes an outline as the backend wants it, latitude first. */
export const writePolygon = (corners: Point[]) =>
  `POLYGON((${corners.map(({ latitude, longitude }) => `${latitude} ${longitude}`).join(', ')}))`;

const EARTH = 6_371_009;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Metres along the ground. */
export const distance = (one: Point, other: Point) => {
  const [north, east] = [
    radians(other.latitude - one.latitude),
    radians(other.longitude - one.longitude),
  ];
  const width = Math.cos(radians(one.latitude)) * Math.cos(radians(other.latitude));
  const half = Math.sin(north / 2) ** 2 + width * Math.sin(east / 2) ** 2;
  return 2 * EARTH * Math.asin(Math.sqrt(half));
};

/** Degrees across a map of zoom level 18, on which single trees show. */
const CLOSE_UP = 360 / 2 ** 18;

export const closeUpOf = ({ latitude, longitude }: Point) => ({
  ...{ latitude, longitude },
  ...{ latitudeDelta: CLOSE_UP, longitudeDelta: CLOSE_UP },
});
