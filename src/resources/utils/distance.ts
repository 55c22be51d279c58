/*
 * Measures the great-circle distance between two points with the haversine formula, on a sphere
 * whose radius is given in metres.
 */
import type { Point } from './calculateCourse';

const EARTH = 6_371_009;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Metres along the ground. */
export const distance = (one: Point, other: Point) => {
  const [north, east] = [
    radians(other.latitude - one.latitude),
    radians(other.longitude - one.longitude),
  ];
  const width = Math.cos(radians(one.latitude)) * Math.cos(radians(other.latitude));
  // Runs from 0 for equal points to 1 for opposite ones.
  const half = Math.sin(north / 2) ** 2 + width * Math.sin(east / 2) ** 2;
  return 2 * EARTH * Math.asin(Math.sqrt(half));
};
