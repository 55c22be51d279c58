import { useState } from 'react';
import { calculateCourse } from '../../resources/utils/geometry';

type Place = { latitude?: number | null; longitude?: number | null };

const isKnown = (place: Place): place is { latitude: number; longitude: number } =>
  Boolean(place.latitude && place.longitude);

/**
 * The direction from one fix to the next, in degrees clockwise from north. Undefined when both have
 * the same place, or one has none.
 */
export const bearingBetween = (previous: Place, next: Place) => {
  if (!isKnown(previous) || !isKnown(next)) return;
  const hasMoved = previous.latitude !== next.latitude || previous.longitude !== next.longitude;
  return hasMoved ? calculateCourse(next, previous) : undefined;
};

/**
 * The rotation that follows `rotation` to show `course`. It turns the short way round, so it may
 * lie outside 0 to 360. Half a turn goes clockwise.
 */
export const turnTo = (rotation: number, course: number) => {
  const turn = (((course - rotation) % 360) + 360) % 360;
  return rotation + (turn > 180 ? turn - 360 : turn);
};

/** The direction between the last two fixes at different places. `key` identifies a fix. */
export const useBearing = (fix: Place, key: unknown) => {
  const [last, setLast] = useState<{ fix: Place; key: unknown; bearing?: number }>({ fix, key });
  if (key === last.key) return last.bearing;
  const bearing = bearingBetween(last.fix, fix) ?? last.bearing;
  setLast({ fix, key, bearing });
  return bearing;
};
