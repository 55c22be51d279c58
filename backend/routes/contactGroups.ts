/*
 * Keeps groups of contacts who show each other their own and their dogs' positions, and answers
 * the calls that create, change, join and leave them. Most calls on one group pass through
 * forGroup, which finds it and checks that the caller belongs to it or owns it. The owner is held
 * apart from the members, so code that needs everybody uses peopleOf. Changes are made to the
 * shared group objects, after which tellMembers makes the people concerned fetch positions and
 * groups again.
 */
import { type Circle, show, shownBy } from '../circles';
import { settingsIdOf } from '../live/records';
import type { Account, Model } from '../model';
import { photosIn } from '../photos';
import { badRequest, data, done, type Reply, reply, route, type SignedInCall } from '../router';
import { createState } from '../state';
import { contactRecords } from './contacts';
import { adminGroupsOf } from './sharing';

type Group = Circle & {
  name: string;
  photo: string | null;
  ownerId: number;
  /** All members but the owner. */
  memberIds: number[];
  /**
   * Null for a group that has no chat.
   */
  chatId: number | null;
};

const photos = photosIn('uploads/group/photo/');

/**
 * Demo groups to start with. `shown` maps a person's id to what he shows the group. In the first
 * group only 1003 has an entry, so for the others shownBy has to supply the values.
 */
export const groupsOf = createState((_model: Model): Group[] => [
  {
    id: 801,
    name: 'Morning round',
    photo: null,
    ownerId: 1002,
    memberIds: [1001, 1003],
    chatId: 851,
    shown: new Map([[1003, { user: 1, dogs: 1 }]]),
  },
  {
    id: 802,
    name: 'Neighbours',
    photo: null,
    ownerId: 1005,
    memberIds: [1006, 1001],
    chatId: null,
    shown: new Map([1001, 1005, 1006].map(userId => [userId, { user: 1, dogs: 1 }])),
  },
]);

/**
 * The owner comes first and is not in `memberIds`, so nobody is named twice as long as that holds.
 */
export const peopleOf = ({ ownerId, memberIds }: Group) => [ownerId, ...memberIds];

/**
 * Answers a call about the group that its path names: for all people in the group, or with `isOwners` for its
 * owner only.
 */
const forGroup =
  (
    handle: (group: Group, call: SignedInCall) => Reply | Promise<Reply>,
    { isOwners = false } = {},
  ) =>
  (call: SignedInCall) => {
    // An unknown group and one that the user may not touch give the same answer. With `isOwners`
    // the list of allowed people shrinks to the owner's id.
    const found = groupsOf(call.model).find(({ id }) => id === Number(call.params.id));
    const may = found && (isOwners ? [found.ownerId] : peopleOf(found)).includes(call.user.id);
    return may ? handle(found, call) : badRequest;
  };
const forOwner = (handle: Parameters<typeof forGroup>[0]) => forGroup(handle, { isOwners: true });

/**
 * The account's id is given under two names, and `accepted` is 1 for everyone, as a group has no
 * pending members.
 */
const memberRecord = (group: Group, { id, profile }: Account) => {
  const { name, email, photo, icon } = profile;
  const { user, dogs } = shownBy(group, id);
  return {
    ...{ id, contact_user_id: id, name, email, photo, icon, accepted: 1 },
    ...{ group_user_sharing: user, group_dogs_sharing: dogs },
  };
};

/**
 * Leaves out the owner, whom groupRecord gives separately, and any id without an account.
 */
const membersOf = ({ accounts }: Model, group: Group) =>
  accounts
    .filter(({ id }) => group.memberIds.includes(id))
    .map(account => memberRecord(group, account));

const groupRecord = (model: Model, group: Group) => {
  const owner = model.accounts.find(({ id }) => id === group.ownerId);
  // The sharing values at the top level of the record are the owner's. Those of the members stand
  // in their own records.
  const { user, dogs } = shownBy(group, group.ownerId);
  return {
    id: group.id,
    name: group.name,
    photo: group.photo,
    user_id: group.ownerId,
    owner: owner && memberRecord(group, owner),
    contacts: membersOf(model, group),
    chat_id: group.chatId,
    user_sharing: user,
    dogs_sharing: dogs,
  };
};

/**
 * Tells people to fetch positions and groups anew. Who joins or leaves a group sees other people than before.
 */
const tellMembers = (model: Model, people: number[]) => {
  // Sends three messages to each person: one event for positions and two actions for the groups
  // and their contacts.
  for (const id of people) {
    model.tell({ event: 'positions' }, id);
    for (const action of ['getContactGroups', 'getContactGroupContacts'])
      model.tell({ action }, id);
  }
};

const all = ({ model, user }: SignedInCall) =>
  reply({
    status: 200,
    groups: groupsOf(model)
      .filter(group => peopleOf(group).includes(user.id))
      .map(group => groupRecord(model, group)),
  });

const create = ({ model, user, body }: SignedInCall) => {
  const { name, userIds } = body as { name?: string; userIds?: number[] };
  if (!name || !Array.isArray(userIds)) return badRequest;
  const id = model.nextId();
  // The owner is the signed-in user, whatever the body says. `shown` starts empty, so nobody has
  // chosen yet what to show.
  const group = {
    ...{ id, name, photo: null, ownerId: user.id, memberIds: userIds },
    ...{ chatId: null, shown: new Map() },
  };
  groupsOf(model).push(group);
  // The creator is not told, as he gets the new group's id in the answer.
  tellMembers(model, userIds);
  return data(id);
};

