/*
 * Checks how areas are drawn, saved and deleted, with answers laid out in advance for the
 * backend's paths. `begin` puts a new outline into a signed-in store, `draw` with `subjectOf` does
 * the same for a stored area, and `saver` then saves whatever outline the store holds. Several
 * cases leave a call without a usable answer: the code must then learn from the list of areas
 * whether the backend has done its work.
 */
import { BASE_URL } from '../../api/config';
import { answering, signedIn } from '../../app/testKit';
import { setActiveTeam } from '../../teams/setters';
import type { AreaForm, GeofenceRecord } from '../records';
import { GEO_MODES, SUB_AREAS } from '../records';
import { setEditingGeoFence, setGeofenceMode, setGeofences } from '../setters';
import { deleteGeoFence, saveArea } from './actions';
import { type AreaKind, emojiRegex } from './areaForm';
import { draw, drawnSubject, isDrawnAnew, startOutline, subjectOf } from './outline';

const corners = [
  { latitude: 59.1, longitude: 18.1 },
  { latitude: 59.2, longitude: 18.1 },
  { latitude: 59.2, longitude: 18.3 },
];
/**
 * The same three corners as above, latitude first, so that an outline read from this text counts
 * as unchanged.
 */
const area = 'POLYGON((59.1 18.1, 59.2 18.1, 59.2 18.3))';
const form = {
  name: 'North',
  color: '#3c35e0',
  exitAlarm: true,
  enterAlarm: false,
  dogs: [31, 32],
  users: [],
};

const ground: AreaKind = { mode: GEO_MODES.huntingGround, subAreaType: false };
const bog: AreaKind = { mode: GEO_MODES.huntingGround, subAreaType: SUB_AREAS.forbidden_area };
const yard: AreaKind = { mode: GEO_MODES.geofence, subAreaType: false };

/**
 * The ground that is in the list from the start: the forbidden area is put inside it, and one case
 * deletes it.
 */
const HOME = 11;

/** A new outline of the kind, drawn for the active team 7. */
const begin = ({ mode, subAreaType }: AreaKind) => {
  const store = signedIn();
  // Team and mode have to be set before startOutline, which copies the active team into the
  // outline and falls back to the store's mode.
  store.dispatch(setActiveTeam(7));
  store.dispatch(setGeofenceMode(mode));
  store.dispatch(setGeofences([{ id: HOME, name: 'Home', area }]));
  // A part names the ground it lies in; a whole area leaves both fields out, and startOutline then
  // sets subAreaType to false.
  const within = subAreaType ? { subAreaType, huntingGroundId: HOME } : {};
  store.dispatch(startOutline(within));
  const outline = store.getState().userReducer.editingGeoFence;
  // Spreading the outline keeps its team and ground; only the empty corners are replaced.
  store.dispatch(setEditingGeoFence({ ...outline, coordinates: corners }));
  return store;
};

/** Saves what the map draws; each try knows of the earlier ones. */
const saver = (store: ReturnType<typeof signedIn>) => {
  // A copy, because saveArea hands back parts that are merged into it. A second call of the same
  // saver therefore starts with what the first one learned, and the shared `form` stays as it is.
  const values: AreaForm = { ...form };
  return () =>
    store.dispatch(
      saveArea(values, drawnSubject(store.getState()), part => Object.assign(values, part)),
    );
};

/**
 * What a creation sends: the corners as JSON text and the team's id as a string.
 */
const basics = {
  name: 'North',
  coordinates: JSON.stringify(corners),
  color: '#3c35e0',
  teamId: '7',
};
const alarms = { dogs: '31,32', users: '' };

