import type { Shown } from './circles';
import { phoneIdOf } from './live/phones';
import type { Tracker } from './live/trackers';
import type { Account, Model } from './model';
import { groupsOf, peopleOf } from './routes/contactGroups';
import { contactsOf } from './routes/contacts';
import { huntsOf, isIn } from './routes/hunts';
import { adminGroupsOf } from './routes/sharing';

const pairsOf = (model: Model) =>
  contactsOf(model)
    .ties.filter(({ isAccepted }) => isAccepted)
    .map(({ shown, askerId, askedId }) => ({ shown, people: [askerId, askedId] }));

const circlesOf = (model: Model) => [
  ...pairsOf(model),
  ...groupsOf(model).map(group => ({ shown: group.shown, people: peopleOf(group) })),
];

/**
 * Whether both are among these people. Who has left a group no longer shows the others anything
 * either.
 */
const areIn = (people: number[], one: number, other: number) =>
  people.includes(one) && people.includes(other);

/**
 * Whether a user sees a hunter because both are at a hunt that is under way. For contacts that
 * doesn't count: they have chosen themselves what to show each other.
 */
const meetsAtHunt = (model: Model, ownerId: number, userId: number) =>
  !pairsOf(model).some(({ people }) => areIn(people, ownerId, userId)) &&
  huntsOf(model).some(
    hunt =>
      hunt.ongoing === 1 &&
      isIn(hunt, userId) &&
      hunt.people.some(({ user_id, watcher }) => user_id === ownerId && !watcher),
  );

const lets = (model: Model, ownerId: number, userId: number, see: keyof Shown) =>
  meetsAtHunt(model, ownerId, userId) ||
  circlesOf(model).some(
    ({ people, shown }) => areIn(people, ownerId, userId) && Boolean(shown.get(ownerId)?.[see]),
  );

/**
 * Whether a user may change a tracker: its owner, whoever got the right from him, and members of a
 * group that got it.
 */
export const mayChange = (model: Model, userId: number, tracker: Tracker) =>
  tracker.ownerId === userId ||
  tracker.admins.has(userId) ||
  groupsOf(model).some(
    group =>
      adminGroupsOf(tracker).has(group.id) && areIn(peopleOf(group), tracker.ownerId, userId),
  );

/**
 * Whether a user sees a tracker: all that he may change, and others' when they share them with him.
 */
export const seesTracker = (model: Model, userId: number, tracker: Tracker) =>
  mayChange(model, userId, tracker) ||
  (tracker.sharingPosition && lets(model, tracker.ownerId, userId, 'dogs'));

export const seesPhone = (model: Model, userId: number, { id, isVerified, profile }: Account) =>
  id !== userId &&
  isVerified &&
  profile.sharingPosition === true &&
  lets(model, id, userId, 'user');

/**
 * Tells all users who see somebody on the move to fetch positions anew. `moved` holds ids of the
 * app's device list.
 */
export const tellWhoSees = (model: Model, moved: Set<number>) => {
  const trackers = model.live.trackers.filter(({ id }) => moved.has(id));
  const people = model.accounts.filter(({ id }) => moved.has(phoneIdOf(id)));
  for (const { id } of model.accounts) {
    const seesNews =
      trackers.some(tracker => seesTracker(model, id, tracker)) ||
      people.some(person => seesPhone(model, id, person));
    if (seesNews) model.tell({ event: 'positions' }, id);
  }
};
