/** @jest-environment node */
import { readGpx } from './readGpx';

const GPX = 'xmlns="http://www.topografix.com/GPX/1/1"';

type Corner = [latitude: number, longitude: number];

/**
 * Twice as many degrees in longitude as in latitude, because at 61° north a degree of longitude is
 * only about half as long. So the box is nearly square. The first corner isn't repeated; `closed`
 * does that.
 */
const box = (south: number, west: number, size: number): Corner[] => [
  [south, west],
  [south, west + 2 * size],
  [south + size, west + 2 * size],
  [south + size, west],
];
const closed = (corners: Corner[]) => [...corners, corners[0]];
/**
 * Mixes double and single quotes, as both are valid XML. The name may carry a prefix, such as
 * "g:trkpt".
 */
const points = (name: string, corners: Corner[]) =>
  corners.map(([lat, lon]) => `<${name} lat="${lat}" lon='${lon}'/>`).join('\n');
/**
 * Each list of corners becomes a segment of its own, as in a track that was interrupted.
 */
const track = (inner: string, ...segments: Corner[][]) =>
  `<trk>${inner}${segments.map(one => `<trkseg>${points('trkpt', one)}</trkseg>`).join('')}</trk>`;
const route = (inner: string, corners: Corner[]) =>
  `<rte>${inner}${points('rtept', corners)}</rte>`;
const file = (inner: string, attributes = `version="1.1" ${GPX}`) =>
  `<?xml version="1.0" encoding="UTF-8"?>\n<gpx creator="Test" ${attributes}>${inner}</gpx>`;

const read = (text: string | Uint8Array) =>
  readGpx(typeof text === 'string' ? new TextEncoder().encode(text) : text);
/**
 * Sums up each area as kind, name and number of corners, for example "sub_area Såt 3 4".
 */
const kinds = (text: string) =>
  read(text)?.geofences.map(
    ({ subType, name, coordinates }) => `${subType} ${name} ${coordinates.length}`,
  );

const ground = box(61, 14, 0.1);
const inside = box(61.02, 14.02, 0.02);
/**
 * Stops 11 steps of 4010 short of a full round. That gap is about 0.3 % of the way, well under the
 * thirtieth that `isClosed` allows.
 */
const recorded = Array.from({ length: 4000 }, (_, step): Corner => {
  const angle = (step / 4010) * 2 * Math.PI;
  return [61 + 0.1 * Math.sin(angle), 14 + 0.2 * Math.cos(angle)];
});
/**
 * Zigzags north for some 6.6 km, so it ends far from its start. Walked back the same way it does
 * close, but surrounds next to nothing.
 */
const trail = Array.from(
  { length: 300 },
  (_, step): Corner => [61 + step / 5000, 14 + (step % 7) / 5000],
);

// A closed box has five points but counts 4, since the repeated last corner is dropped. The border
// comes first wherever it stands in the file. Usual names are numbered by kind, and the border
// counts as the first of its kind, so another ground becomes "Hunting ground 2".
it.each<[what: string, inner: string, found: string[]]>([
  [
    'the largest outline is the border, and what lies in it a part',
    track('', closed(inside)) + track('<name>North</name>', closed(ground)),
    ['huntarea_border North 4', 'sub_area Sub area 1 4'],
  ],
  [
    'names and types tell what an area is, whatever its size',
    track('<name>Såt 3</name>', closed(ground)) +
      route('<name>Farm</name><type>forbidden_area</type>', inside) +
      route('<name>Gräns</name>', inside),
    ['huntarea_border Gräns 4', 'sub_area Såt 3 4', 'forbidden_area Farm 4'],
  ],
  [
    'a route needs no last corner, and another ground is no part',
    `<metadata><name>Home</name></metadata>${route('', ground)}${route('', box(63, 14, 0.02))}`,
    ['huntarea_border Home 4', 'huntarea_border Hunting ground 2 4'],
  ],
  [
    'a track that lost the signal is one outline, but closed pieces are several',
    track('<name>A</name>', ground.slice(0, 2), ground.slice(2)) +
      track('<name>B</name>', closed(inside), closed(box(61.06, 14.06, 0.01))),
    ['huntarea_border A 4', 'sub_area B 4', 'sub_area B 4'],
  ],
  [
    'a trail is no area, also when it comes back the same way',
    track('', trail) + track('', [...trail, ...trail.toReversed()]) + track('', ground.slice(0, 2)),
    [],
  ],
  [
    'points that are nowhere are left out',
    route('', [...ground, [91, 14], [Number.NaN, 14]]),
    ['huntarea_border Hunting ground 4'],
  ],
])('%s', (_, inner, found) => expect(kinds(file(inner))).toEqual(found));

