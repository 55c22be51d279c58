/*
 * Checks how `candidateSections` spreads people over sections and leaves out insiders, and how
 * `toggle` treats whole teams. Small builders make the records, and `shown` reduces the sections
 * to names by title, so that most expectations are plain objects. The cases start from the shared
 * `everybody` or its members and replace single sources by spreading.
 */
import type { ContactRecord, PhoneContactRecord } from '../../contacts/records';
import type { TeamMemberRecord } from '../records';
import { candidateSections, type Sources } from './candidates';
import { insidersOf } from './insiders';
import { guest, toggle } from './invitees';

const member = (id: number, name: string, more: Partial<TeamMemberRecord> = {}) => ({
  ...{ id, name, email: `${name.toLowerCase()}@example.com` },
  ...more,
});
/**
 * The contact's own id differs from the account's, 912 for account 12, so mixing up the two would
 * show. The address keeps the capital of the name, unlike a member's.
 */
const contact = (contact_user_id: number, name: string) =>
  ({
    id: 900 + contact_user_id,
    contact_user_id,
    name,
    email: `${name}@example.com`,
  }) as ContactRecord;
/**
 * The number ends in the record's id: '3' gives +46700000003. Entries with different ids thus
 * share neither id nor number.
 */
const entry = (record_id: string, name: string, more: Partial<PhoneContactRecord> = {}) => ({
  ...{ record_id, name, phone: `+4670000000${record_id}`, isUser: false, validContact: true },
  ...more,
});

const teams = [
  { id: 1, name: 'Orsa', user_id: 10 },
  { id: 2, name: 'Mora', user_id: 10 },
];

/**
 * An empty section is missing from the result, as `candidateSections` drops it.
 */
const shown = (sources: Partial<Sources>, insiders = { members: [], pending: [] } as Insiders) =>
  Object.fromEntries(
    candidateSections({
      ...{ teams: [], members: {}, added: [], contacts: [], phoneUsers: [], phoneOthers: [] },
      ...sources,
      insiders: insidersOf(insiders),
    }).map(({ title, data }) => [title, data.map(({ name }) => name)]),
  );
type Insiders = Parameters<typeof insidersOf>[0];

/**
 * Several people come from more than one source: Olle from both teams and the contacts, Anna from
 * a team and `added`, and account 13 from the contacts and the address book.
 */
const everybody = {
  teams,
  members: { 1: [member(11, 'Anna'), member(12, 'Olle')], 2: [member(12, 'Olle')] },
  added: [guest('+46701112233', 'phone'), { user_id: 11, name: 'Anna' }],
  contacts: [contact(12, 'Olle'), contact(13, 'Karin')],
  phoneUsers: [
    entry('1', 'Karin H', { isUser: true, id: 13 }),
    entry('2', 'Eva', { isUser: true, id: 14 }),
  ],
  // The id of an address book's entry says nothing about accounts.
  phoneOthers: [entry('11', 'Sven'), entry('3', 'Sven')],
};

// Karin H is missing because her account, 13, was listed among the contacts. Both Svens stay: they
// share a name, but no id, address or number. The one with record id '11' isn't taken for Anna,
// whose account is 11.
it('lists everybody once, with whom he hunts already first', () => {
  expect(shown(everybody)).toEqual({
    'manageHunters.teams': ['Orsa', 'Mora'],
    'manageHunters.hunters': ['Anna', 'Olle', '+46701112233'],
    'contacts.contacts': ['Karin'],
    appContacts: ['Eva'],
    phoneContacts: ['Sven', 'Sven'],
  });
  // Team 1 has no members read and team 2 has none at all, so neither gets a row and the section
  // disappears. The title is wrapped in an array because a plain string would be split at its dot.
  expect(shown({ ...everybody, members: { 2: [] } })).not.toHaveProperty(['manageHunters.teams']);
});

const nobody: Insiders = { members: [], pending: [] };

