/*
 * Tests what the device routes send to different users and whom the model tells about changes.
 * `start` builds a model on a frozen clock and records the ids that are told; `ask` and `refresh`
 * call the handlers directly as a chosen user. The tests then move trackers, phones or the clock
 * and compare what each user sees. `told` is emptied with splice, so each check covers only what
 * happened since the last one.
 */
import { createModel, type Model } from '../model';
import { findRoute, type SignedInCall } from '../router';
import type { ScenarioName } from '../scenarios';
import { deviceRoutes } from './devices';

const NOW = Date.UTC(2027, 0, 1, 8);
const MINUTE_MS = 60_000;
const [demo, karin, olle] = [1001, 1002, 1003];

type Trail = { device_id: number; user_id?: number; positions: { id: number }[] };
type Combined = {
  devices: { id: number; myDevice: boolean; data?: object; position: { latitude: number } }[];
  deviceTrails: Trail[];
  hunterTrails: Trail[];
  barkingTrails: { device_id: number; positions: object[][]; position_ids: number[] }[];
  barkingDevices: number[];
  barks: object[];
};

/**
 * Finds the route but skips sign-in, putting the user into the call itself. Query values become
 * text as in a real request, and a refusal also comes back as a plain body.
 */
const ask = (model: Model, userId: number, path: string, query: object = {}) => {
  const found = findRoute(deviceRoutes, 'GET', path);
  if (!found) throw new Error(`Nothing answers ${path}`);
  const user = model.accounts.find(({ id }) => id === userId);
  const call = { model, user, params: found.params, query: new URLSearchParams({ ...query }) };
  return (found.route.handler(call as SignedInCall) as { body: unknown }).body;
};

/**
 * The query that a refresh needs at least; tests override single fields of it.
 */
const everything = {
  resetHunters: '{}',
  resetDevices: '{}',
  dogFilters: '',
  filters: '["team","korvalun"]',
  hunterFrom: '{}',
  from: '{}',
};

const refresh = (model: Model, userId: number, query: object = {}) =>
  ask(model, userId, 'devices/devices-trails', { ...everything, ...query }) as Combined;

const start = (scenario: ScenarioName) => {
  // The clock has to be faked before the model is made, so that its data and timers start from
  // `NOW`.
  jest.useFakeTimers({ now: NOW });
  const model = createModel({ scenario });
  const told: number[] = [];
  // Replaced before `run` starts the model, so no message is missed.
  model.tell = (_text, userId) => told.push(userId as number);
  return { model, told, end: model.live.run() };
};

it('sends the trails in the lengths that were asked for', () => {
  const { model } = start('demo');
  // Returns a trail's length in minutes, or undefined without a trail. The id of a position is its
  // time in seconds and the oldest comes first: one from 598 seconds ago gives 9.97, rounded up to
  // 10.
  const longest = (trails: Trail[], id: number) => {
    const trail = trails.find(({ device_id, user_id }) => (user_id ?? device_id) === id);
    return trail && Math.ceil((NOW / 1000 - trail.positions[0].id) / 60);
  };
  // The reset is sent as an end time and a duration. Ending 58 minutes from now after 3600
  // seconds, it began two minutes ago.
  const clearedAt = NOW - 2 * MINUTE_MS;
  const reset = {
    duration: 3600,
    expirationTime: new Date(clearedAt + 60 * MINUTE_MS).toISOString(),
  };
  const { deviceTrails, hunterTrails, barkingTrails } = refresh(model, demo, {
    from: '{"101":600,"103":0,"102":10800,"301":3600}',
    resetDevices: JSON.stringify({ 102: reset }),
    dogFilters: '301',
    hunterFrom: '{"1002":1800}',
  });
  // 600 seconds give 10 minutes for 101, and 0 gives no trail for 103. Tracker 102 asked for 180
  // minutes but is cut at the reset. 301 is filtered out, and 302 was not asked for.
  expect([101, 103, 102, 301, 302].map(id => longest(deviceTrails, id))).toEqual([
    10,
    undefined,
    2,
    undefined,
    undefined,
  ]);
  expect([karin, olle].map(id => longest(hunterTrails, id))).toEqual([30, undefined]);
  // Barking refers to positions by id, so each id must be found in the trail sent for the same
  // tracker.
  for (const { device_id, position_ids } of barkingTrails) {
    const trail = deviceTrails.find(other => other.device_id === device_id);
    const known = new Set(trail?.positions.map(({ id }) => id));
    expect(position_ids.every(id => known.has(id))).toBe(true);
  }

  // Without filters the trails go, but all ten devices are still sent.
  const hidden = refresh(model, demo, { filters: '[]' });
  expect([hidden.deviceTrails, hidden.hunterTrails, hidden.barkingTrails]).toEqual([[], [], []]);
  expect(hidden.devices).toHaveLength(10);
  // "null" is valid JSON but no object, so parsing alone would not catch it.
  expect(refresh(model, demo, { from: 'null' })).toMatch(/400/);
});

