import { createSelector } from '@reduxjs/toolkit';
import { isValidPhoneNumber } from 'libphonenumber-js/max';
import { regExEmail } from '../components/form/rules';
import type { RootState } from '../store/types';
import { regExPhone, withPlus } from './patterns';
import type { ContactRecord, ContactSection, PhoneContactRecord } from './records';

type Section = ContactSection<PhoneContactRecord>;

/** Title of the section of people with an account. All other sections have a single character. */
export const APP_CONTACTS = 'appContacts';

export const rawPhoneContacts$ = (state: RootState) => state.contactsReducer.phoneContacts;

/**
 * The open contact as the list has it now. Some members of a group are in no list, so they stay as
 * they were opened.
 */
export const openContact$ = createSelector(
  [
    (state: RootState) => state.contactsReducer.activeContact,
    (state: RootState) => state.contactsReducer.contacts,
  ],
  (open, sections): ContactRecord | null => {
    if (!open?.contact_user_id) return open as ContactRecord | null;
    const listed = sections
      .flatMap(({ data }) => data)
      .find(({ contact_user_id }) => contact_user_id === open.contact_user_id);
    return listed ?? { user_sharing: 0, dogs_sharing: 0, ...open };
  },
);

const isNewUser = ({ isUser, user }: PhoneContactRecord) =>
  Boolean(isUser) && !user?.contact && !user?.guest;

const isNewGuest = ({ isUser, contact, guest }: PhoneContactRecord) =>
  isUser === false && !contact && !guest;

/** People of the address book who can still become contacts, with and without an account. */
export const groupedPhoneContacts$ = createSelector([rawPhoneContacts$], contacts => {
  const appContacts = contacts.filter(isNewUser);
  const phoneContacts = contacts.filter(isNewGuest);
  return {
    ...(appContacts.length > 0 && { appContacts }),
    ...(phoneContacts.length > 0 && { phoneContacts }),
  };
});

const byCodeUnits = (one: PhoneContactRecord, other: PhoneContactRecord) =>
  Number(one.name > other.name) - Number(one.name < other.name);

const isNumber = ({ name }: PhoneContactRecord) => name.startsWith('+');

const initialOf = (contact: PhoneContactRecord) => {
  const [first = ''] = contact.name;
  return isNumber(contact) ? '#' : first.toUpperCase();
};

const byInitial = (contacts: PhoneContactRecord[]): Section[] => {
  const { compare } = new Intl.Collator();
  const sorted = [...contacts].sort(
    (one, other) =>
      Number(isNumber(one)) - Number(isNumber(other)) || compare(one.name, other.name),
  );
  const sections = new Map<string, PhoneContactRecord[]>();
  for (const contact of sorted) {
    const title = initialOf(contact);
    const section = sections.get(title);
    if (section) section.push(contact);
    else sections.set(title, [contact]);
  }
  return Array.from(sections, ([title, data]) => ({ title, data }));
};

/**
 * People of the address book in sections: users of the app first, then the others under their
 * initials, and bare numbers last.
 */
export const phoneContactsSections$ = createSelector(
  [groupedPhoneContacts$],
  ({ appContacts, phoneContacts = [] }) => {
    const sections = byInitial(phoneContacts);
    return appContacts
      ? [{ title: APP_CONTACTS, data: [...appContacts].sort(byCodeUnits) }, ...sections]
      : sections;
  },
);

/**
 * Checks by which number and address a team invitation can reach somebody. A wrong number stays, so
 * that the user can correct it.
 */
const checkForTeam = ({
  phones: _,
  emails: __,
  ...contact
}: PhoneContactRecord): PhoneContactRecord => {
  const phone = contact.phone || '';
  const email = contact.email || '';
  const international = withPlus(phone);
  const hasPhone = regExPhone.test(phone) && isValidPhoneNumber(international);
  const hasEmail = regExEmail.test(email);
  return {
    ...contact,
    phone: hasPhone ? international : phone,
    email: hasEmail ? email : undefined,
    validContact: hasPhone || hasEmail,
  };
};

const checked = new WeakMap<PhoneContactRecord, PhoneContactRecord>();

/** Keeps the outcome for each contact: checking a whole address book again would be felt. */
const forTeam = (contact: PhoneContactRecord) => {
  const found = checked.get(contact) ?? checkForTeam(contact);
  checked.set(contact, found);
  return found;
};

const sectionForTeam = ({ title, data }: Section): Section => ({
  title,
  data: data.map(forTeam).filter(({ pending, phone, email }) => !pending && (phone || email)),
});

export const phoneContactsForTeam$ = createSelector([phoneContactsSections$], sections =>
  sections.map(section => (section.title === APP_CONTACTS ? section : sectionForTeam(section))),
);

export const phoneAppContactsForTeam$ = createSelector([phoneContactsSections$], sections =>
  sections.map(section => (section.title === APP_CONTACTS ? sectionForTeam(section) : section)),
);

export type Findable = Pick<ContactRecord, 'name' | 'phone' | 'email'>;

/**
 * The people whose name, number or address contains the text. Sections without any are left out.
 */
export const findIn = <Entry extends Findable>(
  sections: ContactSection<Entry>[],
  search: string,
) => {
  const wanted = search.toLowerCase();
  const fits = ({ name, phone, email }: Entry) =>
    [name, phone, email].some(value => value?.toLowerCase().includes(wanted));
  return sections
    .map(({ title, data }) => ({ title, data: wanted ? data.filter(fits) : data }))
    .filter(({ data }) => data.length > 0);
};
