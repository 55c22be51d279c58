/*
 * Keeps hunting grounds, the parts within them and the areas for dogs in one shared list. Creating
 * goes through `add`, changing and removing through `withArea`, and both settle whether the user
 * may do so before they touch the list. A part carries the id and the team of its ground, so that
 * removing a ground or handing it to a team takes the parts along. `tellAll` comes after the
 * change, as phones then fetch the list anew.
 */
import { areasOf } from '../areas';
import type { Area } from '../demo/areas';
import { readGpx } from '../gpx/readGpx';
import { badRequest, data, done, reply, route, type SignedInCall, textIn } from '../router';
import { isHunted } from './hunts';
import { findTeam, seesTeam, tellTeam } from './teams';

const LONGEST_AREA = 65_535;

type Corner = { latitude: number; longitude: number };

/**
 * An outline as POLYGON text. The app sends a list of corners, in a form as JSON text, or the POLYGON text of
 * an area that it copies.
 */
const areaText = (coordinates: unknown): string => {
  if (typeof coordinates === 'string' && coordinates.startsWith('POLYGON')) return coordinates;
  // An empty text counts as no corners and gives 'POLYGON(())', which `reasonAgainst` refuses
  // later.
  const corners: Corner[] =
    typeof coordinates === 'string' ? JSON.parse(coordinates || '[]') : coordinates;
  // Latitude goes first: corners at 59.1, 18.2 and 59.3, 18.4 become '59.1 18.2, 59.3 18.4'.
  const texts = corners.map(({ latitude, longitude }) => `${latitude} ${longitude}`);
  return `POLYGON((${texts.join(', ')}))`;
};

const refuse = (message: string, status = 400) => reply({ status, message, data: null });

const reasonAgainst = (area: string) => {
  // Counts corners by the separator that `areaText` writes, so the two must stay alike.
  // 'POLYGON((1 2, 3 4))' splits into two pieces and is refused.
  if (area.split(', ').length < 3) return 'Not valid content';
  return area.length > LONGEST_AREA ? 'Data too long for column' : undefined;
};

const isLeader = ({ model, user }: SignedInCall, teamId: number) =>
  findTeam(model, teamId)?.user_id === user.id;

/** Whether the user may change an area: his own, or one of a team that he leads. */
const mayChange = (call: SignedInCall, { team_id, user_id }: Area) =>
  team_id ? isLeader(call, team_id) : user_id === call.user.id;

const record = ({ id, name, description, area, attributes }: Area) => ({
  ...{ id, name, description, area, attributes },
});

/**
 * Team 0, which a missing `teamId` also becomes, stands for the user's own grounds. For a team
 * that he doesn't see the list is empty rather than an error.
 */
const grounds = (call: SignedInCall, teamId: number) => {
  const all = areasOf(call.model);
  const isShown = ({ kind, team_id, user_id }: Area) =>
    kind === 'ground' &&
    team_id === teamId &&
    (teamId ? seesTeam(call, teamId) : user_id === call.user.id);
  return all.filter(isShown).map(ground => ({
    ...record(ground),
    subAreas: all.filter(({ ground_id }) => ground_id === ground.id).map(record),
  }));
};

const dogGeofences = ({ model, user }: SignedInCall) =>
  areasOf(model)
    .filter(({ kind, user_id }) => kind === 'dog' && user_id === user.id)
    .map(record);

/** Tells everybody who sees the area to fetch it anew, also on the user's other phones. */
const tellAll = ({ model }: SignedInCall, { kind, team_id, user_id }: Area) => {
  const action = kind === 'dog' ? 'getDogGeofences' : 'getGeofences';
  // An area for dogs concerns its owner alone, whatever its `team_id` says. Without a team the
  // message goes to the owner.
  const team = kind === 'dog' ? undefined : findTeam(model, team_id);
  if (team) tellTeam(model, team, action);
  else model.tell({ action }, user_id);
};

type Details = Omit<Area, 'id' | 'user_id'>;

/** Creates an area, with the parts of the ground from which it is copied. */
const add = (call: SignedInCall, details: Details, copiedParts: Area[] = []) => {
  const reason = reasonAgainst(details.area);
  if (reason) return refuse(reason);
  const area: Area = { ...details, id: call.model.nextId(), user_id: call.user.id };
  // The new area already has the user as its owner, so with team 0 this passes. For a dog area the
  // team is set to 0 for this check alone; the stored area keeps what the form said.
  if (!mayChange(call, { ...area, team_id: area.kind === 'dog' ? 0 : area.team_id }))
    return refuse('Only the leader of a team changes its ground', 403);
  const { id: ground_id, user_id, team_id } = area;
  // A part copied into a new ground 40 gets an id of its own, `ground_id` 40 and the owner and
  // team of that ground, while the source stays where it was. Both share one `attributes` object,
  // which is why `change` has to replace that object instead of writing into it.
  const parts = copiedParts.map(part => ({
    ...part,
    id: call.model.nextId(),
    ...{ ground_id, user_id, team_id },
  }));
  areasOf(call.model).push(area, ...parts);
  tellAll(call, area);
  return data(record(area));
};

/**
 * An empty team id becomes 0, which means no team.
 */
const readForm = ({ form }: SignedInCall) => ({
  name: textIn(form, 'name'),
  area: areaText(textIn(form, 'coordinates')),
  team_id: Number(textIn(form, 'teamId')),
});

const partsToCopy = (call: SignedInCall) => {
  const ids: unknown[] = JSON.parse(textIn(call.form, 'subAreasIds') || '[]');
  // Ids that aren't parts, or that the user may not see, are skipped without an error. The ids
  // must be numbers in the JSON, since `includes` doesn't match '7' with 7.
  return areasOf(call.model).filter(
    ({ id, kind, user_id, team_id }) =>
      kind === 'part' &&
      ids.includes(id) &&
      (team_id ? seesTeam(call, team_id) : user_id === call.user.id),
  );
};