/**
 * Offers the owner those of his accepted contacts who are not yet members. The pattern may match
 * the name or the e-mail address, and an empty one matches all of them.
 */
const candidates = forOwner((group, call) => {
  const pattern = (call.query.get('pattern') ?? '').toLowerCase();
  const contacts = contactRecords(call).filter(
    ({ contact_user_id, accepted, name, email }) =>
      accepted &&
      !group.memberIds.includes(contact_user_id) &&
      `${name} ${email}`.toLowerCase().includes(pattern),
  );
  return reply({ status: 200, contacts });
});

const rename = forOwner((group, { model, body }) => {
  // Without a name in the body the group keeps the one it has.
  group.name = String(body.name ?? group.name);
  tellMembers(model, group.memberIds);
  return done;
});

const addMembers = forOwner((group, { model, body }) => {
  if (!Array.isArray(body.userIds)) return badRequest;
  // The Set drops ids that are already members, so adding someone twice changes nothing.
  group.memberIds = [...new Set([...group.memberIds, ...(body.userIds as number[])])];
  tellMembers(model, group.memberIds);
  return done;
});

const remove = forOwner((group, { model }) => {
  const groups = groupsOf(model);
  // The group leaves the shared list, but the object keeps its `memberIds`, from which the members
  // are told next.
  groups.splice(groups.indexOf(group), 1);
  tellMembers(model, group.memberIds);
  return done;
});

const drop = (model: Model, group: Group, memberId: number) => {
  // Has to be read before the filter below, after which it would be false for everybody.
  const isMember = group.memberIds.includes(memberId);
  group.memberIds = group.memberIds.filter(id => id !== memberId);
  // The one who left is no longer in peopleOf, so his id is added by hand; he must stop seeing the
  // others' positions too.
  tellMembers(model, [...peopleOf(group), memberId]);
  return reply({ status: 200, result: isMember });
};

/**
 * Removing somebody who isn't a member still answers 200, with `result` false.
 */
const removeMember = forOwner((group, { model, body }) =>
  drop(model, group, Number(body.contactId)),
);

/**
 * An owner who calls this stays in the group, since he isn't in `memberIds`, and gets `result`
 * false.
 */
const leave = forGroup((group, { model, user }) => drop(model, group, user.id));

/** Joins a group by its code. */
const join = ({ model, user, params }: SignedInCall) => {
  // Doesn't use forGroup, which would turn away the very people who want to join. An unknown group
  // gives 404, and a person already in it, the owner included, gives 403.
  const group = groupsOf(model).find(({ id }) => id === Number(params.id));
  if (!group) return reply({ status: 404 });
  if (peopleOf(group).includes(user.id)) return reply({ status: 403 });
  group.memberIds.push(user.id);
  // Everybody is told, the newcomer too, as he now sees them and they see him.
  tellMembers(model, peopleOf(group));
  return done;
};

/**
 * Sets what the caller himself shows, never what another person does, so the owner's route and the
 * members' route can share it. The list of groups is not announced, just the positions.
 */
const share = (group: Group, { model, user, body }: SignedInCall) => {
  show(group, user.id, body);
  for (const id of peopleOf(group)) model.tell({ event: 'positions' }, id);
  return done;
};

/** The user's own trackers that the group may control, by the ids of their settings. */
const controlled = ({ model, user, query }: SignedInCall) =>
  data(
    model.live.trackers
      .filter(
        tracker =>
          tracker.ownerId === user.id && adminGroupsOf(tracker).has(Number(query.get('id'))),
      )
      .map(({ id }) => settingsIdOf(id)),
  );

/**
 * The photo routes hand over the group itself as the record that the photo belongs to, and
 * forOwner keeps members from changing it.
 */
export const contactGroups = [
  route('GET', 'contacts/groups', all),
  route(
    'GET',
    'contacts/groups/:id',
    forGroup((group, { model }) => reply({ status: 200, group: groupRecord(model, group) })),
  ),
  route(
    'GET',
    'contacts/group/contacts/:id',
    forGroup((group, { model }) => reply({ status: 200, contacts: membersOf(model, group) })),
  ),
  route('GET', 'contacts/for-group/:id', candidates),
  route('GET', 'sharing/admin/group/devices', controlled),
  route('POST', 'contacts/group/create', create),
  route('POST', 'contacts/group/join/:id', join),
  route('POST', 'contacts/group/:id/upload/photo', forOwner(photos.upload)),
  route('PUT', 'contacts/group-name/:id', rename),
  route('PUT', 'contacts/group-contacts/:id', addMembers),
  route('PUT', 'contacts/group/share/:id', forOwner(share)),
  route('PUT', 'contacts/group/share/member/:id', forGroup(share)),
  route('DELETE', 'contacts/group/:id/delete/photo', forOwner(photos.remove)),
  route('DELETE', 'contacts/group/:id', remove),
  route('DELETE', 'contacts/group-contact/:id', removeMember),
  route('DELETE', 'contacts/leave-group/:id', leave),
];
