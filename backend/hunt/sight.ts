import type { Account } from '../scenarios';
import type { Tracker } from './trackers';

/** Who sees what: everybody his own, and of the others what they share. */
export const seesTracker = (userId: number, { ownerId, sharingPosition }: Tracker) =>
  ownerId === userId || sharingPosition;

export const seesPhone = (userId: number, { id, isVerified, profile }: Account) =>
  id !== userId && isVerified && profile.sharingPosition === true;
