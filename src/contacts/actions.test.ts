import { waitFor } from '@testing-library/react';
import { answering, signedIn } from '../app/testKit';
import { addChatGroupUsers } from '../chat/groupActions';
import {
  addContact,
  getActiveContactAdminDevices,
  joinContact,
  searchForContact,
  updateContactSharing,
} from './actions';
import { updateContactGroupContacts, uploadContactGroupPhoto } from './groupActions';
import { invitePhoneContact, readAddress } from './invite';
import type { ContactGroupRecord, ContactRecord } from './records';
import { openContact$ } from './selectors';
import { setActiveContact, setActiveGroup } from './setters';
import { contactPeer, shareWith } from './sharing';

jest.mock('../platform/uploadPart', () => ({ uploadPart: async () => 'photo' }));

const contact = (id: number) =>
  ({ id, contact_user_id: id, name: 'Karin', user_sharing: 0, dogs_sharing: 0 }) as ContactRecord;

const slice = (store: ReturnType<typeof signedIn>) => store.getState().contactsReducer;

it.each([
  [{ accepted: 0 }, 'asked'],
  [{ accepted: 1 }, 'added'],
  [{ accepted: true }, 'added'],
  [{ status: 200 }, 'added'],
  [{ accepted: false }, false],
  ['HTTP 400 Bad Request', false],
])('reads %j as the answer to a new contact', async (answer, expected) => {
  answering({ 'POST contacts/5': answer });
  expect(await signedIn().dispatch(addContact(5))).toBe(expected);
});

it.each([
  [5, true],
  [6, false],
])(
  'after a lost answer somebody counts as asked if the list holds him: %d',
  async (id, isAsked) => {
    answering({ 'GET contacts': { contacts: [{ title: 'K', data: [contact(id)] }], ids: [id] } });
    const karin = { record_id: '1', id: 5, name: 'Karin' };
    expect(await signedIn().dispatch(invitePhoneContact(karin, '+46701234567'))).toBe(isAsked);
  },
);

it.each([
  ['Karin@Example.com', { kind: 'email' }],
  ['karin', { error: 'manageHunters.error.inputInvalid' }],
  ['46701234567', { kind: 'phone' }],
  ['+4915112345678', { kind: 'phone' }],
  ['0701234567', { error: 'manageHunters.error.phoneInvalid' }],
])('somebody is looked for by "%s": %j', (typed, reading) => {
  expect(readAddress(typed)).toEqual(reading);
});

it.each([
  [{ status: 200 }, 200],
  [{ status: 409 }, 409],
  ['HTTP 400 Bad Request', undefined],
  [new Error('Network Error'), undefined],
])('tells how joining went after %j', async (answer, expected) => {
  const { logged } = answering({ 'POST contacts/join/5': answer });
  expect(await signedIn().dispatch(joinContact('5'))).toBe(expected);
  expect(logged).toHaveLength(expected === 200 ? 0 : 1);
});

it('keeps the last find when a search fails, and nothing for who has left or the next user', async () => {
  const store = signedIn();
  answering({ 'POST contacts/search': { contact: { id: 5, name: 'Karin' }, search: 'a@b.se' } });
  expect(await store.dispatch(searchForContact('a@b.se'))).toMatchObject({ id: 5 });
  answering({});
  expect(await store.dispatch(searchForContact('c@d.se'))).toBe(false);
  const leaving = new AbortController();
  const late = () => {
    leaving.abort();
    return { contact: { id: 6, name: 'Olle' }, search: 'c@d.se' };
  };
  answering({ 'POST contacts/search': late });
  expect(await store.dispatch(searchForContact('c@d.se', leaving.signal))).toBe(false);
  expect(slice(store).foundContact).toEqual({ id: 5, name: 'Karin', search: 'a@b.se' });
});

it('changes and shows only the contact that is open when an answer comes', async () => {
  const store = signedIn();
  const open = (id: number) => store.dispatch(setActiveContact(contact(id)));
  answering({
    'PUT contacts/share/5': () => {
      open(6);
      return { status: 200 };
    },
    'GET sharing/admin/devices': ({ query }: { query: Record<string, string> }) => {
      if (query.id === '5') open(6);
      return { data: [Number(query.id)] };
    },
  });
  open(5);
  expect(await store.dispatch(updateContactSharing(5, 'user_sharing', true))).toBe(true);
  expect(slice(store).activeContact).toEqual(contact(6));

  await store.dispatch(getActiveContactAdminDevices());
  expect(slice(store).activeContactAdminDevices).toEqual([6]);
  open(5);
  expect(slice(store).activeContactAdminDevices).toEqual([]);
  await store.dispatch(getActiveContactAdminDevices());
  expect(slice(store).activeContactAdminDevices).toEqual([]);
});

it('shows that a contact sees the user, though the answer got lost', async () => {
  const store = signedIn();
  store.dispatch(setActiveContact(contact(5)));
  const seeing = { ...contact(5), user_sharing: 1 };
  answering({ 'GET contacts': { contacts: [{ title: 'K', data: [seeing] }], ids: [5] } });
  expect(
    await store.dispatch(
      shareWith(
        contactPeer(contact(5), () => true),
        'user_sharing',
        true,
      ),
    ),
  ).toBe(false);
  await waitFor(() => expect(openContact$(store.getState())?.user_sharing).toBe(1));
});

it.each([
  ['only the answer', [5, 6], true],
  ['one of them', [5], false],
  ['the list, too', undefined, false],
])('after %s got lost, people are in their group as its list says', async (_, ids, isDone) => {
  const people = ids?.map(id => ({ id, name: '' }));
  answering(
    people
      ? {
          'GET contacts/group/contacts/3': { contacts: people },
          'GET chat/group/3': { data: { info: { id: 3, users: people } } },
        }
      : {},
  );
  const store = signedIn();
  store.dispatch(setActiveGroup({ id: 3, name: 'Orsa' } as ContactGroupRecord));
  expect(await store.dispatch(updateContactGroupContacts(3, [5, 6]))).toBe(isDone);
  expect(await store.dispatch(addChatGroupUsers(3, [5, 6]))).toBe(isDone);
});

it("sends nothing but a group's photo, and shows it by the name in the answer", async () => {
  const upload = 'POST contacts/group/3/upload/photo';
  const { requests } = answering({ [upload]: { status: 200, photo: 'a1.jpg' } });
  const store = signedIn();
  store.dispatch(setActiveGroup({ id: 3, name: 'Orsa' } as ContactGroupRecord));
  await store.dispatch(uploadContactGroupPhoto(3, { uri: '', fileName: '', type: '' }));
  expect(requests).toEqual([{ call: upload, query: { aws: '1' }, body: { file: 'photo' } }]);
  expect(slice(store).activeGroup?.photo).toBe('a1.jpg');
});
