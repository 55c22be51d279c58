import type { Feature, LineString, Polygon } from 'geojson';
import type {
  GeoJSONSource,
  GeoJSONSourceSpecification,
  LineLayerSpecification,
  Map as MapLibreMap,
  StyleSpecification,
} from 'maplibre-gl';
import type { LatLng } from '../map.types';
import { cutLine, type Piece } from './linePieces';

export type Shape = {
  points: LatLng[];
  /** Filled, with its last corner joined to the first. */
  isArea?: boolean;
  strokeColor?: string;
  strokeWidth?: number;
  fillColor?: string;
  /** Lengths along the line: drawn, left out, drawn … */
  dashes?: number[];
  zIndex?: number;
};

type Position = [number, number];
type Drawn = Feature<LineString | Polygon>;

const noFeatures: GeoJSONSourceSpecification = {
  type: 'geojson',
  data: { type: 'FeatureCollection', features: [] },
};

const lineLayer = (id: string, paint: LineLayerSpecification['paint'] = {}) =>
  ({
    id,
    type: 'line',
    source: id,
    layout: { 'line-sort-key': ['get', 'order'], 'line-join': 'round', 'line-cap': 'round' },
    paint: { 'line-color': ['get', 'color'], 'line-width': ['get', 'width'], ...paint },
  }) satisfies LineLayerSpecification;

/**
 * All areas are one layer and all lines another, however many there are: that is what is fast. A layer
 * with dashes draws every line in it as if it had some, which is dear: the trails stay out of it.
 */
export const shapeStyle = {
  sources: { areas: noFeatures, lines: noFeatures, dashes: noFeatures },
  layers: [
    {
      id: 'areas',
      type: 'fill',
      source: 'areas',
      layout: { 'fill-sort-key': ['get', 'order'] },
      paint: { 'fill-color': ['get', 'color'], 'fill-antialias': false },
    },
    lineLayer('lines'),
    lineLayer('dashes', { 'line-dasharray': ['get', 'dashes'] }),
  ],
} satisfies Pick<StyleSpecification, 'sources' | 'layers'>;

const positions = ({ points, isArea }: Shape) => {
  const list = points.map(({ latitude, longitude }): Position => [longitude, latitude]);
  if (isArea && list.length) list.push(list[0]);
  return list;
};

/** What the map gets under one id: a shape, or a piece of a long line. */
type Part = { id: number; shape: Shape | null; order?: number };

const featuresOf = (id: number, shape: Shape, place = id) => {
  const { strokeColor, strokeWidth = 1, fillColor, dashes, zIndex = 0, points } = shape;
  // Among equals the one that came later stays on top, also after it has changed.
  const order = zIndex + place / 1e6;
  const coordinates = positions(shape);
  const hasLine = strokeColor && strokeWidth > 0 && points.length > 1;
  const line: Drawn = {
    type: 'Feature',
    id,
    geometry: { type: 'LineString', coordinates },
    properties: {
      color: strokeColor,
      width: strokeWidth,
      // MapLibre counts dashes in widths of the line.
      dashes: dashes?.map(length => length / strokeWidth),
      order,
    },
  };
  const area: Drawn = {
    type: 'Feature',
    id,
    geometry: { type: 'Polygon', coordinates: [coordinates] },
    properties: { color: fillColor, order },
  };
  return {
    lines: hasLine && !dashes ? line : null,
    dashes: hasLine && dashes ? line : null,
    areas: shape.isArea && fillColor && points.length > 2 ? area : null,
  };
};

const pointsIn = (feature?: Drawn | null) => {
  if (!feature) return 0;
  const { type, coordinates } = feature.geometry;
  return type === 'Polygon' ? coordinates[0].length : coordinates.length;
};

/** From this many points on, a line is handed over in pieces. */
const LONG = 100;

const isLongLine = (shape: Shape | null): shape is Shape =>
  Boolean(shape && !shape.isArea && !shape.dashes && shape.points.length > LONG);

const hasSameLook = (one?: Shape, other?: Shape) =>
  one?.strokeColor === other?.strokeColor &&
  one?.strokeWidth === other?.strokeWidth &&
  one?.zIndex === other?.zIndex;

/** Gathers what changed and hands it to the map once a frame; nothing changed, nothing handed. */
export const createShapeLayer = () => {
  const drawn = {
    areas: new Map<number, Drawn>(),
    lines: new Map<number, Drawn>(),
    dashes: new Map<number, Drawn>(),
  };
  const changes = new Map<number, Shape | null>();
  const longLines = new Map<number, { shape: Shape; pieces: Piece[] }>();
  let map: MapLibreMap | undefined;
  let isWaiting = false;
  let lastId = 0;

  const send = (name: keyof typeof drawn, changed: { id: number; feature?: Drawn | null }[]) => {
    const shapes = drawn[name];
    const add: Drawn[] = [];
    const remove: number[] = [];
    let points = 0;
    for (const { id, feature } of changed) {
      points += Math.max(pointsIn(shapes.get(id)), pointsIn(feature));
      if (feature) {
        add.push(feature);
        shapes.set(id, feature);
      } else if (shapes.delete(id)) remove.push(id);
    }
    if (!add.length && !remove.length) return;
    const source = map?.getSource<GeoJSONSource>(name);
    const features = [...shapes.values()];
    const all = features.reduce((sum, feature) => sum + pointsIn(feature), 0);
    // Finding out which tiles a change touches only pays while most points stay as they are.
    if (points > all / 2) source?.setData({ type: 'FeatureCollection', features });
    else source?.updateData({ add, remove });
  };

  const newId = () => ++lastId;

  /** Of a long line only the pieces that have changed: the trails are most of what the map is told. */
  const partsOf = (id: number, shape: Shape | null): Part[] => {
    const { shape: last, pieces: before = [] } = longLines.get(id) ?? {};
    longLines.delete(id);
    const gone = (pieces: Piece[]) => pieces.map(piece => ({ id: piece.id, shape: null }));
    if (!isLongLine(shape)) return [...gone(before), { id, shape }];
    const pieces = cutLine(shape.points, before, newId);
    longLines.set(id, { shape, pieces });
    const isNew = (piece: Piece) => !hasSameLook(last, shape) || !before.includes(piece);
    return [
      { id, shape: null },
      ...gone(before.filter(piece => !pieces.includes(piece))),
      ...pieces
        .filter(isNew)
        .map(piece => ({ id: piece.id, shape: { ...shape, points: piece.points }, order: id })),
    ];
  };

  const update = () => {
    isWaiting = false;
    if (!map) return;
    const parts = [...changes].flatMap(([id, shape]) => partsOf(id, shape));
    const features = parts.map(({ id, shape, order }) => ({
      id,
      ...(shape && featuresOf(id, shape, order)),
    }));
    changes.clear();
    for (const name of ['lines', 'dashes', 'areas'] as const) {
      send(
        name,
        features.map(({ id, [name]: feature }) => ({ id, feature })),
      );
    }
  };

  const change = (id: number, shape: Shape | null) => {
    changes.set(id, shape);
    if (!isWaiting) requestAnimationFrame(update);
    isWaiting = true;
  };

  return {
    newId,

    /** Draws a shape in place of the one with the same id, until the returned function is called. */
    draw: (id: number, shape: Shape) => {
      change(id, shape);
      return () => change(id, null);
    },

    connect: (next: MapLibreMap) => {
      map = next;
      update();
    },
  };
};
