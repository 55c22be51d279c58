import type { AddressBook, AddressBookEntry } from './addressBook.types';
import { showAlert } from './alert.web';
import type { PermissionAnswer } from './permissions.types';

type Kept = {
  /** The user's answer to the question for access; missing until he has answered. */
  isAllowed?: boolean;
  entries: AddressBookEntry[];
};

const entry = (recordId: string, name: string, number = '', email = ''): AddressBookEntry => {
  const [givenName, familyName] = name.split(' ');
  return {
    recordId,
    givenName,
    familyName,
    displayName: name || number || email,
    phones: number ? [{ id: `${recordId}/1`, label: 'mobile', number }] : [],
    emails: email ? [email] : [],
  };
};

/** Friends of the demo hunter, with and without an account, as untidy as an address book is. */
const friends = [
  entry('1', 'Anna', '+46 (0)70-123 10 05', 'anna@example.com'),
  entry('2', 'Karin Holm', '+46 70-123 10 02'),
  entry('3', 'Olle', '', 'olle@example.com'),
  entry('4', 'Bengt Ström', '+46 70 555 01 01'),
  entry('5', 'Åsa Ek', '', 'asa.ek@example.com'),
  entry('6', 'Lars Wik', '070-555 01 02'),
  entry('7', '', '+46 70 555 01 03'),
  entry('8', 'Birgit Dahl', '46705550104', 'birgit@example.com'),
  entry('9', 'Voicemail', '*133#'),
];

const KEY = 'addressBook';

/** Pages see no address book. This one lies in the browser's storage, where tests put another. */
const read = (): Kept => ({
  entries: friends,
  ...JSON.parse(localStorage.getItem(KEY) ?? '{}'),
});
const keep = (change: Partial<Kept>) =>
  localStorage.setItem(KEY, JSON.stringify({ ...read(), ...change }));

export const isAddressBookAllowed = () => read().isAllowed === true;

/**
 * A refusal is not kept: the user is asked again the next time, as on a phone after the first
 * refusal.
 */
export const askForAddressBook = () =>
  new Promise<PermissionAnswer>(resolve => {
    const { isAllowed } = read();
    if (isAllowed !== undefined) return resolve(isAllowed ? 'granted' : 'blocked');
    const allow = () => {
      keep({ isAllowed: true });
      resolve('granted');
    };
    showAlert(
      'Allow Tovisk to access your contacts?',
      'This browser stands in for the address book of a phone.',
      [
        { text: "Don't allow", onPress: () => resolve('denied') },
        { text: 'Allow', onPress: allow },
      ],
    );
  });

export const addressBook: AddressBook = {
  getAll: async () => read().entries,
  update: async ({ recordId, phones }) =>
    keep({
      entries: read().entries.map(kept =>
        kept.recordId === recordId ? { ...kept, phones } : kept,
      ),
    }),
};