// Each row holds the case, the insiders, the sources that differ, and the hunters who remain of
// Anna (11) and Olle (12). The names 'A' and 'B' hold no digits, so they add no mark by which
// anybody could be recognised.
it.each<[string, Partial<Insiders>, Partial<Sources>, string[]]>([
  ['a member, by his account', { members: [member(11, 'A')] }, {}, ['Olle']],
  [
    'a participant, whose row has an id of its own',
    { members: [member(99, 'A', { user_id: 11 })] },
    {},
    ['Olle'],
  ],
  ['somebody invited', { pending: [member(99, 'A', { user_id: 11 })] }, {}, ['Olle']],
  ['nobody by the id of an invitation', { pending: [member(11, 'A')] }, {}, ['Anna', 'Olle']],
  [
    'an address, however it is written',
    { pending: [member(99, 'A', { email: 'ANNA@example.com' })] },
    {},
    ['Olle'],
  ],
  [
    'nobody for want of an address',
    { members: [member(98, 'A', { email: '' }), member(99, 'B', { email: undefined })] },
    {
      members: { 1: [member(11, 'Anna', { email: undefined }), member(12, 'Olle', { email: '' })] },
    },
    ['Anna', 'Olle'],
  ],
])('leaves out %s', (_case, insiders, sources, hunters) => {
  const from = { teams, members: everybody.members, ...sources };
  expect(shown(from, { ...nobody, ...insiders })['manageHunters.hunters']).toEqual(hunters);
});

// Both spellings come down to the digits 46700000003, so entry '3' is left out and the other Sven,
// entry '11', stays.
it('leaves out an entry of the address book whose number was invited', () => {
  const invited = [member(99, '46 70-000 00 03', { email: '' })];
  const { phoneContacts } = shown(everybody, { ...nobody, pending: invited });
  expect(phoneContacts).toEqual(['Sven']);
});

it('reaches users of the app by e-mail, and those without an address by phone', () => {
  const [phone, other] = ['+46701231111', '+46701231112'];
  // Anna and Olle share a number on purpose. Anna's is dropped because she has an e-mail address;
  // if it were kept, Olle would be taken for her and lose his row.
  const mates = [member(11, 'Anna', { phone }), member(12, 'Olle', { email: '', phone })];
  const friend = { ...contact(13, 'Karin'), email: undefined, phone: other };
  const sources = { ...everybody, members: { 1: mates }, added: [], contacts: [friend] };
  const rows = candidateSections({ ...sources, insiders: insidersOf(nobody) }).flatMap(
    ({ data }) => data,
  );
  const phoneOf = (name: string) => rows.find(row => row.name === name)?.people[0].phone;
  expect(['Anna', 'Olle', 'Karin'].map(phoneOf)).toEqual([undefined, phone, other]);
});

it('takes a whole team in and out, and nobody twice', () => {
  // The first section holds the teams: Orsa with Anna and Olle, Mora with Olle alone.
  const [orsa, mora] = candidateSections({ ...everybody, insiders: insidersOf(nobody) })[0].data;
  const names = (people: { name: string }[]) => people.map(({ name }) => name);
  // Olle is selected with Mora, so Orsa adds only Anna. Taking Mora out then removes Olle,
  // although he is in Orsa as well.
  const both = toggle(toggle([], mora.people), orsa.people);
  expect(names(both)).toEqual(['Olle', 'Anna']);
  expect(names(toggle(both, mora.people))).toEqual(['Anna']);
  // The typed address matches Olle's once blanks and capitals are gone, so only Anna is added and
  // the guest stays as typed.
  const typed = guest(' Olle@Example.com', 'email');
  expect(names(toggle([typed], orsa.people))).toEqual([typed.name, 'Anna']);
  // The entry's `user_id` is its record id, but its account, 14, makes it the same person as the
  // other record. Nobody is missing, so `toggle` deselects her.
  const eva = { user_id: '2', record_id: '2', isUser: true, id: 14, name: 'Eva' };
  expect(toggle([eva], [{ user_id: 14, name: 'Eva Ek' }])).toEqual([]);
});