it('a walk around the ground becomes an outline that can be edited', () => {
  const [{ coordinates }] = read(file(track('', recorded)))?.geofences ?? [];
  // The 4000 points are thinned by a step of a 500th of the way, so about every eighth or ninth
  // stays.
  expect(coordinates.length).toBeGreaterThan(300);
  expect(coordinates.length).toBeLessThan(501);
});

it('reads what other programs add and how they write', () => {
  // The name in the foreign namespace comes first and must not win over the track's own. The
  // colour has no "#" and is in capitals, but is expected as "#ff8800".
  const prefixed = `<?xml version='1.0'?><g:gpx xmlns:g='http://www.topografix.com/GPX/1/0' xmlns:x='urn:x'>
    <g:trk><x:name>Not this</x:name><g:name><![CDATA[Bo & <Co>]]></g:name><x:line><x:color>FF8800</x:color></x:line>
    <g:trkseg>${points('g:trkpt', ground)}</g:trkseg></g:trk></g:gpx>`;
  const style = '<extensions><line xmlns="urn:y"><color>#00aa11</color></line></extensions>';
  for (const [text, name, color] of [
    [`\uFEFF${prefixed}`, 'Bo & <Co>', '#ff8800'],
    [file(track(`<name>&#197;s &amp; berg</name>${style}`, ground)), 'Ås & berg', '#00aa11'],
    [file(track('<name>No space</name>', ground), ''), 'No space', '#3c35e0'],
  ])
    expect(read(text)?.geofences).toMatchObject([{ name, color }]);

  // The bytes really are Latin-1: "Ä" is a single byte there, which is invalid as UTF-8, so
  // reading succeeds only if the declared encoding is used.
  const latin = file(track('<name>Älgmyren</name>', ground)).replace('UTF-8', 'ISO-8859-1');
  expect(read(Buffer.from(latin, 'latin1'))?.geofences).toMatchObject([{ name: 'Älgmyren' }]);
});

it('makes tags of waypoints, of the kind that their name or symbol tells', () => {
  const waypoint = (inner: string) => `<wpt lat="61.5" lon="14.5"><ele>300</ele>${inner}</wpt>`;
  // The number after "Jakttorn" is ignored when looking for the type but stays in the name. A
  // waypoint without a name gets the label of its type, and an unknown symbol leads to "other".
  const tags = [
    '<name>Jakttorn 7</name><desc>New ladder</desc>',
    '<name>By the lake</name><sym>Trailcam</sym>',
    '<type>feeding_place</type>',
    '<name>Den gamla eken</name><sym>Flag, Blue</sym>',
  ].map(waypoint);
  const found = read(file(tags.join('')));
  expect(found).toMatchObject({
    geofences: [],
    tags: [
      { name: 'Jakttorn 7', type: 'hunting_tower', description: 'New ladder', latitude: 61.5 },
      { name: 'By the lake', type: 'trailcam', longitude: 14.5 },
      { name: 'Feeding place', type: 'feeding_place' },
      { name: 'Den gamla eken', type: 'other' },
    ],
  });
});

// `slice(39)` takes off the XML declaration and its line break, which may stand only at the very
// start, so that the DOCTYPE can come first. The KML is well-formed and fails only by its root
// element. The nested file is given up at the 51st level, long before its end.
it.each<[string, string]>([
  ['no XML', 'lat,lon\n61,14'],
  ['empty', ''],
  ['cut off', file(track('', ground)).slice(0, -20)],
  ['another kind of file', '<kml><Document/></kml>'],
  [
    'own entities',
    `<!DOCTYPE gpx [<!ENTITY a "aaaa">]>${file('<wpt lat="61" lon="14"><name>&a;</name></wpt>').slice(39)}`,
  ],
  ['endlessly nested', `${'<gpx>'.repeat(100_000)}`],
])('refuses a file that is %s', (_, text) => expect(read(text)).toBeUndefined());