// The kind decides the path and the extra fields. Only the dog geofence sends alarms, dogs and
// people, and only the forbidden area names its ground.
it.each([
  ['a ground', ground, 'geofences/create', basics],
  [
    'a forbidden area',
    bog,
    'geofences/create',
    { ...basics, subType: 'forbidden_area', huntingGroundId: '11' },
  ],
  [
    'a dog geofence',
    yard,
    'geofences/create/dog',
    { ...basics, exitAlarm: 'true', enterAlarm: 'false', ...alarms },
  ],
])('creates %s and shows it although no list comes', async (_, kind, path, body) => {
  const data = { id: 50, name: 'North', area };
  const { requests } = answering({ [`POST ${path}`]: { status: '200', data } });
  const store = begin(kind);
  expect(await saver(store)()).toMatchObject({ area: { id: 50 } });
  expect(requests[0].body).toEqual(body);
  const { geofences, dogsGeofences } = store.getState().userReducer;
  // Flattens both lists and the parts inside their areas into ids. A new area thus gives [11, 50]
  // whether it stands beside Home, inside it or among the dog geofences.
  const shown = [...geofences, ...dogsGeofences].flatMap(({ id, subAreas = [] }) => [
    id,
    ...subAreas.map(part => part.id),
  ]);
  expect(shown).toEqual([HOME, 50]);
});

// Unlike a creation, a change sends the corners as an array and the alarm switches as real
// booleans, and it names no team.
it.each([
  ['a ground', ground, 'geofences/50', {}],
  ['a dog geofence', yard, 'geofences/dog/50', { exitAlarm: true, enterAlarm: false, ...alarms }],
])('changes and deletes %s', async (_, kind, path, details) => {
  // The deletion is refused on purpose: its message has to reach the caller instead of true.
  const { requests, asked } = answering({
    [`PUT ${path}`]: { status: 200 },
    [`DELETE ${path}`]: { status: 403, message: 'Hunts' },
  });
  const store = signedIn();
  store.dispatch(draw(subjectOf({ id: 50, name: 'Old', area }, kind)));
  expect(await saver(store)()).toHaveProperty('area');
  const { name, color } = form;
  expect(requests[0].body).toEqual({ name, coordinates: corners, color, ...details });
  expect(await store.dispatch(deleteGeoFence(50, kind.mode))).toMatchObject({ message: 'Hunts' });
  expect(asked()).toContain(`DELETE ${path}`);
});

it('keeps an outline and an opened ground with their team when the map shows another one', async () => {
  const { requests } = answering({
    'POST geofences/create': { status: 200, data: { id: 50, name: 'North', area } },
    'DELETE geofences/50': { status: 200, data: [] },
  });
  const store = begin(ground);
  const shown = [{ id: 12, name: 'Other', area }];
  // The map moves on to team 8 after the outline was begun for team 7. The creation must still
  // name team 7, and neither the new area nor the deletion may touch the list of team 8.
  store.dispatch(setActiveTeam(8));
  store.dispatch(setGeofences(shown));
  expect(await saver(store)()).toHaveProperty('area');
  expect(requests[0].body).toMatchObject({ teamId: '7' });
  expect(await store.dispatch(deleteGeoFence(50, ground.mode))).toBe(true);
  expect(store.getState().userReducer.geofences).toEqual(shown);
});

it('makes no second area when the answer to the first try got lost', async () => {
  // As long as this is empty, asking for the list fails too. The creation has no answer laid out,
  // so the first two tries can't tell whether the area exists and have to refuse.
  const arrived: GeofenceRecord[] = [];
  const { asked } = answering({
    'GET geofences': () => (arrived.length ? arrived : new Error('Network Error')),
    'PUT geofences/50': { status: 200 },
  });
  const store = begin(ground);
  const save = saver(store);
  expect(await save()).toEqual({ refusal: 'huntingGround.error.unknown' });
  // Nobody can tell yet whether the backend has the area.
  expect(await save()).toEqual({ refusal: 'huntingGround.error.unknown' });
  // The backend may round an outline and close it.
  const closed = 'POLYGON((59.1 18.1, 59.2 18.1, 59.2 18.300001, 59.1 18.1))';
  // 18.300001 is 0.000001 away from 18.3, within the tolerance of 0.00001, and the closing corner
  // is left out of the comparison. The third try therefore recognises its own area and changes it;
  // one creation in three tries is the point of this case.
  arrived.push({ id: 50, name: 'North', area: closed });
  expect(await save()).toMatchObject({ area: { id: 50 } });
  expect(asked().filter(call => !call.startsWith('GET'))).toEqual([
    'POST geofences/create',
    'PUT geofences/50',
  ]);
});

