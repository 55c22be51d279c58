/*
 * Keeps the open invitations to teams in one list per model and answers the requests that send,
 * show, accept, ignore or withdraw them. A new one enters through send, once reasonAgainst has
 * found no objection, and leaves through take, which also tells the people concerned. Accepting,
 * or joining by code, first takes the invitation out and then lets admit in teams.ts add the
 * member. An invitation with a user_id went to an account; one without it went to a bare address
 * or number in contact, and each kind has its own route for removal.
 */
import { isEmail, isPhone } from '../../src/components/form/rules';
import { demoInvites, type TeamInvite } from '../demo/teams';
import type { Model } from '../model';
import { badRequest, data, done, reply, route, type SignedInCall } from '../router';
import { createState } from '../state';
import { stockholmTime } from '../stockholmTime';
import { isSameAddress, ownerOf } from './contacts';
import { notify } from './notifications';
import { admit, findTeam, seesTeam, teamInNews, teamsOf, tellTeam } from './teams';

/**
 * Each demo invitation is copied, so that the list can change without touching demoInvites. Routes
 * push to and splice this very array, so it must stay the same object for a model.
 */
export const teamInvitesOf = createState((_model: Model): TeamInvite[] =>
  demoInvites.map(invite => ({ ...invite, created: stockholmTime() })),
);

const received = ({ model, user }: SignedInCall) =>
  data(
    teamInvitesOf(model)
      .filter(({ user_id }) => user_id === user.id)
      .flatMap(({ id, team_id, created }) => {
        // Deleting a team leaves its invitations in the list, so the team may be gone. The empty
        // array then makes flatMap skip the entry.
        const team = findTeam(model, team_id);
        return team ? { id, team_id, team_name: team.name, photo: team.photo, created } : [];
      }),
  );

/**
 * The result follows the order of the accounts, not that of a team's memberIds, and an id without
 * an account is left out silently.
 */
const people = ({ accounts }: Model, isShown: (userId: number) => boolean) =>
  accounts
    .filter(({ id }) => isShown(id))
    .map(({ id, profile: { name, photo, icon, email, phone } }) => ({
      ...{ id, name, photo, icon, email, phone },
    }));

/** The members of a team, also for invited users: they may see with whom they would hunt. */
const members = (call: SignedInCall) => {
  const { model, user, params } = call;
  const team = findTeam(model, params.id);
  const isInvited = teamInvitesOf(model).some(
    ({ team_id, user_id }) => team_id === team?.id && user_id === user.id,
  );
  // An invited user is neither member nor guest yet, so seesTeam alone would refuse him.
  if (!team || !(isInvited || seesTeam(call, team.id))) return badRequest;
  return data(people(model, id => team.memberIds.includes(id)));
};

/** Whom an invitation went to: a user, or somebody of whom only the address or number is known. */
export const describeInvitee = (
  model: Model,
  { id, user_id, contact }: Pick<TeamInvite, 'id' | 'user_id' | 'contact'>,
) => {
  // Without a user_id no account matches, so invited is undefined and the guest record is used.
  // The contact '46709998877' has no @ and gives that text as name and phone, with an empty email.
  const [invited] = people(model, userId => userId === user_id);
  const isMail = contact.includes('@');
  const guest = { name: contact, email: isMail ? contact : '', phone: isMail ? '' : contact };
  // The id must come after the spread: the account's own id would otherwise replace that of the
  // invitation, which the app needs to withdraw it.
  return { ...(invited ?? guest), id, user_id };
};

const pending = ({ model, user, params }: SignedInCall) => {
  const team = findTeam(model, params.id);
  // Stricter than members: guests of the team and invited users are refused here.
  if (!team?.memberIds.includes(user.id)) return badRequest;
  return data(
    teamInvitesOf(model)
      .filter(({ team_id }) => team_id === team.id)
      .map(invite => describeInvitee(model, invite)),
  );
};

/** Why an invitation is refused, as the number in the reply's body. */
const reasonAgainst = (call: SignedInCall, email: string, phone: string) => {
  // The first objection wins, so the order of the checks decides which number the app gets.
  // Falling through to the end returns undefined, which send takes as leave to go on.
  const { model, user, query } = call;
  const teamId = Number(query.get('teamId'));
  const team = findTeam(model, teamId);
  // A missing teamId becomes 0 and the text 'undefined' becomes NaN; both end here, before the 404
  // for a number that no team has.
  if (!teamId) return 403;
  if (!team) return 404;
  if (team.user_id !== user.id) return 405;
  if (!email && !phone) return 409;
  if (email && !isEmail(email)) return 401;
  // Checked only without an email, since the email wins when both are sent. A number may come
  // without its plus: '46709998877' is tested as '+46709998877'.
  if (!email && !isPhone(phone.startsWith('+') ? phone : `+${phone}`)) return 402;
  const wanted = email || phone;
  const invited = ownerOf(call, wanted);
  if (invited && team.memberIds.includes(invited.id)) return 407;
  // For a known account the user ids are compared, so an invitation sent to his number also blocks
  // one to his email. For others only the contact itself can be compared.
  const isPending = teamInvitesOf(model).some(
    ({ team_id, user_id, contact }) =>
      team_id === teamId &&
      (invited ? user_id === invited.id : isSameAddress(call, contact, wanted)),
  );
  if (isPending) return invited ? 408 : 406;
};

