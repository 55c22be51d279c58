import { distance, type Point } from '../../resources/utils/geometry';

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/**
 * The direction in which the straight way to the other place begins: degrees clockwise from north.
 */
export const calculateBearing = (from: Point, to: Point) => {
  const [start, end] = [radians(from.latitude), radians(to.latitude)];
  const east = radians(to.longitude - from.longitude);
  const y = Math.sin(east) * Math.cos(end);
  const x = Math.cos(start) * Math.sin(end) - Math.sin(start) * Math.cos(end) * Math.cos(east);
  return ((Math.atan2(y, x) * 180) / Math.PI + 360) % 360;
};

/** Degrees by which a text is turned to run along a line on a turned map, and never upside down. */
export const textTurn = (bearing: number, heading: number) => {
  const shown = (bearing - heading + 360) % 360;
  return shown - 90 + (shown > 180 ? 180 : 0);
};

/** "850 m" or "1.25 km". */
export const distanceText = (metres: number, km: string) =>
  metres > 1000 ? `${(metres / 1000).toFixed(2)} ${km}` : `${metres} m`;

/** How far a label stands before the line's end, in pixels as `bands` counts them. */
const LABEL_DISTANCE = 150;

/**
 * For each zoom from 1 on, in metres: a pixel on a usual line; the shortest line that has a label;
 * the length below which a line counts as short; a pixel on a short line.
 */
const bands = [
  [12288, 2000000, 3800000, 13000],
  [6144, 1360000, 1920000, 5000],
  [3072, 640000, 960000, 2300],
  [1536, 330000, 480000, 1150],
  [768, 155000, 240000, 560],
  [384, 80000, 120000, 280],
  [192, 37500, 60000, 130],
  [96, 18000, 30000, 66],
  [48, 8500, 15000, 32],
  [24, 3600, 7000, 13],
  [12, 1800, 3650, 7],
  [6, 1100, 1700, 4],
  [3, 510, 1000, 1.8],
  [1.5, 280, 380, 1],
  [0.7, 100, 200, 0.4],
  [0.45, 50, 100, 0.2],
  [0.3, 25, 60, 0.1],
  [0.15, 14, 45, 0.05],
  [0.1, 5, 15, 0.01],
  [0.035, 1, 5, 0.001],
  [0.05, 0, 0, 0],
];

const metresInPixel = (length: number, zoom: number) => {
  const [usual, least, short, smaller] = bands[Math.trunc(zoom) - 1] ?? [];
  if (usual === undefined || length < least) return undefined;
  return length < short ? smaller : usual;
};

/** Where a line's label stands, if there is room for one. */
export const getTargetCoordinates = (from: Point, to: Point, zoom: number): Point | undefined => {
  const length = Math.round(distance(from, to));
  const ratio = metresInPixel(length, zoom);
  if (!length || ratio === undefined) return undefined;
  const share = (length - LABEL_DISTANCE * ratio) / length;
  return {
    latitude: from.latitude + (to.latitude - from.latitude) * share,
    longitude: from.longitude + (to.longitude - from.longitude) * share,
  };
};
