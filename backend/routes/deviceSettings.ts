/*
 * Changes the settings of a tracker: alarm limits, trail and sensors. The handlers write straight
 * into `tracker.settings`, where sensors are kept as JSON text and read back through `sensorsOf`.
 * Most calls get their tracker and the check of rights from `forTracker`; `setSensors` does both
 * itself, because it is called with another id.
 */
import { sensorsOf, settingsIdOf } from '../live/records';
import type { Tracker } from '../live/trackers';
import { badRequest, done, reply, route, type SignedInCall } from '../router';
import { mayChange } from '../sight';
import { forTracker } from './deviceCommands';

/**
 * Builds a handler that accepts only the listed settings with values from 0 to `most`, both
 * included.
 */
const setter = (names: string[], most: number) =>
  forTracker(({ settings }, { body }) => {
    const value = Number(body.value);
    // The range is tested in the negative so that NaN, which fails every comparison, is refused
    // too.
    if (!names.includes(body.setting) || !(value >= 0 && value <= most)) return badRequest;
    settings[body.setting] = value;
    return done;
  });

const alarms = ['low_battery_alarm', 'geofence_alarm', 'speed_limit', 'stop_alarm'];

const trailSettings = ['trail_duration', 'trail_color'];

/**
 * Relies on `setTrail` having checked the name of the setting; the value is stored as it was sent.
 */
const setDeviceTrail = forTracker(({ settings }, { body }) => {
  settings[body.setting] = body.value;
  return done;
});

/**
 * Changes the trail of a tracker or of the user himself. The app names the table and column to write; only
 * these two pairs are taken.
 */
const setTrail = (call: SignedInCall) => {
  const { table, column, setting, value } = call.body;
  if (!trailSettings.includes(setting)) return badRequest;
  if (table === 'device_data' && column === 'device_id') return setDeviceTrail(call);
  const isMine =
    table === 'user_data' && column === 'user_id' && Number(call.params.id) === call.user.id;
  // A user can change only his own trail, so the id in the path must be his.
  if (!isMine) return badRequest;
  call.user.profile[setting] = value;
  return done;
};

const keepSensors = (tracker: Tracker, sensors: unknown) => {
  tracker.settings.sensors = JSON.stringify({ sensors });
};

/** In this call `id` is that of the tracker's settings. */
const setSensors = ({ model, user, params, body }: SignedInCall) => {
  // The settings id can't be turned back here, so each tracker's is computed and compared.
  const tracker = model.live.trackers.find(({ id }) => settingsIdOf(id) === Number(params.id));
  if (!tracker || !mayChange(model, user.id, tracker) || !Array.isArray(body.sensors))
    return badRequest;
  keepSensors(tracker, body.sensors);
  return done;
};

/** Only a tracker in reach can tell whether it hears the sensor. */
const bindSensor = forTracker((tracker, { model, body }) => {
  const { sensorNumber, macAddress = '', remove } = body as Record<string, unknown>;
  const refuse = (error: string) =>
    reply({ status: 400, error: `deviceAttributes.message.${error}` });
  if (!model.live.actor(tracker.id)?.online) return refuse('responseTimeout');
  // Twelve hex digits without separators: "A1B2C3D4E5F6" passes, "A1:B2:C3:D4:E5:F6" does not.
  // Removing a sensor needs no address.
  if (!remove && !/^[\dA-F]{12}$/i.test(String(macAddress)))
    return refuse('unableToAddSensorDescription');
  // The slot stays when its sensor is removed and only loses the address, which is what
  // `sensorValues` filters by.
  const slots = sensorsOf(tracker).map(slot =>
    slot.tem === sensorNumber ? { ...slot, macAddress: remove ? '' : macAddress } : slot,
  );
  keepSensors(tracker, slots);
  return reply({ status: 200, result: true });
});

const sensorValues = forTracker(tracker =>
  reply({ status: 200, sensorValues: sensorsOf(tracker).filter(slot => slot.macAddress) }),
);

export const deviceSettings = [
  route('PUT', 'devices/alarms/:id', setter(alarms, 200)),
  route('PUT', 'devices/temp-alarm/:id', setter(['heat_alarm', 'cool_alarm'], 35)),
  route('PUT', 'devices/trails/:id', setTrail),
  route('PUT', 'devices/sensors/:id', setSensors),
  route('PUT', 'devices/sensor-mac/:id', bindSensor),
  route('GET', 'devices/sensors-info/:id', sensorValues),
];
