/*
 * Runs the address book steps against a mocked phone and a scripted backend, then checks the
 * requests sent, the contacts stored and the failures logged. The cases cover who is sent for
 * matching, an invitation made while a request is under way, and the correction of a number.
 */
import { waitFor } from '@testing-library/react';
import { answering, signedIn } from '../app/testKit';
import { addressBook } from '../platform/addressBook';
import { permissions } from '../platform/permissions';
import { checkPhoneContacts, checkPhoneContactsForTeam, correctPhone } from './phoneBook';
import type { PhoneContactRecord } from './records';
import { setPhoneContactAsInvited, setPhoneContacts } from './setters';

const numbers = (...all: string[]) => all.map((number, index) => ({ id: `${index}`, number }));

/**
 * Each entry tests one rule. Taxi has no given or family name, so its number stands in. Ek's
 * number is a service code, but the e-mail address saves the entry. Voicemail is long enough but
 * contains a code and has no address. Short cleans to '1234567', 7 characters where 8 are needed,
 * and 'none' is no address. The last name is blank once trimmed.
 */
const entries = [
  {
    recordId: '1',
    givenName: 'Eva',
    phones: numbers('+46 (0)70-123 45 67', '08-12'),
    emails: [' Eva@Home.se '],
  },
  { recordId: '2', displayName: 'Taxi', phones: numbers('070 123 4567'), emails: [] },
  { recordId: '3', familyName: 'Ek', phones: numbers('*21#'), emails: ['ek@home.se'] },
  { recordId: '4', givenName: 'Voicemail', phones: numbers('*21#4670123'), emails: [] },
  { recordId: '5', givenName: 'Short', phones: numbers('123-45 67'), emails: ['none'] },
  { recordId: '6', givenName: ' ', phones: numbers('0701234567'), emails: [] },
];

type Question = { contacts: PhoneContactRecord[]; teamId?: number };

const matched = ({ body }: { body: unknown }) => ({
  data: (body as Question).contacts.map(contact => ({ ...contact, isUser: false })),
});

beforeEach(() => {
  jest.spyOn(permissions, 'request').mockResolvedValue('granted');
  jest.spyOn(addressBook, 'getAll').mockResolvedValue(entries);
});

it('sends those who can be reached, with clean numbers and under a name', async () => {
  const { requests } = answering({ 'POST contacts/phone': matched });
  await signedIn().dispatch(checkPhoneContacts());
  const { contacts } = requests[0].body as Question;
  expect(contacts.map(({ name, phone }) => [name, phone])).toEqual([
    ['Eva', '+460701234567'],
    ['070 123 4567', '0701234567'],
    ['Ek', '*21#'],
  ]);
  expect(contacts[0]).toEqual({
    record_id: '1',
    name: 'Eva',
    phone: '+460701234567',
    email: 'Eva@Home.se',
    phones: ['+460701234567', '0812'],
    emails: [' Eva@Home.se '],
  });
  await signedIn({ id: 2 }).dispatch(checkPhoneContactsForTeam(7));
  // The team's list takes `displayName` here, which only Taxi has. The others end up with an empty
  // name and are dropped; toMatchObject also compares the length of the array, so one more contact
  // would fail the test.
  expect(requests[1].body).toMatchObject({
    teamId: 7,
    contacts: [{ record_id: '2', user_id: '2', name: 'Taxi' }],
  });
});

it('keeps an invitation of which a late answer knows nothing', async () => {
  const store = signedIn();
  const eva = () => store.getState().contactsReducer.phoneContacts[0];
  let invited = false;
  const answer = () => {
    // Built before the flag changes, so the second answer still says false although the invitation
    // is made while that request is being answered.
    const data = [{ record_id: '1', name: 'Eva', invited }];
    if (eva() && !invited) {
      invited = true;
      store.dispatch(setPhoneContactAsInvited('1'));
    }
    return { data };
  };
  const { asked } = answering({ 'POST contacts/phone': answer });
  await store.dispatch(checkPhoneContacts());
  expect(eva().invited).toBe(false);
  await store.dispatch(checkPhoneContacts());
  // Two checks lead to three requests: the invitation made during the second one causes the list
  // to be asked for again.
  await waitFor(() => expect(asked()).toHaveLength(3));
  expect(eva().invited).toBe(true);
});

it('puts a corrected number first in the address book, and keeps the others', async () => {
  const update = jest.spyOn(addressBook, 'update').mockResolvedValue();
  const { logged } = answering({});
  const eva = { record_id: '1', name: 'Eva', phone: '0701234567' };
  const store = signedIn();
  store.dispatch(setPhoneContacts([eva]));
  const correct = (phone: string) => store.dispatch(correctPhone(eva, phone, jest.fn()));
  const phoneKept = () => store.getState().contactsReducer.phoneContacts[0].phone;

  expect(await correct('+46701234567')).toEqual({ ...eva, phone: '+46701234567' });
  expect(phoneKept()).toBe('+46701234567');
  // The corrected number takes over the id of the first one. The old number goes last without an
  // id, as a new entry, and its label is undefined because the entry had none.
  expect(update.mock.calls[0][0].phones).toEqual([
    { id: '0', label: 'mobile', number: '+46701234567' },
    { id: '1', number: '08-12' },
    { label: undefined, number: '+46 (0)70-123 45 67' },
  ]);

  // When the phone refuses to write, the caller still gets the new number for this use, but the
  // store keeps the one from the first correction. The single log entry also shows that the first
  // correction logged nothing.
  update.mockRejectedValue(new Error('read-only'));
  expect(await correct('+46709999999')).toMatchObject({ phone: '+46709999999' });
  expect(phoneKept()).toBe('+46701234567');
  expect(logged).toMatchObject([{ method: 'writeAddressBook' }]);
});
