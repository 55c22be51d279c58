/*
 * Plans hunts and carries their invitations from sending to answer. An invitation lives in the
 * `invites` of its hunt: it is open until declined, and accepting or withdrawing takes it out.
 * Handlers check first, then change the hunt and tell phones last, so that a message doesn't go
 * out before the state it speaks of. Several refusals travel as a number in the reply's body,
 * which the app has to read there.
 */
import { isEmail, isPhone } from '../../src/components/form/rules';
import { areasOf } from '../areas';
import { type HuntInvite, nobodyYet, type TeamHunt } from '../demo/hunts';
import { tellOfChange, tellOfHuntInvite } from '../huntNews';
import { timeText } from '../live/records';
import type { Model } from '../model';
import { badRequest, data, done, reply, route, type SignedInCall, textIn } from '../router';
import { isSameAddress, ownerOf } from './contacts';
import { admitToHunt, findHunt, forLeader, huntsOf, isAhead, isIn, tellHunt } from './hunts';
import { describeInvitee } from './teamInvites';
import { findTeam } from './teams';

/**
 * What the planning form holds; undefined when the name is missing, a date can't be read or the hunt would
 * end before it starts.
 */
const readPlan = ({ form }: SignedInCall) => {
  const [start, end] = [Date.parse(textIn(form, 'start')), Date.parse(textIn(form, 'end'))];
  // Written as a negation on purpose of NaN: an unreadable date makes `start <= end` false and is
  // refused, whereas `start > end` would let it through. Equal times are accepted.
  if (!textIn(form, 'name') || !(start <= end)) return;
  return {
    name: textIn(form, 'name'),
    description: textIn(form, 'description').slice(0, 1000),
    start: timeText(start),
    end: timeText(end),
    public: Number(textIn(form, 'public') === '1'),
  };
};

const plan = (call: SignedInCall) => {
  const { model, user, form } = call;
  const values = readPlan(call);
  const team = findTeam(model, textIn(form, 'team_id'));
  // Being a member is enough to plan; the planner need not lead the team. An unknown team fails
  // here too.
  if (!values || !team?.memberIds.includes(user.id)) return badRequest;
  // A hunt takes the first ground of its team, and a team without one can't plan.
  const ground = areasOf(model).find(
    ({ kind, team_id }) => kind === 'ground' && team_id === team.id,
  );
  if (!ground) return reply({ status: 404 });
  const id = model.nextId();
  // The planner takes part from the start and is stored as `user_id`, which later decides who may
  // invite and withdraw.
  const hunt: TeamHunt = {
    ...{ id, ...values, team_id: team.id, user_id: user.id, geofence_id: ground.id },
    ...{ ongoing: 0, canceled: 0, ...nobodyYet() },
    people: [{ id: model.nextId(), user_id: user.id, watcher: false }],
  };
  huntsOf(model).push(hunt);
  tellHunt(model, hunt);
  return data({ id, name: hunt.name });
};

/** Changes a planned hunt, except for its ground, and so its team and name. */
const change = forLeader((hunt, call) => {
  const values = readPlan(call);
  if (!values || !isAhead(hunt)) return badRequest;
  // Has to be computed before the assignment below overwrites the old times. Both sides are texts
  // made by `timeText`, so comparing them as texts works.
  const isMoved = values.start !== hunt.start || values.end !== hunt.end;
  // The hunt's own name comes last and wins over the one in the form, which `readPlan` still
  // requires.
  Object.assign(hunt, { ...values, name: hunt.name });
  if (isMoved) tellOfChange(call.model, hunt, call.user, 'changed the time of the hunt');
  tellHunt(call.model, hunt);
  return data({ id: hunt.id, name: hunt.name });
});

const tellInvited = (model: Model, userId: number) =>
  model.tell({ event: 'notifications', action: 'getHuntInvites' }, userId);

const invite = (
  call: SignedInCall,
  hunt: TeamHunt,
  { contact, user_id }: Pick<HuntInvite, 'contact' | 'user_id'>,
) => {
  const { model } = call;
  // Users are compared by account, guests by address.
  const isSame = (other: HuntInvite) =>
    user_id ? other.user_id === user_id : isSameAddress(call, other.contact, contact);
  if (user_id && isIn(hunt, user_id)) return reply({ status: 407 });
  // An open invitation blocks a second one, with 408 for a user and 406 for a guest. A declined
  // one doesn't block.
  if (hunt.invites.some(other => isSame(other) && !other.isDeclined))
    return reply({ status: user_id ? 408 : 406 });
  // Only a declined invitation can match at this point. Removing it leaves one entry for the
  // person, not a declined and an open one side by side.
  hunt.invites = hunt.invites.filter(other => !isSame(other));
  const made = { id: model.nextId(), user_id, contact, isDeclined: false };
  hunt.invites.push(made);
  tellOfHuntInvite(model, hunt, made);
  tellHunt(model, hunt);
  if (user_id) tellInvited(model, user_id);
  return done;
};

/** Why an invitation is refused, as the number in the reply's body; the HTTP status stays 200. */
const reasonAgainst = ({ user }: SignedInCall, hunt?: TeamHunt) => {
  // A missing hunt and one that is no longer ahead give the same 404, before it matters who asks.
  // Undefined means that nothing stands against inviting.
  if (!hunt || !isAhead(hunt)) return 404;
  return hunt.user_id === user.id ? undefined : 405;
};

