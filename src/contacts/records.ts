export const SET_CONTACTS = 'SET_CONTACTS';
export const SET_CONTACTS_IDS = 'SET_CONTACTS_IDS';
export const SET_PHONE_CONTACTS = 'SET_PHONE_CONTACTS';
export const UPDATE_CONTACT_PHONE = 'UPDATE_CONTACT_PHONE';
export const SET_PHONE_CONTACT_INVITED = 'SET_PHONE_CONTACT_INVITED';
export const SET_CONTACTS_FOR_GROUP = 'SET_CONTACTS_FOR_GROUP';
export const SET_CONTACT_REQUESTS = 'SET_CONTACT_REQUESTS';
export const SET_CONTACTS_LIST = 'SET_CONTACTS_LIST';
export const SET_ACTIVE_CONTACT = 'SET_ACTIVE_CONTACT';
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

type Flag = boolean | number;

type Person = {
  name: string;
  email?: string | null;
  photo?: string | null;
  icon?: string | null;
};

/** The positions that are shared with a contact or a group, and in which window of time. */
type Sharing = {
  user_sharing: number;
  dogs_sharing: number;
  user_start?: string | null;
  user_end?: string | null;
  dogs_start?: string | null;
  dogs_end?: string | null;
};

export type ContactRecord = Person &
  Sharing & {
    /** The entry's own id; the account's is `contact_user_id`. */
    id: number;
    contact_user_id: number;
    phone?: string | null;
    /** Invited by phone or e-mail, without an account yet. */
    guest?: Flag;
    accepted?: Flag;
  };

export type ContactGroupMemberRecord = Person & {
  /** The account's id, as is `contact_user_id`. */
  id: number;
  contact_user_id: number;
  accepted?: Flag;
  group_user_sharing?: number;
  group_dogs_sharing?: number;
};

export type ContactGroupRecord = Sharing & {
  id: number;
  name: string;
  photo?: string | null;
  /** The owner's account id. */
  user_id: number;
  owner: ContactGroupMemberRecord;
  /** Without the owner. */
  contacts: ContactGroupMemberRecord[];
  chat_id?: number | null;
};

export type ContactRequestRecord = {
  id: number;
  /** Accepting and declining name the request by this id. */
  uc_id: number;
  name: string;
  photo?: string | null;
  created_at: string;
};

/** An entry of the phone's address book, with what the backend knows of it. */
export type PhoneContactRecord = {
  record_id: string;
  user_id?: string;
  name: string;
  phone?: string;
  email?: string;
  phones?: string[];
  emails?: string[];
  /** Has an account. Absent until the backend has answered. */
  isUser?: Flag;
  id?: number;
  user?: { contact?: Flag; guest?: Flag };
  contact?: Flag;
  guest?: Flag;
  pending?: Flag;
  invited?: Flag;
  /** Can be invited to a team by phone or e-mail. */
  validContact?: boolean;
};

export type ContactSection<Entry = ContactRecord> = { title: string; data: Entry[] };

/** The account that a search found, or only what was searched for. */
export type FoundContact = Partial<Person> & { id?: number; search: string };

export type ContactsState = {
  activeContact: ContactRecord | ContactGroupMemberRecord | null;
  /** The user's own devices over which the open contact has full control. */
  activeContactAdminDevices: number[];
  foundContact: FoundContact | null;
  performedSearch: boolean;
  contacts: ContactSection[];
  /** The accounts among the contacts. */
  contactsIds: number[];
  phoneContacts: PhoneContactRecord[];
  contactRequests: ContactRequestRecord[];
  contactsList: ContactRecord[];
  contactGroups: ContactGroupRecord[];
  contactsForGroup: ContactRecord[];
  activeGroup: ContactGroupRecord | null;
  activeGroupAdminDevices: number[];
};
