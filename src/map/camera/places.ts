import type { Camera, EdgePadding } from '../../platform/map/map.types';
import type { Point } from '../../resources/utils/geometry';
import type { CameraCommand } from './records';

type MaybePoint = { latitude?: unknown; longitude?: unknown } | null;

/** The coordinates of a position; undefined without a fix, for which trackers send zeros. */
export const placeOf = (position?: MaybePoint): Point | undefined => {
  const latitude = Number(position?.latitude);
  const longitude = Number(position?.longitude);
  return latitude && longitude ? { latitude, longitude } : undefined;
};

export const isSamePlace = (one: Point, other: Point) =>
  one.latitude === other.latitude && one.longitude === other.longitude;

export const move = (
  center: Point,
  duration: number,
  camera: Partial<Camera> = { heading: 0 },
): CameraCommand => ({ do: 'move', camera: { center, ...camera }, duration });

/** Moves near enough to see between which trees a dog stands. */
export const moveCloseTo = (center: Point, duration: number) =>
  move(center, duration, { zoom: 17, heading: 0, altitude: 170 });

/** Degrees shown on each side of a single place. */
const AROUND = 0.001;

/**
 * Adds surroundings to places that are nearly one: dogs that all stand by the car are not magnified
 * until the map shows nothing else.
 */
const withSurroundings = (places: Point[]) => {
  const [{ latitude, longitude }] = places;
  const isOnePlace = places.every(
    place =>
      Math.abs(place.latitude - latitude) < AROUND &&
      Math.abs(place.longitude - longitude) < AROUND,
  );
  if (!isOnePlace) return places;
  const corner = (way: number) => ({
    latitude: latitude + way * AROUND,
    longitude: longitude + way * AROUND,
  });
  return [...places, corner(-1), corner(1)];
};

/** The command that shows all points on the map; none without points. */
export const fitTo = (
  points: (Point | undefined)[],
  edgePadding: Partial<EdgePadding>,
  delay?: number,
): CameraCommand[] => {
  const places = points.filter(point => point !== undefined);
  return places.length > 0
    ? [{ do: 'fit', points: withSurroundings(places), edgePadding, delay }]
    : [];
};

/** The commands that show a piece of land. Following ends, and an open info panel closes. */
export const showLand = (...land: Parameters<typeof fitTo>): CameraCommand[] => {
  const commands = fitTo(...land);
  return commands.length > 0 ? [{ do: 'leaveEverybody' }, ...commands] : [];
};

export const allRound = (padding: number): EdgePadding => ({
  top: padding,
  right: padding,
  bottom: padding,
  left: padding,
});
