import type { InviteeRecord, TeamMemberRecord } from '../records';
import { marksOf } from './invitees';

/** Who is in a team or hunt already, or was invited. */
export type TeamUsers = { members: TeamMemberRecord[]; pending: TeamMemberRecord[] };

/** Their accounts, addresses and numbers. */
type Known = Set<string | number>;
export type Insiders = { members: Known; pending: Known };

/** The same number and address may be written in many ways. */
const bare = (address: string) =>
  address.includes('@') ? address.trim().toLowerCase() : address.replace(/\D/g, '');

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
  // Their `id` is the invitation's.
  pending: known(pending, ({ user_id }) => user_id),
});

const isKnown = (all: Known, person: InviteeRecord) =>
  marksOf(person).some(mark => all.has(mark)) ||
  [person.email, person.phone].some(address => address && all.has(bare(address)));

/** Why he needs no invitation. */
export const reasonAgainst = ({ members, pending }: Insiders, person: InviteeRecord) => {
  if (isKnown(members, person)) return 'manageHunters.error.userIsMember';
  if (isKnown(pending, person)) return 'manageHunters.error.userIsInvited';
};
