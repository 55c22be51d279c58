import type { Point } from './utils/calculateCourse';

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
