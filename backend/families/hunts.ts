/*
 * Lists team hunts and their people, lets users join or look on, and cancels a team's hunts. The
 * handlers change the hunts from `huntsOf` in place. After a change, `updateGuests` works out anew
 * who is a guest of the team, and `tellAll` makes the phones concerned fetch their hunts again.
 */
import type { Model } from '../model';
import { refusals } from '../refusals';
import { data, done, reply, route, type SignedInCall } from '../router';
import { createState } from '../state';
import { demoHunts, type TeamHunt } from '../world/hunts';
import { findTeam, teamsOf } from './teams';

export const huntsOf = createState((_model: Model) => demoHunts());

const badRequest = reply(refusals.badRequest);

/**
 * Planned (0) and under way (1) count as ahead; only -1, over, does not.
 */
const isAhead = ({ ongoing }: TeamHunt) => ongoing >= 0;

/** A ground with a hunt that is planned or under way. */
export const isHunted = (model: Model, groundId: number) =>
  huntsOf(model).some(hunt => hunt.geofence_id === groundId && isAhead(hunt));

const find = ({ model, params }: SignedInCall) =>
  huntsOf(model).find(({ id }) => id === Number(params.id));

const isIn = ({ people }: TeamHunt, userId: number) =>
  people.some(({ user_id }) => user_id === userId);

/**
 * Either being in the hunt or belonging to its team is enough. A team that isn't found counts as
 * no membership.
 */
const seesHunt = ({ model, user }: SignedInCall, hunt: TeamHunt) =>
  isIn(hunt, user.id) || findTeam(model, hunt.team_id)?.memberIds.includes(user.id);

/**
 * The people are left out here and have a call of their own.
 */
const list = (call: SignedInCall) =>
  data(
    huntsOf(call.model)
      .filter(hunt => seesHunt(call, hunt))
      .map(({ people: _, ...hunt }) => hunt),
  );

const people = (call: SignedInCall) => {
  const { accounts } = call.model;
  const hunt = find(call);
  if (!hunt || !seesHunt(call, hunt)) return badRequest;
  return data(
    hunt.people.flatMap(({ id, user_id, watcher }) => {
      const account = accounts.find(one => one.id === user_id);
      // Someone in the hunt whose account isn't found is skipped without an error.
      if (!account) return [];
      const { name, email, phone, photo, icon, sharingPosition } = account.profile;
      return { id, user_id, name, email, phone, photo, icon, watcher, sharingPosition };
    }),
  );
};

/** Who hunts with a team or looks on is its guest until the hunt is over. */
const updateGuests = (model: Model, teamId: number) => {
  // Reads the hunts as they are now, so it has to run after they have changed. In a hunt of people
  // 1006, 1003 and 1001 whose team has members 1006 and 1003, the guest is 1001. Once that hunt is
  // over the list becomes empty, and 1001 is told to drop the public hunt.
  const team = findTeam(model, teamId);
  if (!team) return;
  const ahead = huntsOf(model).filter(hunt => hunt.team_id === teamId && isAhead(hunt));
  const before = team.guestIds;
  const now = new Set(ahead.flatMap(hunt => hunt.people.map(({ user_id }) => user_id)));
  team.guestIds = [...now].filter(id => !team.memberIds.includes(id));
  for (const id of before)
    if (!team.guestIds.includes(id)) model.tell({ action: 'resetPublicHunt' }, id);
};

const tellAll = (model: Model, { team_id, people }: TeamHunt) => {
  // The set keeps a member who is also in the hunt from being told twice.
  const members = findTeam(model, team_id)?.memberIds ?? [];
  const all = new Set([...members, ...people.map(({ user_id }) => user_id)]);
  for (const id of all) for (const action of ['getHunts', 'getHunt']) model.tell({ action }, id);
};

/** The whole team's hunts, or one user's part in them; without their leader there are none. */
const cancelOfTeam = ({ model, user, params, query }: SignedInCall) => {
  const teamId = Number(params.id);
  const isLeader = teamsOf(model).some(({ id, user_id }) => id === teamId && user_id === user.id);
  // False means that no user was named and the whole team's hunts are meant. It is compared with
  // `===` later, since an empty `userId` becomes 0, which is not the same.
  const leaverId = query.has('userId') && Number(query.get('userId'));
  // The team's leader may name anybody or nobody; others may name only themselves.
  if (!isLeader && leaverId !== user.id) return badRequest;
  for (const hunt of huntsOf(model)) {
    if (hunt.team_id !== teamId || !isAhead(hunt)) continue;
    // For team 602, `userId=1002` cancels hunt 901, which that user leads, while `userId=1005`
    // only takes 1005 off its people. Hunt 906 is over already and stays untouched.
    if (leaverId === false || hunt.user_id === leaverId)
      Object.assign(hunt, { ongoing: -1, canceled: 1 });
    else hunt.people = hunt.people.filter(({ user_id }) => user_id !== leaverId);
    tellAll(model, hunt);
  }
  updateGuests(model, teamId);
  return done;
};

/** By the hunt's code or number. */
const join = (watcher: boolean) => (call: SignedInCall) => {
  const { model, user } = call;
  const hunt = find(call);
  if (!hunt || !isAhead(hunt) || (watcher && !hunt.public)) return reply({ status: 404 });
  const known = hunt.people.find(({ user_id }) => user_id === user.id);
  // Someone looking on may still become a hunter, which keeps the entry and its id. Any other
  // second attempt gets 403, so nobody is in a hunt twice.
  if (known && (watcher || !known.watcher)) return reply({ status: 403 });
  if (known) known.watcher = false;
  else hunt.people.push({ id: model.nextId(), user_id: user.id, watcher });
  updateGuests(model, hunt.team_id);
  tellAll(model, hunt);
  model.tell({ action: 'getTeams' }, user.id);
  return done;
};

export const hunts = [
  route('GET', 'hunts', list),
  route('GET', 'hunts/invites', () => data([])),
  route('GET', 'hunts/users/:id', people),
  route('GET', 'hunts/pending/:id', () => data([])),
  route('GET', 'hunts/declined/:id', () => data([])),
  route('DELETE', 'hunts/cancel/team/:id', cancelOfTeam),
  route('POST', 'hunts/join/:id', join(false)),
  route('POST', 'hunt/:id', join(true)),
  route('GET', 'hunt/team/check', () => data([])),
];