const inviteUser = (call: SignedInCall) => {
  const hunt = findHunt(call);
  const reason = reasonAgainst(call, hunt);
  const account = call.model.accounts.find(({ id }) => id === Number(call.params.user));
  // With a hunt and no reason against it, just the missing account is left, hence 409.
  if (!hunt || reason || !account) return reply({ status: reason ?? 409 });
  return invite(call, hunt, { user_id: account.id, contact: account.profile.email });
};

/**
 * Invites by e-mail address or phone number. If it belongs to an account, the user gets the invitation in the
 * app.
 */
const inviteGuest = (call: SignedInCall) => {
  const hunt = findHunt(call);
  const reason = reasonAgainst(call, hunt);
  if (!hunt || reason) return reply({ status: reason });
  // If both are given, the e-mail address wins and the phone number isn't even checked.
  const [email, phone] = ['email', 'phone'].map(name => call.query.get(name) ?? '');
  if (!email && !phone) return reply({ status: 409 });
  if (email && !isEmail(email)) return reply({ status: 401 });
  if (!email && !isPhone(phone)) return reply({ status: 402 });
  const contact = email || phone;
  // An address that belongs to an account is treated as that user: after an invitation by account,
  // one to the same person's address gives 408 and not 406.
  return invite(call, hunt, { contact, user_id: ownerOf(call, contact)?.id });
};

const isOpen = ({ isDeclined }: HuntInvite) => !isDeclined;

const received = ({ model, user }: SignedInCall) =>
  data(
    huntsOf(model)
      .filter(isAhead)
      .flatMap(({ name, start, team_id, invites }) =>
        invites
          .filter(one => isOpen(one) && one.user_id === user.id)
          .map(({ id }) => ({ id, name, start, team_id })),
      ),
  );

const invitees = (isDeclined: boolean) => (call: SignedInCall) => {
  const hunt = findHunt(call);
  if (!hunt || !isIn(hunt, call.user.id)) return reply({ status: 404 });
  const shown = hunt.invites.filter(one => one.isDeclined === isDeclined);
  return data(shown.map(one => describeInvitee(call.model, one)));
};

const findInvite = ({ model, params }: SignedInCall) => {
  // The route names just the invitation, so all hunts are searched. This relies on `nextId` giving
  // each invitation an id that no other one has.
  const isMeant = ({ id }: HuntInvite) => id === Number(params.invite);
  const hunt = huntsOf(model).find(({ invites }) => invites.some(isMeant));
  const found = hunt?.invites.find(isMeant);
  return hunt && found && { hunt, found };
};

const answer = (accepts: boolean) => (call: SignedInCall) => {
  const { model, user } = call;
  const { hunt, found } = findInvite(call) ?? {};
  // Somebody else's invitation, a guest's and one already declined all look like a missing one.
  if (!hunt || found?.user_id !== user.id || !isOpen(found)) return reply({ status: 404 });
  if (accepts) {
    // An accepted invitation disappears, as the person is now among the hunt's people. The check
    // below keeps somebody who got in another way from being entered twice.
    hunt.invites = hunt.invites.filter(one => one !== found);
    if (!isIn(hunt, user.id)) admitToHunt(model, hunt, user.id);
    tellOfChange(model, hunt, user, 'joined the hunt');
  } else {
    // The entry stays, marked, so that the list of declined invitations can show it and `invite`
    // can replace it later.
    found.isDeclined = true;
    tellOfChange(model, hunt, user, 'declined the hunt invitation');
    tellHunt(model, hunt);
  }
  // His other phones.
  tellInvited(model, user.id);
  return done;
};

const withdraw = (isGuest: boolean) => (call: SignedInCall) => {
  const { hunt, found } = findInvite(call) ?? {};
  // Each route handles its own sort: an invitation with a `user_id` sent to the guest route
  // compares true with true and gives 404.
  if (!hunt || !found || Boolean(found.user_id) === isGuest) return reply({ status: 404 });
  if (hunt.user_id !== call.user.id) return reply({ status: 405 });
  hunt.invites = hunt.invites.filter(one => one !== found);
  tellHunt(call.model, hunt);
  // A guest has no account whose phones could be told.
  if (found.user_id) tellInvited(call.model, found.user_id);
  return done;
};

export const huntPlans = [
  route('POST', 'hunts', plan),
  route('PUT', 'hunts/:id', change),
  route('POST', 'hunts/send-invite/:user/:id', inviteUser),
  route('POST', 'hunts/send-guest-invite/:id', inviteGuest),
  route('GET', 'hunts/invites', received),
  route('GET', 'hunts/pending/:id', invitees(false)),
  route('GET', 'hunts/declined/:id', invitees(true)),
  route('PUT', 'hunts/accept-invite/:invite', answer(true)),
  route('PUT', 'hunts/decline-invite/:invite', answer(false)),
  route('DELETE', 'hunts/invites/:invite', withdraw(false)),
  route('DELETE', 'hunts/invites/guest/:invite', withdraw(true)),
];
