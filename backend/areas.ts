import pointInPolygon from 'point-in-polygon-hao';
import { type Point, readCorners } from '../src/resources/utils/geometry';
import { demoAreas } from './demo/areas';
import type { Model } from './model';
import { createState } from './state';

/** Hunting grounds with what lies in them, and the dogs' fences. */
export const areasOf = createState((_model: Model) => demoAreas.map(area => ({ ...area })));

/** Makes a test for places: whether they lie within the outline or on its edge. */
export const isWithin = (outline: string) => {
  const corners = readCorners(outline).map(({ latitude, longitude }) => [latitude, longitude]);
  const ring = [...corners, ...corners.slice(0, 1)];
  return ({ latitude, longitude }: Point) =>
    corners.length > 2 && pointInPolygon([latitude, longitude], [ring]) !== false;
};