it('shows everybody his own and what others share', () => {
  const { model } = start('demo');
  // Marks a user's own devices with "!", so one string checks order, visibility and ownership.
  const seenBy = (userId: number) =>
    refresh(model, userId)
      .devices.map(({ id, myDevice }) => (myDevice ? `${id}!` : id))
      .join(' ');
  expect(seenBy(demo)).toBe('101! 102! 103! 104! 301 302 201 203 202 204');
  expect(seenBy(karin)).toBe('101 102 103 301! 302 203 202');
  expect(ask(model, karin, 'devices/104')).toMatch(/400/);
  const { data } = ask(model, karin, 'devices/101') as { data: { data: object } };
  expect(data.data).toMatchObject({ device_id: 101, detail: 'Beagle' });
  // Karin sees the tracker's details, but not its owner's alarm settings.
  expect(data.data).not.toHaveProperty('low_battery_alarm');

  const [, , person] = model.accounts;
  person.profile.sharingPosition = false;
  expect(seenBy(demo)).not.toContain('203');
});

it('moves only what is moved, and tells those who see it', () => {
  const { model, told, end } = start('still');
  const before = refresh(model, demo);
  jest.advanceTimersByTime(10 * MINUTE_MS);
  // In this scenario nothing moves by itself, so ten minutes pass without a message.
  expect(told).toEqual([]);
  expect(refresh(model, demo).devices).toEqual(before.devices);

  const latitudeOf = (userId: number, id: number) =>
    refresh(model, userId).devices.find(device => device.id === id)?.position.latitude;
  model.live.place(104, 61.31, 14.6);
  // The array is built from left to right, so `told` is emptied before the position is read.
  expect([told.splice(0), latitudeOf(demo, 104)]).toEqual([[demo], 61.31]);
  model.live.place(201, 61.32, 14.6);
  // Device 201 is not among those Karin sees, so she must not hear of its move.
  expect(told.splice(0)).not.toContain(karin);
  expect(latitudeOf(demo, 201)).toBe(61.32);

  // A phone that reports itself is seen at once by the others.
  expect(latitudeOf(karin, 200)).toBeUndefined();
  model.phoneFixes.set(demo, { coords: { latitude: 61.33, longitude: 14.6 }, timestamp: NOW });
  // The fix is only put into the map; a timer of the running model has to pick it up before others
  // are told.
  jest.advanceTimersByTime(2500);
  expect(told.splice(0)).toContain(karin);
  expect(latitudeOf(karin, 200)).toBe(61.33);
  end();
});

it('reports barking, and for a moment that it has ended', () => {
  const { model } = start('still');
  const barking = () => {
    const { barkingDevices, barks } = refresh(model, karin);
    return { barkingDevices, barks };
  };
  model.live.bark(101, 42);
  expect(barking()).toEqual({
    barkingDevices: [101],
    barks: [{ device_id: 101, bpm: 42, stop: 0 }],
  });
  // Null ends the barking. The tracker stays in the list for a while with `stop` 1, so that the
  // end itself is reported.
  model.live.bark(101, null);
  expect(barking()).toEqual({
    barkingDevices: [101],
    barks: [{ device_id: 101, bpm: 0, stop: 1 }],
  });
  // A minute later the ended barking is gone as well.
  jest.advanceTimersByTime(MINUTE_MS);
  expect(barking()).toEqual({ barkingDevices: [], barks: [] });
});
