import type { InviteCandidateRecord, TeamMemberRecord } from '../records';
import { bare, isAmong } from './invitees';

/** The people who are in a team or hunt already, and those who were invited. */
export type TeamUsers = { members: TeamMemberRecord[]; pending: TeamMemberRecord[] };

/** The accounts, addresses and phone numbers by which people are recognised. */
type Known = Set<string | number>;
export type Insiders = { members: Known; pending: Known };

const known = (
  people: TeamMemberRecord[],
  accountOf: (person: TeamMemberRecord) => number | undefined,
): Known => {
  const ids = people.flatMap(person => accountOf(person) || []);
  // Guests are named after their address.
  const addresses = people.flatMap(({ email, phone, name }) => [email, phone, name]);
  return new Set([...ids, ...addresses.flatMap(address => bare(address ?? '') || [])]);
};

export const insidersOf = ({ members, pending }: TeamUsers): Insiders => ({
  members: known(members, ({ user_id, id }) => user_id || id),
  // Only `user_id` tells the account here: `id` is the invitation's.
  pending: known(pending, ({ user_id }) => user_id),
});

/** Why the person needs no invitation; nothing when he can be invited. */
export const reasonAgainst = ({ members, pending }: Insiders, person: InviteCandidateRecord) => {
  if (isAmong(members, person)) return 'manageHunters.error.userIsMember';
  if (isAmong(pending, person)) return 'manageHunters.error.userIsInvited';
};
