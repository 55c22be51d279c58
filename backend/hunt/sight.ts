import type { Account } from '../scenarios';
import type { Tracker } from './trackers';

/** Who sees what: everybody his own, and of the others what they share. */
export const seesTracker = (userId: number, tracker: Tracker) =>
  tracker.sharingPosition || mayChange(userId, tracker);

/** Its owner, and whom he has given the right to. */
export const mayChange = (userId: number, { ownerId, admins }: Tracker) =>
  ownerId === userId || admins.has(userId);

export const seesPhone = (userId: number, { id, isVerified, profile }: Account) =>
  id !== userId && isVerified && profile.sharingPosition === true;
