import { getImageSource } from '../../components/avatars/icons';
import type { ContactRecord, PhoneContactRecord } from '../../contacts/records';
import type { InviteCandidateRecord, TeamMemberRecord } from '../records';

/**
 * How an invitation reaches somebody: by e-mail, and by phone number only without an e-mail
 * address.
 */
const reach = ({ email, phone }: Pick<InviteCandidateRecord, 'email' | 'phone'>) =>
  email ? { email } : { email: null, phone };

export const fromMember = ({
  id,
  name,
  icon,
  photo,
  ...at
}: TeamMemberRecord): InviteCandidateRecord => ({
  ...{ user_id: id, name, icon, photo },
  ...reach(at),
});

/**
 * Makes an invitee of a contact. A guest has no account, only the address or number by which he was
 * invited.
 */
export const fromContact = (contact: ContactRecord): InviteCandidateRecord => {
  const { contact_user_id, name, icon, photo, email, phone } = contact;
  const person = { name, icon, photo, validContact: true, isContact: true };
  if (contact_user_id) return { ...person, ...reach(contact), user_id: contact_user_id };
  return { ...person, user_id: email || phone || name, email, phone };
};

export const fromPhone = (entry: PhoneContactRecord): InviteCandidateRecord => ({
  ...entry,
  user_id: entry.record_id,
});

/** Makes an invitee of a typed address or number that has no account. */
export const guest = (address: string, kind: 'email' | 'phone'): InviteCandidateRecord => ({
  ...{ user_id: address, name: address, photo: null },
  ...{ email: '', phone: '', [kind]: address },
});

/** Removes what can differ between two spellings of the same address or phone number. */
export const bare = (address: string) =>
  address.includes('@') ? address.trim().toLowerCase() : address.replace(/\D/g, '');

/**
 * The ids by which a person can be recognised. An entry of the address book has its own, and
 * perhaps an account's.
 */
const idsOf = ({ user_id, record_id, isUser, id, user }: InviteCandidateRecord) => {
  if (record_id === undefined) return [user_id];
  const entry = `entry ${record_id}`;
  const account = user?.id ?? id;
  return isUser && account ? [entry, account] : [entry];
};

/**
 * All that identifies a person: people with an id, an address or a number in common are the same
 * person.
 */
export const marksOf = (person: InviteCandidateRecord) => {
  const addresses = [person.email, person.phone].flatMap(address => bare(address ?? '') || []);
  return [...idsOf(person), ...addresses];
};

export const accountOf = (person: InviteCandidateRecord) =>
  marksOf(person).find(mark => typeof mark === 'number');

export const keyOf = (person: InviteCandidateRecord) => String(marksOf(person)[0]);

/** The person's picture. Somebody without an account has none, so his initial is shown. */
export const pictureOf = (person: InviteCandidateRecord) =>
  accountOf(person) ? getImageSource(person) : undefined;

type Marks = Set<string | number>;

export const marksOfAll = (people: InviteCandidateRecord[]): Marks =>
  new Set(people.flatMap(marksOf));

export const isAmong = (marks: Marks, person: InviteCandidateRecord) =>
  marksOf(person).some(mark => marks.has(mark));

export const without = (people: InviteCandidateRecord[], others: InviteCandidateRecord[]) => {
  const marks = marksOfAll(others);
  return people.filter(person => !isAmong(marks, person));
};

/** Selects the people who are not selected yet. When all are, deselects them. */
export const toggle = (selection: InviteCandidateRecord[], people: InviteCandidateRecord[]) => {
  const missing = without(people, selection);
  return missing.length > 0 ? [...selection, ...missing] : without(selection, people);
};
