import { demoHunts, type TeamHunt } from '../demo/hunts';
import { askToShare, tellOfCancelling, tellOfChange, tellOfStatus } from '../huntNews';
import { timeText } from '../live/records';
import type { Model } from '../model';
import { badRequest, data, done, type Reply, reply, route, type SignedInCall } from '../router';
import { createState } from '../state';
import { findTeam, teamsOf } from './teams';

export const huntsOf = createState((_model: Model) => demoHunts());

export const isAhead = ({ ongoing }: TeamHunt) => ongoing >= 0;

/** Whether a hunt is planned or under way on a ground. */
export const isHunted = (model: Model, groundId: number) =>
  huntsOf(model).some(hunt => hunt.geofence_id === groundId && isAhead(hunt));

export const findHunt = ({ model, params }: SignedInCall) =>
  huntsOf(model).find(({ id }) => id === Number(params.id));

export const isIn = ({ people }: TeamHunt, userId: number) =>
  people.some(({ user_id }) => user_id === userId);

/**
 * Whether a user sees a hunt: all who take part, and the whole team except for those who have left the hunt.
 */
const seesHunt = ({ model, user }: SignedInCall, hunt: TeamHunt) =>
  isIn(hunt, user.id) ||
  (findTeam(model, hunt.team_id)?.memberIds.includes(user.id) && !hunt.leaverIds.includes(user.id));

const list = (call: SignedInCall) =>
  data(
    huntsOf(call.model)
      .filter(hunt => seesHunt(call, hunt))
      .map(
        ({ people: _people, invites: _invites, choserIds: _, leaverIds: _left, ...hunt }) => hunt,
      ),
  );

const membersOf = ({ accounts }: Model, { people }: TeamHunt) =>
  people.flatMap(({ id, user_id, watcher }) => {
    const account = accounts.find(one => one.id === user_id);
    if (!account) return [];
    const { name, email, phone, photo, icon, sharingPosition } = account.profile;
    return { id, user_id, name, email, phone, photo, icon, watcher, sharingPosition };
  });

const people = (call: SignedInCall) => {
  const hunt = findHunt(call);
  return hunt && seesHunt(call, hunt) ? data(membersOf(call.model, hunt)) : badRequest;
};

/** Makes everybody at the team's hunts who isn't a member its guest, until the hunt is over. */
const updateGuests = (model: Model, teamId: number) => {
  const team = findTeam(model, teamId);
  if (!team) return;
  const ahead = huntsOf(model).filter(hunt => hunt.team_id === teamId && isAhead(hunt));
  const before = team.guestIds;
  const now = new Set(ahead.flatMap(hunt => hunt.people.map(({ user_id }) => user_id)));
  team.guestIds = [...now].filter(id => !team.memberIds.includes(id));
  for (const id of before)
    if (!team.guestIds.includes(id)) model.tell({ action: 'resetPublicHunt' }, id);
};

export const tellHunt = (model: Model, { team_id, people }: TeamHunt) => {
  const members = findTeam(model, team_id)?.memberIds ?? [];
  const all = new Set([...members, ...people.map(({ user_id }) => user_id)]);
  for (const id of all) for (const action of ['getHunts', 'getHunt']) model.tell({ action }, id);
};

/** Cancels all hunts of a team, or takes one user out of them. Hunts that he leads are cancelled then. */
const cancelOfTeam = ({ model, user, params, query }: SignedInCall) => {
  const teamId = Number(params.id);
  const isLeader = teamsOf(model).some(({ id, user_id }) => id === teamId && user_id === user.id);
  const leaverId = query.has('userId') && Number(query.get('userId'));
  if (!isLeader && leaverId !== user.id) return badRequest;
  for (const hunt of huntsOf(model)) {
    if (hunt.team_id !== teamId || !isAhead(hunt)) continue;
    if (leaverId === false || hunt.user_id === leaverId) {
      Object.assign(hunt, { ongoing: -1, canceled: 1 });
      tellOfCancelling(model, hunt);
    } else hunt.people = hunt.people.filter(({ user_id }) => user_id !== leaverId);
    tellHunt(model, hunt);
  }
  updateGuests(model, teamId);
  return done;
};

export const admitToHunt = (model: Model, hunt: TeamHunt, userId: number, watcher = false) => {
  hunt.people.push({ id: model.nextId(), user_id: userId, watcher });
  hunt.leaverIds = hunt.leaverIds.filter(id => id !== userId);
  updateGuests(model, hunt.team_id);
  tellHunt(model, hunt);
  model.tell({ action: 'getTeams' }, userId);
};

