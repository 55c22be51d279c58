/*
 * Follows grounds, areas and tags from a parsed GPX reply, or from a copied ground, to the
 * requests that reach the backend. The backend is faked per call, with answers that can depend on
 * the request or on what was created before, while the actions themselves run for real. The tests
 * look at what the actions return as well as at the recorded requests.
 */
import { answering, signedIn } from '../../app/testKit';
import { addTags, createImported, getTagsInside } from './actions';
import { describeGpx, type GpxArea, readGpx } from './gpx';

/**
 * The name defaults to the subtype, for areas whose name does not matter.
 */
const area = (subType: string, name = subType): GpxArea => ({
  ...{ subType, name, color: '#16840d' },
  coordinates: [
    { latitude: 61, longitude: 14 },
    { latitude: 61, longitude: 15 },
    { latitude: 62, longitude: 14 },
  ],
});
const border = area('huntarea_border', 'North');
const [bog, pass] = [area('forbidden_area', 'Bog'), area('sub_area', 'Pass')];

// The first row puts the border second, as its place in the list must not matter. In the last row
// Bog is dropped because no ground encloses it.
it.each([
  ['its border and what lies in it', { geofences: [bog, border, pass] }, 'North', ['Bog', 'Pass']],
  ['no second border', { geofences: [border, area('huntarea_border', 'South')] }, 'North', []],
  ['the only area', { geofences: [], geofence: area('sub_area', 'Lone') }, 'Lone', []],
  ['nothing that lies in no ground', { geofences: [bog], tags: [{}] }, undefined, []],
])('takes from a file %s', (_, reply, ground, areas) => {
  const content = readGpx(reply);
  expect(content.ground?.name).toBe(ground);
  expect(content.areas.map(({ name }) => name)).toEqual(areas);
});

it('tells what has really been made of a file', async () => {
  const content = readGpx({ geofences: [border, bog, pass], tags: [{ name: 'A' }, { name: 'B' }] });
  // Filled by the handler for creations below, so that later reads find the ground that was made.
  const grounds: object[] = [];
  const { requests } = answering({
    'GET geofences': () => grounds,
    'GET pois': { status: 200, data: [] },
    'POST geofences/create': ({ body }: { body: { name: string } }) => {
      // Pass is refused, and the ground that is read back lists no areas inside it, so Pass counts
      // as missing and gets no line in the summary.
      if (body.name === 'Pass') return { status: 400 };
      grounds.push({ id: 30, name: body.name, area: '' });
      return { status: 200, data: { id: 30 } };
    },
    'POST pois': ({ body }: { body: { poi: string } }) => (body.poi.includes('B') ? 'Error' : {}),
  });
  const made = await signedIn().dispatch(createImported(content, 5));
  expect(made && describeGpx(made).map(({ message }) => message)).toEqual([
    "Hunting ground 'North'",
    '1 forbidden areas',
    '1 tags',
  ]);
  // Leaves out the calls without a body, so that sent[0] is the first creation. That must be the
  // ground, since its id 30 goes into the areas.
  const sent = requests.flatMap(({ body }) => (body ? [body] : []));
  const coordinates = JSON.stringify(border.coordinates);
  expect(sent[0]).toEqual({ name: 'North', coordinates, color: '#16840d', teamId: '5' });
  expect(sent).toContainEqual(
    expect.objectContaining({ huntingGroundId: '30', subType: 'forbidden_area' }),
  );
  expect(sent).toContainEqual({ poi: '{"name":"A"}', teamId: '5', check: 'true' });
});

it('makes nothing else of a file whose ground was refused', async () => {
  const { asked } = answering({ 'GET geofences': [], 'POST geofences/create': { status: 400 } });
  const content = readGpx({ geofences: [border, bog], tags: [{}] });
  expect(await signedIn().dispatch(createImported(content, 5))).toBe(false);
  // One creation is tried and refused. Without the ground's id neither Bog nor the tag may be
  // sent.
  expect(asked().filter(call => call.startsWith('POST'))).toEqual(['POST geofences/create']);
});

it('copies a tag with all that the backend knows of it', async () => {
  const tag = {
    ...{ id: 8, name: 'Tower', type: 'hunting_tower', latitude: 61.1, longitude: 14.1 },
    ...{ height: 4, images: [{ id: 3, file: '1.jpg', thumb: '1-small.jpg' }] },
  };
  // Two reads share this path: the one with an area finds the tag to copy, the other says that the
  // team has no tags yet, so addTags has to send it.
  const { requests } = answering({
    'GET pois': ({ query }: { query: object }) => ({ data: 'area' in query ? [tag] : [] }),
    'POST pois': {},
  });
  const store = signedIn();
  const found = await store.dispatch(getTagsInside('POLYGON((61 14, 61 15, 62 14))'));
  expect(await store.dispatch(addTags(found || [], 5))).toEqual([]);
  const sent = requests.find(({ call }) => call === 'POST pois')?.body as { poi: string };
  // The height and the images must come through the reading and the sending unchanged, not just
  // the name and the place.
  expect(JSON.parse(sent.poi)).toEqual(tag);
});
