import pointInPolygon from 'point-in-polygon-hao';
import english from '../../src/resources/translations/en.json';
import swedish from '../../src/resources/translations/sv.json';
import type { Point } from '../../src/resources/utils/geometry';
import { tagTypes } from '../world/tags';
import { isClosed, sizeOf, toOutline } from './outlines';
import { readXml, type XmlElement } from './readXml';

type Kind = 'huntarea_border' | 'sub_area' | 'forbidden_area';

/** An area as the app sends it back to have it made. */
export type GpxArea = { subType: Kind; name: string; color: string; coordinates: Point[] };

const usual: Record<Kind, { name: string; color: string }> = {
  huntarea_border: { name: 'Hunting ground', color: '#3c35e0' },
  sub_area: { name: 'Sub area', color: '#9300ff' },
  forbidden_area: { name: 'Forbidden area', color: '#cb1515' },
};

/** What an area is called tells what it is, in English and Swedish. */
const words: [Kind, RegExp][] = [
  ['forbidden_area', /forbidden|no hunting|förbj/i],
  ['sub_area', /sub.?area|(^|\s)såt/i],
  ['huntarea_border', /border|boundary|hunting ground|gräns|jaktmark/i],
];

const named = (parent: XmlElement, name: string) =>
  parent.children.filter(child => child.name === name && child.namespace === parent.namespace);

const textOf = (parent: XmlElement, name: string) => named(parent, name)[0]?.text.trim() ?? '';

/** What programs add in words of their own, at whatever depth. */
const additions = (element: XmlElement): XmlElement[] =>
  element.children
    .filter(({ name, namespace }) => name === 'extensions' || namespace !== element.namespace)
    .flatMap(function within(child): XmlElement[] {
      return [child, ...child.children.flatMap(within)];
    });

const colorOf = (element: XmlElement) => {
  const colors = additions(element).filter(({ name }) => /colou?r$/i.test(name));
  const found = colors.map(({ text }) => /^\s*#?([\da-f]{6})\s*$/i.exec(text)?.[1]).find(Boolean);
  return found && `#${found.toLowerCase()}`;
};

const placeOf = ({ attributes: { lat, lon } }: XmlElement): Point[] => {
  // To a decimetre.
  const [latitude, longitude] = [lat, lon].map(
    degrees => Math.round(Number.parseFloat(degrees) * 1e6) / 1e6,
  );
  const isOnEarth = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;
  return isOnEarth ? [{ latitude, longitude }] : [];
};

/** A track is cut where the signal was lost, unless each of its pieces is an area. */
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

/** The border comes first; what is not named lies in it as a sub-area, or is another ground. */
const areasOf = (shapes: Shape[], title: string): GpxArea[] => {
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

const labels = tagTypes.map(({ type }) => {
  const known = type as keyof typeof english.newTag.types;
  const names = [
    type.replaceAll('_', ' '),
    english.newTag.types[known],
    swedish.newTag.types[known],
  ];
  return { type, label: english.newTag.types[known], names: names.map(name => name.toLowerCase()) };
});

/** "Hunting tower 12" is one, and what nobody knows is something else. */
const tagOf = (waypoint: XmlElement) => {
  const name = textOf(waypoint, 'name');
  const told = [textOf(waypoint, 'type'), textOf(waypoint, 'sym'), name].map(text =>
    text
      .toLowerCase()
      .replaceAll('_', ' ')
      .replace(/[\s#.:-]*\d*$/, ''),
  );
  const found = labels.find(({ names }) => names.some(known => told.includes(known)));
  return placeOf(waypoint).map(place => ({
    name: name || (found?.label ?? english.newTag.types.other),
    description: textOf(waypoint, 'desc') || textOf(waypoint, 'cmt'),
    type: found?.type ?? 'other',
    ...{ sub_type: '', animal_type: 0, ...place },
  }));
};

/** Hunting grounds and places of a GPX 1.0 or 1.1 file; nothing when it is none. */
export const readGpx = (bytes: Uint8Array) => {
  const root = readXml(bytes);
  if (root?.name !== 'gpx') return;
  const title = textOf(root, 'name') || named(root, 'metadata').map(one => textOf(one, 'name'))[0];
  const lines = [...named(root, 'trk'), ...named(root, 'rte')];
  const tags = named(root, 'wpt').flatMap(tagOf);
  return {
    geofences: areasOf(lines.flatMap(shapesOf), title),
    // An empty list would be counted as "0 tags".
    ...(tags.length && { tags }),
  };
};
