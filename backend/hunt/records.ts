/*
 * Turns trackers and accounts into plain records, with position, battery and online state looked
 * up in the hunt at the moment of the call. A tracker's record depends on who asks: the owner gets
 * the settings, the phone number and the real sharing flag, others get reduced values. People and
 * trackers share the same position fields, so both can be listed side by side.
 */
import type { Account } from '../scenarios';
import type { Fix } from '../world';
import type { Hunt } from './hunt';
import { phoneIdOf } from './phones';
import type { Tracker } from './trackers';

/** UTC without a zone. */
const timeText = (time: number) => new Date(time).toISOString().slice(0, 19).replace('T', ' ');

/**
 * The speed stays in knots; just the key loses its unit.
 */
const place = ({ id, latitude, longitude, speedKnots }: Fix) => ({
  id,
  latitude,
  longitude,
  speed: speedKnots,
});

const vehicleReadings = { totalDistance: 95_000_000, t1: 4.2, h1: 61 };

/**
 * Null when the hunt has no actor for this tracker; its record then says offline and has no
 * position.
 */
const trackerPosition = ({ id, model }: Tracker, hunt: Hunt) => {
  const actor = hunt.actor(id);
  if (!actor) return null;
  return {
    ...place(actor.fix),
    fixTime: timeText(actor.fix.time),
    status: { gsmSignalStrength: actor.gsm },
    attributes: {
      batteryLevel: actor.battery,
      charge: false,
      ...(model === 'Korvalun Kallo' && vehicleReadings),
    },
  };
};

/** Others see what a dog looks like and where it is, not what its owner has set. */
const settingsFor = ({ id, model, icon, photo, settings }: Tracker, isMine: boolean) => ({
  model,
  icon,
  photo,
  ...(isMine ? { id: 7000 + id, device_id: id, uniqueid: imei(id), ...settings } : {}),
});

/**
 * Twelve fixed digits and the id: a three-digit id such as 123 gives 860000000000123, fifteen
 * digits.
 */
const imei = (id: number) => `860000000000${id}`;

/**
 * The sharing flag is false for everybody but the owner, even while the tracker is shared. Without
 * an owner argument the account name is undefined.
 */
export const trackerRecord = (tracker: Tracker, user: Account, hunt: Hunt, owner?: Account) => {
  const { id, ownerId, name, model, photo, icon, color, sharingPosition } = tracker;
  const isMine = ownerId === user.id;
  return {
    id,
    name,
    model,
    status: hunt.actor(id)?.online ? 'online' : 'offline',
    uniqueId: imei(id),
    myDevice: isMine,
    hunter: false,
    sharingPosition: isMine && sharingPosition,
    sharingAdmin: false,
    owner: { account: owner?.profile.name },
    photo,
    icon,
    phone: isMine ? `+46719000${id}` : null,
    attributes: { color },
    position: trackerPosition(tracker, hunt),
    data: settingsFor(tracker, isMine),
  };
};

/** Nothing for somebody whose phone has never been located. */
export const personRecord = ({ id, profile }: Account, hunt: Hunt) => {
  // The phone's state is kept under the account's id, while the record carries the id from
  // phoneIdOf and names the account in user_id.
  const phone = hunt.phones.stateOf(id);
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
