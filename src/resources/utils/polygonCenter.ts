import type { Point } from './calculateCourse';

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
