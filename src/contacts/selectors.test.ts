/*
 * Checks how the address book is divided into sections, which entries a team invitation can reach,
 * and how single entries are updated. Every test puts its contacts into a store with storeWith and
 * then reads them through the selectors or straight from the state.
 */
import { newStore } from '../app/testKit';
import { type PhoneContactRecord, SET_PHONE_CONTACTS } from './records';
import {
  phoneAppContactsForTeam$,
  phoneContactsForTeam$,
  phoneContactsSections$,
} from './selectors';
import { setPhoneContactAsInvited, updateContactPhone } from './setters';

/**
 * The name doubles as record_id, so names within a test should differ. A new object per call
 * matters, too: the team selectors remember their outcome for each contact object.
 */
const contact = (name: string, more: Partial<PhoneContactRecord> = {}): PhoneContactRecord => ({
  record_id: name,
  name,
  phone: '+46701234567',
  isUser: false,
  ...more,
});
const storeWith = (contacts: PhoneContactRecord[]) => {
  const store = newStore();
  store.dispatch({ type: SET_PHONE_CONTACTS, payload: contacts });
  return store;
};

// The last three entries must vanish: one has an unknown isUser, one is a contact and one a guest.
// Users are sorted by code units, which puts Z before a, while the others follow a collator that
// puts anna before Anna.
it('sorts the address book into users of the app, initials and bare numbers', () => {
  const user = { isUser: true, user: {} };
  const store = storeWith([
    contact('+46 70 1'),
    contact('Bertil'),
    contact('anna'),
    contact('anna user', user),
    contact('Zed user', user),
    contact('Anna'),
    contact('unknown', { isUser: undefined }),
    contact('already a contact', { isUser: true, user: { contact: true } }),
    contact('invited before', { guest: true }),
  ]);
  const sections = phoneContactsSections$(store.getState());
  const shown = sections.map(({ title, data }) => [title, data.map(({ name }) => name)]);
  expect(shown).toEqual([
    ['appContacts', ['Zed user', 'anna user']],
    ['A', ['anna', 'Anna']],
    ['B', ['Bertil']],
    ['#', ['+46 70 1']],
  ]);
});

// The columns are the case, the stored number, the stored address, the number expected afterwards
// and whether an invitation can reach the person.
it.each([
  ['a number without its plus', '46701234567', '', '+46701234567', true],
  ['a national number', '0701234567', '', '0701234567', false],
  ['a national number and an address', '0701234567', 'a@b.se', '0701234567', true],
  ['no number but an address', '', 'a@b.se', '', true],
  ['a service code', '*21#', 'A@B', '*21#', false],
])('tells whether a team invitation can reach %s', (_case, phone, email, shown, validContact) => {
  const entry = contact('Eva', { phone, email, emails: [email] });
  // Eva has no account, so there is no section of app users and the first section is hers.
  const [section] = phoneContactsForTeam$(storeWith([entry]).getState());
  // The lists phones and emails must be gone from the result. An undefined email matches a missing
  // one, as toEqual does not tell them apart.
  expect(section.data).toEqual([
    {
      record_id: 'Eva',
      name: 'Eva',
      isUser: false,
      phone: shown,
      email: email === 'a@b.se' ? email : undefined,
      validContact,
    },
  ]);
});

it('leaves out of the team lists who is invited already or cannot be reached', () => {
  const user = { isUser: true };
  // Pending has a usable number and is dropped for being invited already, whereas Pia has neither
  // number nor address. Per has an account and lands in the first section.
  const state = storeWith([
    contact('Pending', { pending: true }),
    contact('Pia', { phone: '', email: '' }),
    contact('Per', { ...user, pending: true }),
  ]).getState();
  expect(phoneContactsSections$(state).flatMap(({ data }) => data)).toHaveLength(3);
  // Each team selector filters one kind of section and passes the other through. Here Per stays
  // although he is pending, and the section P is emptied but not removed, hence [1, 0]; the next
  // line is the reverse.
  expect(phoneContactsForTeam$(state).map(({ data }) => data.length)).toEqual([1, 0]);
  expect(phoneAppContactsForTeam$(state).map(({ data }) => data.length)).toEqual([0, 2]);
});

it('finds an entry of the address book by its id, as a number or as a text', () => {
  const store = storeWith([contact('Eva', { record_id: '12' }), contact('Ove')]);
  // The cast lets a number through where the type does not allow one; it must still find the entry
  // stored under the text 12.
  store.dispatch(updateContactPhone({ recordId: 12 as never, phone: '+4711' }));
  store.dispatch(setPhoneContactAsInvited('12'));
  const [eva, ove] = store.getState().contactsReducer.phoneContacts;
  expect(eva).toMatchObject({ phone: '+4711', invited: true });
  // The other entry must stay untouched by both updates.
  expect(ove).toEqual(contact('Ove'));
});
