import { type Described, flag, list, number, optional, orElse, record, text } from '../api/record';

export const SET_CONTACTS = 'SET_CONTACTS';
export const SET_CONTACTS_IDS = 'SET_CONTACTS_IDS';
export const SET_PHONE_CONTACTS = 'SET_PHONE_CONTACTS';
export const UPDATE_CONTACT_PHONE = 'UPDATE_CONTACT_PHONE';
export const SET_PHONE_CONTACT_INVITED = 'SET_PHONE_CONTACT_INVITED';
export const SET_CONTACTS_FOR_GROUP = 'SET_CONTACTS_FOR_GROUP';
export const SET_CONTACT_REQUESTS = 'SET_CONTACT_REQUESTS';
export const SET_CONTACTS_LIST = 'SET_CONTACTS_LIST';
export const SET_ACTIVE_CONTACT = 'SET_ACTIVE_CONTACT';
export const UPDATE_CONTACT_SHARING = 'UPDATE_CONTACT_SHARING';
export const SET_ACTIVE_CONTACT_ADMIN_DEVICES = 'SET_ACTIVE_CONTACT_ADMIN_DEVICES';
export const SET_FOUND_CONTACT = 'SET_FOUND_CONTACT';
export const SET_PERFORMED_SEARCH = 'SET_PERFORMED_SEARCH';
export const SET_CONTACT_GROUPS = 'SET_CONTACT_GROUPS';
export const SET_ACTIVE_CONTACT_GROUP = 'SET_ACTIVE_CONTACT_GROUP';
export const SET_CONTACT_GROUP = 'SET_CONTACT_GROUP';
export const SET_ACTIVE_GROUP_ADMIN_DEVICES = 'SET_ACTIVE_GROUP_ADMIN_DEVICES';
export const SET_CONTACT_GROUP_CONTACTS = 'SET_CONTACT_GROUP_CONTACTS';
export const DELETE_GROUP_CONTACT = 'DELETE_GROUP_CONTACT';
export const UPDATE_GROUP_PHOTO = 'UPDATE_GROUP_PHOTO';
export const DELETE_CONTACT_GROUP_PHOTO = 'DELETE_CONTACT_GROUP_PHOTO';
export const DELETE_CONTACT_GROUP = 'DELETE_CONTACT_GROUP';

const person = {
  name: orElse(text, ''),
  email: optional(text),
  photo: optional(text),
  icon: optional(text),
};

/** Whether positions are shared with a contact or a group, and in which window of time. */
const sharing = {
  user_sharing: orElse(number, 0),
  dogs_sharing: orElse(number, 0),
  user_start: optional(text),
  user_end: optional(text),
  dogs_start: optional(text),
  dogs_end: optional(text),
};

export type SharingSetting = 'user_sharing' | 'dogs_sharing';

export const contactRecord = record({
  ...person,
  ...sharing,
  /** The entry's own id; the account's is `contact_user_id`. */
  id: number,
  contact_user_id: optional(number),
  phone: optional(text),
  /** True for somebody who was invited by phone or e-mail and has no account yet. */
  guest: optional(flag),
  accepted: optional(flag),
});
export type ContactRecord = Described<typeof contactRecord>;

/** The id of a contact's account; a guest has none. */
export const accountOf = ({ contact_user_id }: ContactRecord) => contact_user_id;

export const contactGroupMemberRecord = record({
  ...person,
  /** The account's id, as is `contact_user_id`. */
  id: number,
  contact_user_id: optional(number),
  accepted: optional(flag),
  group_user_sharing: optional(number),
  group_dogs_sharing: optional(number),
});
export type ContactGroupMemberRecord = Described<typeof contactGroupMemberRecord>;

export const contactGroupRecord = record({
  ...sharing,
  id: number,
  name: orElse(text, ''),
  photo: optional(text),
  /** The owner's account id. */
  user_id: orElse(number, 0),
  owner: optional(contactGroupMemberRecord),
  /** All members but the owner. */
  contacts: orElse(list(contactGroupMemberRecord), []),
  chat_id: optional(number),
});
export type ContactGroupRecord = Described<typeof contactGroupRecord>;

export const contactRequestRecord = record({
  id: number,
  /** Accepting and declining name the request by this id. */
  uc_id: number,
  name: orElse(text, ''),
  photo: optional(text),
  created_at: text,
});
export type ContactRequestRecord = Described<typeof contactRequestRecord>;

const known = { contact: optional(flag), guest: optional(flag) };

/** An entry of the phone's address book, with what the backend knows of it. */
export const phoneContactRecord = record({
  record_id: text,
  user_id: optional(text),
  name: orElse(text, ''),
  phone: optional(text),
  email: optional(text),
  phones: optional(list(text)),
  emails: optional(list(text)),
  /** True for somebody with an account. Missing until the backend has answered. */
  isUser: optional(flag),
  id: optional(number),
  user: optional(record({ id: optional(number), ...known })),
  ...known,
  pending: optional(flag),
  invited: optional(flag),
});
export type PhoneContactRecord = Described<typeof phoneContactRecord> & {
  /** True when an invitation to a team can reach the person by phone or e-mail. */
  validContact?: boolean;
};

export const contactSection = record({ title: text, data: list(contactRecord) });
export const contactsReply = record({ contacts: list(contactSection), ids: list(number) });
export type ContactsReply = Described<typeof contactsReply>;

export type ContactSection<Entry = ContactRecord> = { title: string; data: Entry[] };

/**
 * The account that a search has found. Without one only `search` is there, the text that was looked
 * for.
 */
export const foundContact = record({
  ...person,
  name: optional(text),
  id: optional(number),
  search: text,
});
export type FoundContact = Described<typeof foundContact>;

export type ContactsState = {
  activeContact: ContactRecord | ContactGroupMemberRecord | null;
  /** The user's own devices over which the open contact has full control. */
  activeContactAdminDevices: number[];
  foundContact: FoundContact | null;
  performedSearch: boolean;
  contacts: ContactSection[];
  /** The ids of the contacts' accounts. */
  contactsIds: number[];
  phoneContacts: PhoneContactRecord[];
  contactRequests: ContactRequestRecord[];
  contactsList: ContactRecord[];
  contactGroups: ContactGroupRecord[];
  contactsForGroup: ContactRecord[];
  activeGroup: ContactGroupRecord | null;
  activeGroupAdminDevices: number[];
};