/** Joins a hunt by its code or number, to hunt or only to look on. */
const join = (watcher: boolean) => (call: SignedInCall) => {
  const { model, user } = call;
  const hunt = findHunt(call);
  if (!hunt || !isAhead(hunt) || (watcher && !hunt.public)) return reply({ status: 404 });
  const known = hunt.people.find(({ user_id }) => user_id === user.id);
  if (known && (watcher || !known.watcher)) return reply({ status: 403 });
  if (known) {
    known.watcher = false;
    tellHunt(model, hunt);
  } else admitToHunt(model, hunt, user.id, watcher);
  return done;
};

type Change = (hunt: TeamHunt, call: SignedInCall) => Reply;

export const forLeader = (change: Change) => (call: SignedInCall) => {
  const hunt = findHunt(call);
  return hunt?.user_id === call.user.id ? change(hunt, call) : badRequest;
};

/**
 * Starts a planned hunt, or ends one that is under way. The time at which the leader does so replaces the
 * planned one.
 */
const turn = (from: number, to: number) =>
  forLeader((hunt, { model, user, query }) => {
    if (hunt.ongoing !== from) return reply({ status: 409 });
    const at = timeText(Date.parse(query.get('timestamp') ?? '') || Date.now());
    const times = to > 0 ? { start: at } : { end: at };
    Object.assign(hunt, { ongoing: to, choserIds: [user.id], ...times });
    tellOfStatus(model, hunt, to > 0 ? 'start' : 'end');
    if (to > 0) askToShare(model, hunt);
    updateGuests(model, hunt.team_id);
    tellHunt(model, hunt);
    return done;
  });

const cancel = forLeader((hunt, { model }) => {
  if (hunt.ongoing !== 0) return reply({ status: 409 });
  Object.assign(hunt, { ongoing: -1, canceled: 1 });
  tellOfCancelling(model, hunt);
  updateGuests(model, hunt.team_id);
  tellHunt(model, hunt);
  return done;
});

const takeOut = (model: Model, hunt: TeamHunt, userId: number) => {
  // Told before he is taken out, so that he hears of it, too.
  tellHunt(model, hunt);
  hunt.people = hunt.people.filter(({ user_id }) => user_id !== userId);
  hunt.leaverIds.push(userId);
  updateGuests(model, hunt.team_id);
};

/**
 * Leaves a hunt. Team members who don't take part can do so, too; the leader can't, he cancels or ends the
 * hunt.
 */
const leave = (call: SignedInCall) => {
  const { model, user } = call;
  const hunt = findHunt(call);
  if (!hunt || hunt.user_id === user.id || !seesHunt(call, hunt)) return reply({ status: 404 });
  takeOut(model, hunt, user.id);
  tellOfChange(model, hunt, user, 'left the hunt');
  return done;
};

const removeMember = forLeader((hunt, { model, params }) => {
  const userId = Number(params.user);
  if (userId === hunt.user_id || !isIn(hunt, userId)) return reply({ status: 404 });
  takeOut(model, hunt, userId);
  return data(membersOf(model, hunt));
});

/** The user's hunts that are under way and whose team his map may not show yet. */
const unchosen = ({ model, user }: SignedInCall) =>
  data(
    huntsOf(model)
      .filter(hunt => hunt.ongoing === 1 && isIn(hunt, user.id))
      .filter(({ choserIds }) => !choserIds.includes(user.id))
      .map(({ id, team_id }) => ({ hunt_id: id, team_id })),
  );

const choose = (call: SignedInCall) => {
  const hunt = findHunt(call);
  if (!hunt || !isIn(hunt, call.user.id)) return reply({ status: 404 });
  hunt.choserIds.push(call.user.id);
  return done;
};

export const hunts = [
  route('GET', 'hunts', list),
  route('GET', 'hunts/users/:id', people),
  route('POST', 'hunts/start/:id', turn(0, 1)),
  route('POST', 'hunts/end/:id', turn(1, -1)),
  route('PUT', 'hunts/leave/:id', leave),
  route('DELETE', 'hunts/cancel/:id', cancel),
  route('DELETE', 'hunts/:id/users/:user', removeMember),
  route('DELETE', 'hunts/cancel/team/:id', cancelOfTeam),
  route('POST', 'hunts/join/:id', join(false)),
  route('POST', 'hunt/:id', join(true)),
  route('GET', 'hunt/team/check', unchosen),
  route('PUT', 'hunt/team/check/:id', choose),
];
