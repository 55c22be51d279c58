/*
 * Reads and writes the phone's contacts through expo-contacts. `getAll` asks for just the fields
 * it maps, turns null names into undefined and drops phones without a number and e-mails without
 * an address. `update` finds the contact by its id and patches the phones alone.
 */
import { Contact, ContactField } from 'expo-contacts';
import type { AddressBook } from './addressBook.types';

const { GIVEN_NAME, FAMILY_NAME, FULL_NAME, PHONES, EMAILS } = ContactField;

export const addressBook: AddressBook = {
  getAll: async () => {
    const found = await Contact.getAllDetails([GIVEN_NAME, FAMILY_NAME, FULL_NAME, PHONES, EMAILS]);
    return found.map(({ id, givenName, familyName, fullName, phones, emails }) => ({
      recordId: id,
      givenName: givenName ?? undefined,
      familyName: familyName ?? undefined,
      displayName: fullName ?? undefined,
      phones: phones.flatMap(phone => (phone.number ? { ...phone, number: phone.number } : [])),
      emails: emails.flatMap(({ address }) => address || []),
    }));
  },
  update: ({ recordId, phones }) => new Contact(recordId).patch({ phones }),
};
