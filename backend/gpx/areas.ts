import pointInPolygon from 'point-in-polygon-hao';
import type { Point } from '../../src/resources/utils/geometry';
import { isClosed, sizeOf, toOutline } from './outlines';
import { additions, named, textOf, type XmlElement } from './readXml';

type Kind = 'huntarea_border' | 'sub_area' | 'forbidden_area';

/** An area as the app gets it, and sends it back to create it. */
type GpxArea = { subType: Kind; name: string; color: string; coordinates: Point[] };

const usual: Record<Kind, { name: string; color: string }> = {
  huntarea_border: { name: 'Hunting ground', color: '#3c35e0' },
  sub_area: { name: 'Sub area', color: '#9300ff' },
  forbidden_area: { name: 'Forbidden area', color: '#cb1515' },
};

/** Words by which programs and people name an area's kind, in English and Swedish. */
const words: [Kind, RegExp][] = [
  ['forbidden_area', /forbidden|no hunting|förbj/i],
  ['sub_area', /sub.?area|(^|\s)såt/i],
  ['huntarea_border', /border|boundary|hunting ground|gräns|jaktmark/i],
];

const colorOf = (element: XmlElement) => {
  const colors = additions(element).filter(({ name }) => /colou?r$/i.test(name));
  const found = colors.map(({ text }) => /^\s*#?([\da-f]{6})\s*$/i.exec(text)?.[1]).find(Boolean);
  return found && `#${found.toLowerCase()}`;
};

export const placeOf = ({ attributes: { lat, lon } }: XmlElement): Point[] => {
  // Six decimals are exact to a decimetre.
  const [latitude, longitude] = [lat, lon].map(
    degrees => Math.round(Number.parseFloat(degrees) * 1e6) / 1e6,
  );
  const isOnEarth = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;
  return isOnEarth ? [{ latitude, longitude }] : [];
};

/**
 * The outlines of a track or route. Tracks are cut where the signal was lost, so their pieces are
 * joined, unless each piece surrounds an area.
 */
const outlinesOf = (element: XmlElement): Point[][] => {
  const pieces = [element, ...named(element, 'trkseg')]
    .map(piece => [...named(piece, 'rtept'), ...named(piece, 'trkpt')].flatMap(placeOf))
    .filter(piece => piece.length);
  const outlines = pieces.map(toOutline);
  const isEachArea = outlines.every(outline => outline.length > 2 && isClosed(outline));
  return isEachArea ? outlines : [toOutline(pieces.flat())];
};

type Shape = { kind?: Kind; name: string; color?: string; coordinates: Point[]; size: number };

const shapesOf = (element: XmlElement): Shape[] => {
  const name = textOf(element, 'name');
  const told = [textOf(element, 'type'), ...additions(element).map(({ text }) => text), name];
  const kind = words.find(([, word]) => told.some(text => word.test(text)))?.[0];
  return outlinesOf(element)
    .filter(outline => outline.length > 2 && (kind || isClosed(outline)))
    .map(coordinates => ({
      ...{ kind, name, coordinates },
      color: colorOf(element),
      size: sizeOf(coordinates),
    }));
};

const largest = (shapes: Shape[]) =>
  shapes.reduce<Shape | undefined>(
    (most, shape) => (shape.size > (most?.size ?? 0) ? shape : most),
    undefined,
  );

const liesIn = ({ coordinates: corners }: Shape, { coordinates: border }: Shape) => {
  const ring = [...border, border[0]].map(({ latitude, longitude }) => [latitude, longitude]);
  const within = corners.filter(
    ({ latitude, longitude }) => pointInPolygon([latitude, longitude], [ring]) !== false,
  );
  return within.length > corners.length / 2;
};

/**
 * The areas that tracks and routes surround, the hunting ground's border first. An area whose name
 * doesn't tell its kind is a sub-area if it lies within the border, else another hunting ground.
 */
export const areasOf = (lines: XmlElement[], title: string): GpxArea[] => {
  const shapes = lines.flatMap(shapesOf);
  const border =
    largest(shapes.filter(({ kind }) => kind === 'huntarea_border')) ??
    largest(shapes.filter(({ kind }) => !kind));
  const others = shapes.filter(shape => shape !== border);
  const counts = { huntarea_border: 0, sub_area: 0, forbidden_area: 0 };
  return [...(border ? [border] : []), ...others].map(shape => {
    const isSub = border && shape !== border && liesIn(shape, border);
    const subType = shape.kind ?? (isSub ? 'sub_area' : 'huntarea_border');
    const { name, color } = usual[subType];
    counts[subType] += 1;
    const given = shape === border ? title || name : `${name} ${counts[subType]}`;
    return {
      subType,
      name: shape.name || given,
      color: shape.color ?? color,
      coordinates: shape.coordinates,
    };
  });
};
