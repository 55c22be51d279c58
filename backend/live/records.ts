import type { Account } from '../scenarios';
import type { Fix } from '../world';
import type { LivePositions } from './livePositions';
import { phoneIdOf } from './phones';
import type { Tracker } from './trackers';

/** A time in UTC, written without its zone. */
export const timeText = (time: number) =>
  new Date(time).toISOString().slice(0, 19).replace('T', ' ');

export const place = ({ id, latitude, longitude, speedKnots }: Fix) => ({
  id,
  latitude,
  longitude,
  speed: speedKnots,
});

/** What a vehicle's first and second sensor measure, once they are bound. */
const climates = [
  { temperature: 4.2, humidity: 61 },
  { temperature: -18.4, humidity: 38 },
];

type Sensor = { type: string; tem: string; hum: string; macAddress?: string };

export const sensorsOf = ({ settings }: Tracker): Sensor[] =>
  JSON.parse(String(settings.sensors ?? '{}')).sensors ?? [];

const readingsOf = (tracker: Tracker) =>
  Object.fromEntries(
    sensorsOf(tracker).flatMap(({ tem, hum, macAddress }, index) => {
      const climate = macAddress && climates[index];
      return climate
        ? [
            [tem, climate.temperature],
            [hum, climate.humidity],
          ]
        : [];
    }),
  );

const trackerPosition = (tracker: Tracker, live: LivePositions) => {
  const actor = live.actor(tracker.id);
  if (!actor) return null;
  return {
    ...place(actor.fix),
    fixTime: timeText(actor.fix.time),
    status: { gsmSignalStrength: actor.gsm },
    attributes: {
      batteryLevel: actor.battery,
      charge: false,
      ...(tracker.model === 'Korvalun Kallo' && {
        totalDistance: 95_000_000,
        ...readingsOf(tracker),
      }),
    },
  };
};

/** Settings in which an owner describes his dog or vehicle. */
export const profileDetails = [
  'detail',
  'birth',
  'gender',
  'weight',
  'height',
  'length',
  'chest',
  'neck',
  'registration_number',
];

/** Settings that all users who see the tracker may read. */
const publicSettings = [...profileDetails, 'sensors'];

/** The id of a tracker's settings, which have one of their own. */
export const settingsIdOf = (trackerId: number) => 7000 + trackerId;

const settingsFor = (
  { id, uniqueId, model, icon, photo, settings }: Tracker,
  mayChangeThem: boolean,
) => ({
  id: settingsIdOf(id),
  device_id: id,
  model,
  icon,
  photo,
  ...(mayChangeThem
    ? { uniqueid: uniqueId, ...settings }
    : Object.fromEntries(publicSettings.map(name => [name, settings[name]]))),
});

type Viewer = { isMine: boolean; mayChangeIt: boolean; owner?: Account };

export const trackerRecord = (
  tracker: Tracker,
  live: LivePositions,
  { isMine, mayChangeIt, owner }: Viewer,
) => {
  const { id, uniqueId, name, model, photo, icon, color, sharingPosition } = tracker;
  return {
    id,
    name,
    model,
    status: live.actor(id)?.online ? 'online' : 'offline',
    uniqueId,
    myDevice: isMine,
    hunter: false,
    sharingPosition: isMine && sharingPosition,
    sharingAdmin: mayChangeIt && !isMine,
    owner: { account: owner?.profile.name },
    photo,
    icon,
    phone: mayChangeIt ? `+${simNumberOf(id)}` : null,
    attributes: { color },
    position: trackerPosition(tracker, live),
    data: settingsFor(tracker, mayChangeIt),
  };
};

/** The phone number of the SIM card in a tracker. */
export const simNumberOf = (id: number) => `46719000${id}`;

/** A person in the device list; undefined while his phone has never been located. */
export const personRecord = ({ id, profile }: Account, live: LivePositions) => {
  const phone = live.phones.stateOf(id);
  if (!phone) return;
  const { name, photo, icon, email } = profile;
  return {
    id: phoneIdOf(id),
    user_id: id,
    name,
    status: phone.online ? 'online' : 'offline',
    myDevice: false,
    hunter: true,
    photo,
    icon,
    phone: profile.phone,
    email,
    attributes: { color: null },
    position: {
      ...place(phone.fix),
      fixtime: timeText(phone.fix.time),
      attributes: { batteryLevel: phone.fix.battery },
    },
  };
};
