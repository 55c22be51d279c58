import english from '../../src/resources/translations/en.json';
import swedish from '../../src/resources/translations/sv.json';
import { tagTypes } from '../demo/tags';
import { areasOf, placeOf } from './areas';
import { named, readXml, textOf, type XmlElement } from './readXml';

const labels = tagTypes.map(({ type }) => {
  const known = type as keyof typeof english.newTag.types;
  const names = [
    type.replaceAll('_', ' '),
    english.newTag.types[known],
    swedish.newTag.types[known],
  ];
  return { type, label: english.newTag.types[known], names: names.map(name => name.toLowerCase()) };
});

/**
 * The tag for a waypoint. "Hunting tower 12" becomes a hunting tower; unknown names get the type
 * "other".
 */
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

/** The areas and tags in a GPX 1.0 or 1.1 file; undefined for any other file. */
export const readGpx = (bytes: Uint8Array) => {
  const root = readXml(bytes);
  if (root?.name !== 'gpx') return;
  const title = textOf(root, 'name') || named(root, 'metadata').map(one => textOf(one, 'name'))[0];
  const lines = [...named(root, 'trk'), ...named(root, 'rte')];
  const tags = named(root, 'wpt').flatMap(tagOf);
  return {
    geofences: areasOf(lines, title),
    // An empty list would be counted as "0 tags".
    ...(tags.length && { tags }),
  };
};
