import type { Account } from '../scenarios';
import { createState } from '../state';
import type { Tracker } from './trackers';

/** Contacts who don't see the tracker or the phone, although it is shared. */
export const hiddenFrom = createState((_shared: Tracker | Account) => new Set<number>());

/** Who sees what: everybody his own, and of the others what they share. */
export const seesTracker = (userId: number, tracker: Tracker) =>
  (tracker.sharingPosition && !hiddenFrom(tracker).has(userId)) || mayChange(userId, tracker);

/** Its owner, and whom he has given the right to. */
export const mayChange = (userId: number, { ownerId, admins }: Tracker) =>
  ownerId === userId || admins.has(userId);

export const seesPhone = (userId: number, account: Account) =>
  account.id !== userId &&
  account.isVerified &&
  account.profile.sharingPosition === true &&
  !hiddenFrom(account).has(userId);
