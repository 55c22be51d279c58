/*
 * Answers the app's requests about trackers and people: their records, their trails, the barking
 * along them, and a nudge to a phone. The handlers narrow the live state through the same two
 * sight filters, so a list, a lookup by id and a nudge agree on whom the user may see. The
 * combined reply parses its query first and refuses the whole request if that fails. It then
 * computes the tracker trails once and derives both the drawn lines and the barking stretches from
 * them.
 */
import { phoneIdOf } from '../live/phones';
import { personRecord, trackerRecord } from '../live/records';
import { barkingStretches, type Reset, toPoints, trailStart } from '../live/trails';
import { badRequest, data, done, reply, route, type SignedInCall } from '../router';
import { mayChange, seesPhone, seesTracker } from '../sight';
import { forTracker } from './deviceCommands';

type ById<Value> = Record<string, Value | undefined>;

const visibleTrackers = ({ model, user }: SignedInCall) =>
  model.live.trackers.filter(tracker => seesTracker(model, user.id, tracker));

const visiblePeople = ({ model, user }: SignedInCall) =>
  model.accounts.filter(account => seesPhone(model, user.id, account));

/**
 * A person for whom `personRecord` gives nothing is left out, because flatMap flattens the empty
 * array away. Trackers come before people.
 */
const devices = (call: SignedInCall) => [
  ...visibleTrackers(call).map(tracker => {
    const { model, user } = call;
    return trackerRecord(tracker, model.live, {
      isMine: tracker.ownerId === user.id,
      mayChangeIt: mayChange(model, user.id, tracker),
      owner: model.accounts.find(({ id }) => id === tracker.ownerId),
    });
  }),
  ...visiblePeople(call).flatMap(person => personRecord(person, call.model.live) ?? []),
];

/**
 * Which trails the app asks for, and of what length. `hidden` are the trackers whose trails it doesn't show.
 */
const readTrailQuery = (query: URLSearchParams) => {
  // A missing parameter fails like a malformed one, because JSON.parse throws on an empty text.
  // The test for null is needed since its typeof is 'object' too; arrays pass, as `filters` needs.
  const read = <Value extends object>(name: string): Value => {
    const value = JSON.parse(query.get(name) ?? '');
    if (typeof value !== 'object' || value === null) throw new Error(`${name} is no record`);
    return value;
  };
  // For `hidden`, '12,15' gives [12, 15], while a missing parameter gives [0], which hides no
  // tracker with another id.
  return {
    from: read<ById<number>>('from'),
    resetDevices: read<ById<Reset>>('resetDevices'),
    hunterFrom: read<ById<number>>('hunterFrom'),
    resetHunters: read<ById<Reset>>('resetHunters'),
    layers: read<string[]>('filters'),
    hidden: (query.get('dogFilters') ?? '').split(',').map(Number),
  };
};

type TrailQuery = ReturnType<typeof readTrailQuery>;

const trackerTrails = (call: SignedInCall, query: TrailQuery) => {
  if (!query.layers.includes('korvalun')) return [];
  const { live } = call.model;
  return visibleTrackers(call)
    .filter(({ id }) => !query.hidden.includes(id))
    .flatMap(({ id }) => {
      // Without an entry for this tracker the second argument is NaN. A start that is undefined or
      // 0 drops the tracker.
      const start = trailStart(Date.now(), Number(query.from[id]), query.resetDevices[id]);
      return start ? { id, fixes: live.trail(id, start) } : [];
    })
    .filter(({ fixes }) => fixes.length > 0);
};

const hunterTrails = (call: SignedInCall, query: TrailQuery) => {
  const { user, model } = call;
  const others = query.layers.includes('team') ? visiblePeople(call) : [];
  // The user's own trail doesn't depend on the 'team' layer; only the trails of the others do.
  return [user, ...others].flatMap(({ id }) => {
    const start = trailStart(Date.now(), Number(query.hunterFrom[id]), query.resetHunters[id]);
    if (!start) return [];
    const positions = toPoints(model.live.phones.trail(id, start));
    return positions.length > 0 ? { user_id: id, device_id: phoneIdOf(id), positions } : [];
  });
};

const combined = (call: SignedInCall) => {
  let query: TrailQuery;
  try {
    query = readTrailQuery(call.query);
  } catch {
    return badRequest;
  }
  const trails = trackerTrails(call, query);
  // Taken from the visible trackers and not from `trails`, so a tracker whose trail is hidden
  // still reports its barking.
  const barks = visibleTrackers(call).flatMap(({ id }) => call.model.live.barkOf(id) ?? []);
  return reply({
    devices: devices(call),
    deviceTrails: trails.map(({ id, fixes }) => ({ device_id: id, positions: toPoints(fixes) })),
    hunterTrails: hunterTrails(call, query),
    barkingTrails: trails.flatMap(({ id, fixes }) => {
      const stretches = barkingStretches(fixes);
      if (stretches.length === 0) return [];
      // `positions` keeps one list for each stretch while `position_ids` is flat: stretches of 3
      // and 2 fixes give two lists and five ids.
      return {
        device_id: id,
        positions: stretches.map(toPoints),
        position_ids: stretches.flat().map(fix => fix.id),
      };
    }),
    barkingDevices: barks.map(({ device_id }) => device_id),
    barks,
  });
};

const one = (call: SignedInCall) => {
  // Searching the records that the user may see gives an unknown id and an unseen one the same
  // answer.
  const found = devices(call).find(({ id }) => id === Number(call.params.id));
  return found ? data(found) : badRequest;
};

/** The played trackers always have the settings that the backend holds, so nothing is replaced. */
const sync = forTracker(() => reply({ status: 200, replacements: [] }));

/** Wakes the phone of somebody whom the user sees. */
const trigger = (call: SignedInCall) => {
  const person = visiblePeople(call).find(({ id }) => id === Number(call.query.get('userId')));
  const action = call.query.get('action');
  // The action is compared with the one known text, so no other text from the query is passed on
  // to a phone.
  if (!person || action !== 'kickTransistor') return badRequest;
  call.model.tell({ action }, person.id);
  return done;
};

export const deviceRoutes = [
  route('GET', 'devices/devices-trails', combined),
  route('POST', 'devices/sync/:id', sync),
  route('GET', 'devices/:id', one),
  route('GET', 'notifier/trigger-notifications', trigger),
];
