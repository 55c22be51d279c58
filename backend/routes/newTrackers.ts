/*
 * Registers trackers for the signed-in user and keeps the plans that he bought in the phone's
 * store. A tracker is either a known box, found by its IMEI, or a collar that create hands on to
 * createHeard; both end up in the live list, where hearPosition reports positions for those he
 * owns. Plans are kept by account and take two calls: recordPurchase answers with an id, and
 * linkPurchase then ties the plan with that id to a tracker.
 */
import { boxes } from '../live/boxes';
import { tracker } from '../live/trackers';
import type { Account, Model } from '../model';
import { badRequest, data, done, reply, route, type SignedInCall, textIn } from '../router';
import { createState } from '../state';

const TRAIL_COLOR = '#CE6619';

/**
 * Looks through the trackers of all users, so an id is taken no matter who holds it, and is free
 * again once its tracker leaves the live list.
 */
const isTaken = ({ live }: Model, imei: string) =>
  live.trackers.some(({ uniqueId }) => uniqueId === imei);

/**
 * The 400 is put into the body; no second argument with a status is passed to reply.
 */
const refuse = (message: string) => reply({ status: 400, message });

/** Adds a dog's collar that only its owner's watch hears. It has no IMEI, but is listed among his dogs. */
const createHeard = ({ form, user, model }: SignedInCall) => {
  const [name, uniqueId, icon] = ['name', 'uniqueId', 'icon'].map(field => textIn(form, field));
  // The id has to begin with the user's own number: user 1001 may add 1001_asset_7, but not
  // 1002_asset_7.
  if (!uniqueId.startsWith(`${user.id}_asset_`) || isTaken(model, uniqueId))
    return refuse('The device is known, or is somebody else');
  const looks = { icon, trail: TRAIL_COLOR, sharingPosition: false, uniqueId };
  // No box stands behind such a collar, so its id is drawn from the model, and its uniqueId is
  // handed over with the looks.
  const added = tracker(model.nextId(), user.id, name, textIn(form, 'model'), looks);
  model.live.add(added);
  return data({ id: added.id, name, uniqueId, icon });
};

const hearPosition = ({ body, user, model }: SignedInCall) => {
  const { id, lat, lon } = body as Record<string, number>;
  // Number and owner are matched together, so another user's tracker gets the same refusal as one
  // that doesn't exist.
  const heard = model.live.trackers.find(one => one.id === id && one.ownerId === user.id);
  if (!heard) return refuse('There is no such device');
  model.live.report(id, Number(lat), Number(lon));
  return done;
};

const create = (call: SignedInCall) => {
  const { form, user, model } = call;
  // This has to come before the lookup in boxes, which goes by IMEI, and such a collar has none.
  if (textIn(form, 'model') === 'Garmin') return createHeard(call);
  const [name, imei, icon] = ['name', 'uniqueId', 'icon'].map(field => textIn(form, field));
  const box = boxes.get(imei);
  if (!name || !box) return refuse('The device is unknown');
  if (isTaken(model, imei)) return refuse('The IMEI is already registered');
  // The user's trackers are not counted. The box itself carries the mark, so registering this
  // particular IMEI is what brings up the limit, and only after the checks for unknown and taken
  // ones have passed.
  if (box.isOneTooMany) return refuse('User device limit reached: 10');
  const looks = { icon, trail: TRAIL_COLOR, sharingPosition: false };
  // The id belongs to the box, so a tracker that is removed and registered again gets the same
  // one.
  const added = tracker(box.id, user.id, name, textIn(form, 'model'), looks);
  model.live.add(added);
  return data({ id: added.id, name, uniqueId: imei, icon });
};

/** A plan that was bought in the phone's store, and the tracker that it is for. */
type StorePlan = { id: number; purchaseToken: string; deviceId?: number };

export const storePlansOf = createState((_user: Account) => [] as StorePlan[]);

const recordPurchase = ({ body, user, model }: SignedInCall) => {
  const { purchaseToken } = body as Record<string, string>;
  if (!purchaseToken) return badRequest;
  const plans = storePlansOf(user);
  // A purchase that is sent twice finds its plan by the token and gets the same id back, so
  // repeating the request adds no second plan.
  const known = plans.find(plan => plan.purchaseToken === purchaseToken);
  const plan = known ?? { id: model.nextId(), purchaseToken };
  if (!known) plans.push(plan);
  return reply({ id: plan.id });
};

const linkPurchase = ({ body, user, params, model }: SignedInCall) => {
  const plan = storePlansOf(user).find(({ id }) => id === Number(params.id));
  const device = model.live.trackers.find(({ id }) => id === Number(body.deviceId));
  // For an unknown tracker the owner is undefined and differs from the user's id, so one
  // comparison covers both unknown and foreign trackers. Linking a plan again replaces its former
  // tracker.
  if (!plan || device?.ownerId !== user.id) return refuse('There is no such plan or tracker');
  plan.deviceId = device.id;
  return done;
};

/** Registers new trackers, with their plans from the phone's store. */
export const newTrackers = [
  route('GET', 'devices/imei/:imei', ({ model, params }) =>
    reply({ device: isTaken(model, params.imei) }),
  ),
  route('POST', 'devices/create', create),
  route('POST', 'devices/positions', hearPosition),
  route('POST', 'subscription', recordPurchase),
  route('PUT', 'subscription/:id', linkPurchase),
];