/**
 * Does nothing for an invitation to a bare address, as there is no account to notify.
 */
export const tellOfInvite = (model: Model, invite: TeamInvite) => {
  const { id, team_id, user_id } = invite;
  const team = findTeam(model, team_id);
  if (!team || !user_id) return;
  notify(model, user_id, {
    push: 'TEAM_INVITATION',
    title: 'New team invitation',
    body: `${team.name} invited you`,
    row: { details: { ...teamInNews(model, team), inviteId: id } },
    // Looks the team and the invitation up anew at each call, so the answer turns false once
    // either is gone. Both are compared as objects, so pass the one from the list, not a copy.
    isOpen: () => teamsOf(model).includes(team) && teamInvitesOf(model).includes(invite),
  });
};

const send = (call: SignedInCall) => {
  const { model, query } = call;
  const email = query.get('email') ?? '';
  // The app sends the leading plus of a number unencoded, which a query reads as a blank.
  const phone = (query.get('phone') ?? '').replace(/^ /, '+');
  const reason = reasonAgainst(call, email, phone);
  // The reason travels as status in the body, where the app reads it.
  if (reason) return reply({ status: reason });
  const team_id = Number(query.get('teamId'));
  const contact = email || phone;
  const user_id = ownerOf(call, contact)?.id;
  const invite = { id: model.nextId(), team_id, user_id, contact, created: stockholmTime() };
  // Has to precede both tellings: those told fetch the invitation from this list.
  teamInvitesOf(model).push(invite);
  tellOfInvite(model, invite);
  tellOf(model, invite);
  return done;
};

/** Tells the invited user and the team to fetch open invitations anew. */
const tellOf = (model: Model, { team_id, user_id }: TeamInvite) => {
  // Guests of the team are told as well, because tellTeam addresses everybody who sees it.
  const team = findTeam(model, team_id);
  if (team) tellTeam(model, team, 'getPendingMembers');
  if (user_id) model.tell({ event: 'notifications', action: 'getTeamInvites' }, user_id);
};

/**
 * The invitation must be an object from this list. For a copy indexOf would give -1, and splice
 * would then remove the last entry instead.
 */
const take = (model: Model, invite: TeamInvite) => {
  const invites = teamInvitesOf(model);
  invites.splice(invites.indexOf(invite), 1);
  tellOf(model, invite);
};

const find = ({ model, params }: SignedInCall) =>
  teamInvitesOf(model).find(({ id }) => id === Number(params.id));

const accept = (call: SignedInCall) => {
  const { model, user } = call;
  const invite = find(call);
  // Without an invitation the id is undefined, which matches no team, so one check below covers
  // both cases.
  const team = findTeam(model, invite?.team_id);
  if (!invite || !team || invite.user_id !== user.id) return badRequest;
  take(model, invite);
  admit(model, team, user);
  return done;
};

/** Joins by the team's code, which also settles an open invitation. */
const join = ({ model, user, params }: SignedInCall) => {
  const team = findTeam(model, params.id);
  if (!team) return reply({ status: 404 });
  if (team.memberIds.includes(user.id)) return reply({ status: 403 });
  // Looked up by user, not by contact, so an invitation to a bare address stays open when its
  // owner joins by code.
  const invite = teamInvitesOf(model).find(
    ({ team_id, user_id }) => team_id === team.id && user_id === user.id,
  );
  if (invite) take(model, invite);
  admit(model, team, user);
  return done;
};

const isLeadersOwn = ({ model, user }: SignedInCall, { team_id }: TeamInvite) =>
  teamsOf(model).some(({ id, user_id }) => id === team_id && user_id === user.id);

/**
 * Removes an invitation: the invited user ignores it, or the leader withdraws it. Either gets the list of
 * invitations that he himself has received.
 */
const drop = (call: SignedInCall) => {
  const invite = find(call);
  // Invitations without a user_id are refused here even for the leader; dropGuests handles those.
  if (!invite?.user_id || !(invite.user_id === call.user.id || isLeadersOwn(call, invite)))
    return badRequest;
  take(call.model, invite);
  return received(call);
};

const dropGuests = (call: SignedInCall) => {
  const invite = find(call);
  // Nobody but the leader can remove these, since no account is there to ignore them.
  if (!invite || invite.user_id || !isLeadersOwn(call, invite)) return badRequest;
  take(call.model, invite);
  return done;
};

export const teamInvites = [
  route('GET', 'team/invites', received),
  route('GET', 'team/:id/users', members),
  route('GET', 'team/pending/:id', pending),
  route('GET', 'team/send-invite', send),
  route('PUT', 'team/accept-invite/:id', accept),
  route('POST', 'team/join/:id', join),
  route('DELETE', 'team/invite/:id', drop),
  route('DELETE', 'team/email-invite/:id', dropGuests),
];
