/*
 * Switches the sharing of positions on and off, for the user himself and for his trackers, and
 * gives others the right to change a tracker. Each handler is made by a function that takes the
 * new state first, so a start route and its end route share one body. All of them are GET routes
 * although they change the model, and all answer with a bad request when the target is not the
 * caller's own.
 */
import { settingsIdOf } from '../live/records';
import type { Tracker } from '../live/trackers';
import { badRequest, done, route, type SignedInCall } from '../router';
import { createState } from '../state';

/** Contact groups whose members may change the tracker. */
export const adminGroupsOf = createState((_tracker: Tracker) => new Set<number>());

/**
 * Gives nothing both for an unknown tracker and for one of somebody else, so the answer doesn't
 * tell them apart.
 */
const ownTracker = ({ model, user, params }: SignedInCall) =>
  model.live.trackers.find(({ id, ownerId }) => id === Number(params.id) && ownerId === user.id);

const shareMe = (isShared: boolean) => (call: SignedInCall) => {
  if (Number(call.params.id) !== call.user.id) return badRequest;
  call.user.profile.sharingPosition = isShared;
  return done;
};

const shareTracker = (isShared: boolean) => (call: SignedInCall) => {
  const tracker = ownTracker(call);
  if (!tracker) return badRequest;
  tracker.sharingPosition = isShared;
  return done;
};

/**
 * Picks the set to change: the tracker's own `admins` or its groups.
 */
type Rights = (tracker: Tracker) => Set<number>;

/**
 * Gives or takes the right to change a tracker, which the app names by its own id or by that of its settings.
 */
const giveRights = (rightsOf: Rights, isGiven: boolean) => (call: SignedInCall) => {
  const named = Number(call.params.id);
  const tracker = call.model.live.trackers.find(
    ({ id, ownerId }) => ownerId === call.user.id && [id, settingsIdOf(id)].includes(named),
  );
  if (!tracker) return badRequest;
  // As this is a set, giving a right twice or taking one that is missing changes nothing.
  rightsOf(tracker)[isGiven ? 'add' : 'delete'](Number(call.params.to));
  return done;
};

export const sharing = [
  route('GET', 'sharing/user/start/:id', shareMe(true)),
  route('GET', 'sharing/user/end/:id', shareMe(false)),
  route('GET', 'sharing/device/start/:id', shareTracker(true)),
  route('GET', 'sharing/device/end/:id', shareTracker(false)),
  route(
    'GET',
    'sharing/admin/start/:id/:to',
    giveRights(({ admins }) => admins, true),
  ),
  route(
    'GET',
    'sharing/admin/end/:id/:to',
    giveRights(({ admins }) => admins, false),
  ),
  route('GET', 'sharing/admin/group/start/:id/:to', giveRights(adminGroupsOf, true)),
  route('GET', 'sharing/admin/group/end/:id/:to', giveRights(adminGroupsOf, false)),
];
