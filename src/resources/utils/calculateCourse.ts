export type Point = { latitude: number; longitude: number };

/** The bearing from the previous position to the current one, 0 to 360 degrees, 0 being north. */
export const calculateCourse = (current?: Partial<Point>, previous?: Partial<Point>) => {
  const north = Number(current?.latitude) - Number(previous?.latitude);
  const east = Number(current?.longitude) - Number(previous?.longitude);
  if (north === 0 && east === 0) return 0;
  return (Math.atan2(east, north) * 180) / Math.PI + (east < 0 ? 360 : 0);
};