it('takes an untouched outline for unchanged, though it ends where it began more than once', () => {
  // The last two corners both lie within the tolerance of the first, so three of the five remain.
  // Dropping just one would leave an outline that looks changed.
  const walked = 'POLYGON((59.1 18.1, 59.2 18.1, 59.2 18.3, 59.100001 18.1, 59.1 18.1))';
  const { outline } = subjectOf({ id: 50, name: 'North', area: walked }, yard);
  expect(isDrawnAnew(outline)).toBe(false);
});

it.each([
  ['no longer has it', { status: 404 }],
  ['has deleted it, though the answer got lost', new Error('Network Error')],
])('takes an area for deleted when the backend %s', async (_case, answer) => {
  // In the first case the 404 is enough. In the second the empty list shows that area 11 is gone.
  answering({ 'DELETE geofences/11': answer, 'GET geofences': [] });
  expect(await begin(ground).dispatch(deleteGeoFence(HOME, ground.mode))).toBe(true);
});

it('takes an area for saved when only the answer got lost', async () => {
  // Stored attributes keep the ids as text, '31,32', while the form holds them as numbers; the two
  // have to compare as equal.
  const made = { id: 50, name: 'North', area, attributes: { ...form, dogs: '31,32', users: '' } };
  const change = { ...made, attributes: { ...made.attributes, enterAlarm: true } };
  const save = (list: object[], changed?: GeofenceRecord) => {
    answering({ 'GET geofences/dogs': list });
    const store = begin(yard);
    if (changed) store.dispatch(draw(subjectOf(changed, yard)));
    return saver(store)();
  };
  // The form says enterAlarm: false. The first two lists hold an area that agrees with it, so the
  // save has arrived. In the third the alarm is still true, which shows that the change did not
  // arrive.
  expect(await save([made])).toMatchObject({ area: { id: 50 } });
  expect(await save([made], change)).toMatchObject({ area: { id: 50 } });
  expect(await save([change], change)).toHaveProperty('refusal');
});

it('says what is wrong with the outline, the number of corners first', async () => {
  // The answer is a function that reads this variable at each call, so a new text changes the next
  // refusal. The first text contains both complaints, and the one about too few corners must win.
  let message = 'Data too long, Not valid content';
  answering({
    'POST geofences/create/dog': () => ({ status: 400, message }),
    'GET geofences/dogs': [],
  });
  const save = saver(begin(yard));
  expect(await save()).toEqual({ refusal: 'geofence.error.tooShort' });
  message = 'Data too long';
  expect(await save()).toEqual({ refusal: 'geofence.error.tooLong' });
});

it('logs a refused change with the whole address', async () => {
  const { logged } = answering({ 'PUT geofences/50': { status: 400, message: 'Too late' } });
  const store = signedIn();
  store.dispatch(draw(subjectOf({ id: 50, name: 'Old', area }, ground)));
  await saver(store)();
  // The log has to carry the full url and the backend's message together with its status code.
  expect(logged[0]).toMatchObject({
    method: 'handleSubmitForm CreateGeofence edit',
    payload: JSON.stringify({ url: `${BASE_URL}geofences/50` }),
    error: '{"message":"Too late","code":400}',
  });
});

it('takes letters of any language for a name, and no pictures', () => {
  expect(
    ['Älgpasset 7', 'Øvre Årdal – nord', 'Лес', '©'].filter(name => emojiRegex.test(name)),
  ).toEqual([]);
  const refused = ['A⭐', '🇸🇪 ground', 'a\u3000b', '🦌'];
  expect(refused.filter(name => !emojiRegex.test(name))).toEqual([]);
});
