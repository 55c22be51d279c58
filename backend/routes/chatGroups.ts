/*
 * Manages group chats, and finds people to put in them. A group is a thread in the list that
 * chat.ts keeps, and the first id in its `people` is the owner, so code that changes `people` must
 * keep that order. Calls on an existing group go through forMember, or through forOwner on top of
 * it, and most changes then tell the group's people to fetch anew.
 */
import type { Thread } from '../demo/chats';
import { data, done, type Reply, reply, route, type SignedInCall } from '../router';
import { findThread, pictureOf, refused, tellThread, threadsOf } from './chat';

const create = ({ model, user, form }: SignedInCall) => {
  // The name is stored as typed, although one of spaces alone is refused. Renaming trims it.
  const name = String(form.get('name') ?? '');
  if (!name.trim()) return reply({ status: 400, message: 'The group needs a name' });
  const id = model.nextId();
  // Whoever creates the group stands first, which makes him its owner.
  const people = [user.id];
  threadsOf(model).push({ id, kind: 'group', name, people, messages: [], hiddenBy: [] });
  return data(id);
};

type ForGroup = (group: Thread, call: SignedInCall) => Reply;

const forMember = (handle: ForGroup) => (call: SignedInCall) => {
  const group = findThread(call, 'group', Number(call.params.id));
  return group ? handle(group, call) : refused;
};

/**
 * Builds on forMember, so the group is known to exist and to include the user before the owner is
 * compared.
 */
const forOwner = (handle: ForGroup) =>
  forMember((group, call) => (group.people[0] === call.user.id ? handle(group, call) : refused));

const addUsers = forMember((group, { model, body }) => {
  const known = model.accounts.map(({ id }) => id);
  // Ids may come as text. Whatever is no number becomes NaN, which matches no account and is
  // dropped like an unknown id.
  const wanted = Array.isArray(body) ? body.map(Number).filter(id => known.includes(id)) : [];
  if (wanted.length === 0) return reply({ status: 400, message: 'There is nobody to add' });
  // A Set keeps the order of first insertion, so the owner stays first and nobody is in the group
  // twice.
  group.people = [...new Set([...group.people, ...wanted])];
  tellThread(model, group);
  return done;
});

const rename = forOwner((group, { model, body }) => {
  const name = String(body.name ?? '').trim();
  if (!name) return reply({ status: 400, message: 'The group needs a name' });
  group.name = name;
  tellThread(model, group);
  return done;
});

/** The owner removes others, everybody else only himself. */
const removeUser = forMember((group, { model, user, params }) => {
  const leaverId = Number(params.user);
  const isOwner = group.people[0] === user.id;
  // Refuses when both sides are equal: an owner removing himself (true, true) or a member removing
  // somebody else (false, false). An owner who wants to go has to delete the group.
  if (isOwner === (leaverId === user.id) || !group.people.includes(leaverId)) return refused;
  // Comes before the removal, so that the one who leaves is told as well.
  tellThread(model, group);
  group.people = group.people.filter(id => id !== leaverId);
  return done;
});

const remove = forOwner((group, { model }) => {
  const threads = threadsOf(model);
  // Cuts the group out of the shared list in place. The people can still be told afterwards, as
  // their ids are in the group object itself.
  threads.splice(threads.indexOf(group), 1);
  tellThread(model, group);
  return done;
});

const search = ({ model, query }: SignedInCall) => {
  // An empty pattern is part of any text and so finds every verified account, the user's own
  // included.
  const pattern = (query.get('pattern') ?? '').toLowerCase();
  const found = model.accounts.filter(
    ({ isVerified, profile: { name, email } }) =>
      isVerified && `${name} ${email}`.toLowerCase().includes(pattern),
  );
  return data(found.map(account => ({ ...pictureOf(account), email: account.profile.email })));
};

/**
 * Accounts for which no phone state is known count as offline.
 */
const online = ({ model, user }: SignedInCall) =>
  data(
    model.accounts
      .filter(({ id }) => id !== user.id && model.live.phones.stateOf(id)?.online)
      .map(pictureOf),
  );

export const chatGroups = [
  route('POST', 'chat/group', create),
  route('POST', 'chat/group/add-user-bulk/:id', addUsers),
  route('PATCH', 'chat/group/:id', rename),
  route('DELETE', 'chat/group/:id', remove),
  route('DELETE', 'chat/group/:id/remove-user/:user', removeUser),
  route(
    'GET',
    'chat/group/users/:id',
    forMember(() => done),
  ),
  route('GET', 'team/search', search),
  route('GET', 'chat/online-users', online),
];