const create = (call: SignedInCall) => {
  const { form, model } = call;
  const attributes = { color: textIn(form, 'color') };
  const subType = textIn(form, 'subType');
  if (!subType) {
    const description = form.has('teamId') ? '' : 'test_geofence_description';
    const details: Details = { kind: 'ground', description, attributes, ...readForm(call) };
    return add(call, details, partsToCopy(call));
  }
  const groundId = Number(textIn(form, 'huntingGroundId'));
  const ground = areasOf(model).find(({ id, kind }) => id === groundId && kind === 'ground');
  if (!ground) return refuse('There is no such hunting ground', 404);
  const { team_id } = ground;
  const within = { description: subType, ground_id: groundId, team_id };
  // `within` has to come after the form's values: a part sent with team 0 for a ground of team 601
  // gets 601, and `add` then checks the leader of that team.
  return add(call, { kind: 'part', attributes, ...readForm(call), ...within });
};

const createForDogs = (call: SignedInCall) => {
  const { form } = call;
  const attributes = {
    color: textIn(form, 'color'),
    exitAlarm: textIn(form, 'exitAlarm') === 'true',
    enterAlarm: textIn(form, 'enterAlarm') === 'true',
    dogs: textIn(form, 'dogs'),
    users: textIn(form, 'users'),
  };
  return add(call, { kind: 'dog', description: '', attributes, ...readForm(call) });
};

/** Calls `act` for an area that exists and that the user may change. */
const withArea =
  (isForDogs: boolean, act: (call: SignedInCall, area: Area) => ReturnType<typeof reply>) =>
  (call: SignedInCall) => {
    // The kind must fit the route, so the id of a dog area sent to the route for grounds gives
    // 404.
    const area = areasOf(call.model).find(
      ({ id, kind }) => id === Number(call.params.id) && (kind === 'dog') === isForDogs,
    );
    if (!area) return refuse('There is no such area', 404);
    const isMine = isForDogs ? area.user_id === call.user.id : mayChange(call, area);
    return isMine ? act(call, area) : refuse('This area belongs to somebody else', 403);
  };

const change = (call: SignedInCall, area: Area) => {
  // Whatever the body holds besides name and coordinates counts as an attribute. Sending just a
  // new color keeps the other attributes, as they are merged below.
  const { name, coordinates, ...attributes } = call.body as Record<string, unknown>;
  const text = areaText(coordinates);
  const reason = reasonAgainst(text);
  if (reason) return refuse(reason);
  // Writes into the object that the shared list holds, and only after the outline has passed, so a
  // refused change leaves the area as it was.
  Object.assign(area, { name, area: text, attributes: { ...area.attributes, ...attributes } });
  tellAll(call, area);
  return data(record(area));
};

const remove = (call: SignedInCall, area: Area) => {
  const { model } = call;
  if (isHunted(model, area.id))
    return refuse('Resolve planned and ongoing hunts before removing.', 403);
  const all = areasOf(model);
  // Drops the area and, if it is a ground, the parts that point to it.
  const kept = all.filter(({ id, ground_id }) => id !== area.id && ground_id !== area.id);
  // The list is refilled in place, because `areasOf` hands out the list that the other handlers
  // read and push to; a new array would leave that one unchanged.
  all.splice(0, all.length, ...kept);
  tellAll(call, area);
  return data(area.kind === 'dog' ? dogGeofences(call) : grounds(call, area.team_id));
};

/** Gives the user's own ground to his team, with all areas in it. */
const connect = (call: SignedInCall) => {
  const teamId = Number(call.params.team);
  const all = areasOf(call.model);
  const ground = all.find(
    ({ id, kind, user_id, team_id }) =>
      id === Number(call.params.ground) &&
      kind === 'ground' &&
      user_id === call.user.id &&
      team_id === 0,
  );
  if (!ground || !isLeader(call, teamId)) return badRequest;
  // The parts must move with their ground, since sight and the right to change are judged by each
  // area's own `team_id`. This comes before `tellAll`, which picks the phones by the new team.
  for (const area of all)
    if (area === ground || area.ground_id === ground.id) area.team_id = teamId;
  tellAll(call, ground);
  return done;
};

const LARGEST_FILE = 20 * 1024 * 1024;

/** Only reads the file; the app then asks for each part to be created. */
const parseGpx = async ({ form }: SignedInCall) => {
  const file: unknown = form.get('file');
  // A form field can also be text or missing, which the Blob test rules out. The size is checked
  // before the content is copied into an array; a file of exactly 20,971,520 bytes still passes.
  const isSmall = file instanceof Blob && file.size <= LARGEST_FILE;
  const found = isSmall && readGpx(new Uint8Array(await file.arrayBuffer()));
  return found ? reply({ status: 200, ...found }) : refuse('This is no GPX file');
};

export const geofences = [
  route('POST', 'upload/parse-gpx', parseGpx),
  route('PUT', 'team/connect/:team/:ground', connect),
  route('GET', 'geofences', call => reply(grounds(call, Number(call.query.get('teamId'))))),
  route('GET', 'geofences/dogs', call => reply(dogGeofences(call))),
  route('POST', 'geofences/create', create),
  route('POST', 'geofences/create/dog', createForDogs),
  route('PUT', 'geofences/:id', withArea(false, change)),
  route('PUT', 'geofences/dog/:id', withArea(true, change)),
  route('DELETE', 'geofences/:id', withArea(false, remove)),
  route('DELETE', 'geofences/dog/:id', withArea(true, remove)),
];
