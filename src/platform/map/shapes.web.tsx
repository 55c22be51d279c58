/*
 * Hands lines and areas to the browser map's shared shape layer from effects, and renders no
 * elements itself. The function that `draw` returns serves as the effect's cleanup, so a shape
 * leaves the map with its component.
 */
import { useEffect, useState } from 'react';
import { useBrowserMap } from './browser/BrowserMapContext';
import { circleAround } from './browser/mercator';
import type { CircleProps, PolygonProps, PolylineProps } from './map.types';

const useShapes = () => {
  const { shapes } = useBrowserMap();
  // `newId` is passed, not called, so later renders keep the id and a changed shape replaces its
  // predecessor.
  const [id] = useState(shapes.newId);
  return { shapes, id };
};

export const Polyline = (props: PolylineProps) => {
  const { coordinates: points, strokeColor, strokeWidth, zIndex } = props;
  const { shapes, id } = useShapes();
  useEffect(
    () => shapes.draw(id, { points, strokeColor, strokeWidth, zIndex }),
    [shapes, id, points, strokeColor, strokeWidth, zIndex],
  );
  return null;
};

export const Polygon = (props: PolygonProps) => {
  const { coordinates: points, fillColor, strokeColor, strokeWidth, zIndex } = props;
  const { lineDashPattern: dashes } = props;
  const { shapes, id } = useShapes();
  // On a change the cleanup's `null` and the new shape land under one id before the next frame, so
  // only the shape is handed on. Points are compared by identity: an equal but new array draws
  // again.
  useEffect(
    () =>
      shapes.draw(id, {
        isArea: true,
        ...{ points, fillColor, strokeColor, strokeWidth, dashes, zIndex },
      }),
    [shapes, id, points, fillColor, strokeColor, strokeWidth, dashes, zIndex],
  );
  return null;
};

export const Circle = ({ center, radius, ...look }: CircleProps) => (
  <Polygon coordinates={circleAround(center, radius)} {...look} />
);
