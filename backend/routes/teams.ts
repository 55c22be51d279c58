/*
 * Keeps the teams of a model and answers the requests that list, create, rename and delete them or
 * remove a member. Other routes find a team with findTeam, check access with seesTeam and announce
 * changes with tellTeam; members and guests count alike there, while notifications go to members
 * alone. The leader is the user whose id stands in the team's user_id, and forLeader guards the
 * handlers reserved for him. New members come in through admit, which keeps the member list, the
 * order of joining and the messages in step.
 */
import { demoTeams, type Team } from '../demo/teams';
import type { Account, Model } from '../model';
import { photosIn } from '../photos';
import { badRequest, data, done, type Reply, route, type SignedInCall, textIn } from '../router';
import { createState } from '../state';
import { notify } from './notifications';

/**
 * A deep copy, because memberIds and guestIds are arrays inside each team: with a shallow one,
 * admit would push into demoTeams itself.
 */
export const teamsOf = createState((_model: Model): Team[] => structuredClone(demoTeams));

/**
 * Takes ids from a path or query as text. Undefined or text that is no number becomes NaN, which
 * equals no id, so no team is found.
 */
export const findTeam = (model: Model, id: unknown) =>
  teamsOf(model).find(team => team.id === Number(id));

/**
 * The set keeps somebody who is both member and guest from being told twice.
 */
const onlookers = ({ memberIds, guestIds }: Team) => [...new Set([...memberIds, ...guestIds])];

/** Members and guests see the grounds and tags of a team. */
export const seesTeam = ({ model, user }: SignedInCall, teamId: unknown) => {
  const team = findTeam(model, teamId);
  return team ? onlookers(team).includes(user.id) : false;
};

/** Tells everybody who sees a team what to do, after the team, its people, grounds or tags have changed. */
export const tellTeam = (model: Model, team: Team, action: string) => {
  for (const id of onlookers(team)) model.tell({ action }, id);
};

/**
 * Teams that a user has joined since the backend's start, in this order; his list of teams ends with them.
 */
const joinedOf = createState((_user: Account): number[] => []);

/** The fields about a team in notifications. */
export const teamInNews = ({ accounts }: Model, { name, photo, memberIds }: Team) => ({
  teamName: name,
  teamPhoto: photo ?? '',
  teamMembers: accounts
    .filter(({ id }) => memberIds.includes(id))
    .map(({ profile }) => profile.name),
});

/** Tells the other members of a team what one of them did. */
const tellOfMember = (model: Model, team: Team, member: Account, did: string) => {
  const { name, photo, icon } = member.profile;
  for (const id of team.memberIds)
    if (id !== member.id)
      notify(model, id, {
        push: 'TEAM_UPDATE',
        title: `New update on ${team.name}`,
        body: `${name} ${did}`,
        row: { details: { ...teamInNews(model, team), user: { photo, icon } } },
      });
};

/**
 * Doesn't check for membership, so callers must make sure that the user isn't in the team yet;
 * otherwise his id would stand there twice.
 */
export const admit = (model: Model, team: Team, user: Account) => {
  // Comes before the messages, so that they name the new member and reach him too.
  team.memberIds.push(user.id);
  joinedOf(user).push(team.id);
  tellOfMember(model, team, user, 'joined the team');
  tellTeam(model, team, 'getTeamMembers');
};

/**
 * Leaves out the ids of members and guests, which the replies don't carry.
 */
const record = ({ id, name, photo, user_id }: Team) => ({ id, name, photo, user_id });

const list = ({ model, user }: SignedInCall) => {
  // Teams not joined since the start get -1 and so come first, in their stored order, as sort is
  // stable. The last index counts after leaving and joining again: with [601, 605, 601], team 601
  // gets 2 and follows 605 with 1.
  const place = ({ id }: Team) => joinedOf(user).lastIndexOf(id);
  const teams = teamsOf(model).filter(({ memberIds }) => memberIds.includes(user.id));
  return data(teams.sort((one, other) => place(one) - place(other)).map(record));
};

const shared = ({ model, user }: SignedInCall) => {
  // A guest who is also a member already has the team in his own list.
  const isGuest = ({ guestIds, memberIds }: Team) =>
    guestIds.includes(user.id) && !memberIds.includes(user.id);
  return data(teamsOf(model).filter(isGuest).map(record));
};

const forLeader =
  (handle: (team: Team, call: SignedInCall) => Reply | Promise<Reply>) => (call: SignedInCall) => {
    const team = findTeam(call.model, call.params.id);
    // An unknown team gives undefined, which equals no user's id, so it is refused just like
    // somebody else's team.
    return team?.user_id === call.user.id ? handle(team, call) : badRequest;
  };

const create = ({ model, user, form }: SignedInCall) => {
  const name = String(form.get('name') ?? '');
  if (!name.trim()) return badRequest;
  const id = model.nextId();
  // Starts without members, since admit adds the leader below; naming him here would list him
  // twice.
  const team = { id, name, photo: null, user_id: user.id, memberIds: [], guestIds: [] };
  teamsOf(model).push(team);
  admit(model, team, user);
  return data(id);
};

const rename = forLeader((team, { model, form }) => {
  if (!textIn(form, 'name')) return badRequest;
  team.name = String(form.get('name'));
  tellTeam(model, team, 'getTeams');
  return done;
});

const photos = photosIn<Team>('uploads/team/photo/', (team, { model }) =>
  tellTeam(model, team, 'getTeams'),
);

const remove = forLeader((team, call) => {
  const teams = teamsOf(call.model);
  // The team object outlives its place in the list, so its members and guests can still be told
  // below, and when they fetch their teams it is already gone.
  teams.splice(teams.indexOf(team), 1);
  // Removing the photo also tells the members to fetch their teams anew.
  photos.remove(team, call);
  return list(call);
});

/** The leader removes others, everybody else only himself. */
const removeMember = ({ model, user, params }: SignedInCall) => {
  const team = findTeam(model, params.id);
  const memberId = Number(params.user);
  const isLeader = team?.user_id === user.id;
  // The leader can't leave his own team, which would go on under a user_id that isn't among its
  // members; he can delete it instead.
  const may = isLeader ? memberId !== user.id : memberId === user.id;
  if (!team?.memberIds.includes(memberId) || !may) return badRequest;
  // Done before telling, so that the messages go to those who remain. A removal by the leader
  // sends no notification, only the call to refresh.
  team.memberIds = team.memberIds.filter(id => id !== memberId);
  if (!isLeader) tellOfMember(model, team, user, 'left the team');
  tellTeam(model, team, 'getTeamMembers');
  // The one removed is no longer reached by tellTeam, unless he is also a guest.
  model.tell({ action: 'getTeams' }, memberId);
  return done;
};

export const teams = [
  route('GET', 'team', list),
  route('GET', 'team/shared', shared),
  route('POST', 'team', create),
  route('PUT', 'team/:id', rename),
  route('DELETE', 'team/:id', remove),
  route('POST', 'team/:id/upload/photo', forLeader(photos.upload)),
  route('DELETE', 'team/:id/delete/photo', forLeader(photos.remove)),
  route('DELETE', 'team/:id/user/:user', removeMember),
];
