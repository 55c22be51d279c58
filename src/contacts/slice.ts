/*
 * Holds the contacts, the requests, the phone's address book and the groups, along with the
 * contact and the group that are open. An action's payload either replaces a field through
 * `refresh` or `put`, or goes through a helper that works out the next state from the old one. The
 * helpers copy what they change and leave the old state as it was. Answers may come late, so a
 * change of sharing finds its contact by account, and a change of the open group does nothing when
 * none is open.
 */
import { makeReducer, on, put, refresh, signedOut } from '../store/makeReducer';
import type { ContactGroupRecord, ContactsState, PhoneContactRecord } from './records';
import * as set from './setters';

const initial: ContactsState = {
  activeContact: null,
  activeContactAdminDevices: [],
  foundContact: null,
  performedSearch: false,
  contacts: [],
  contactsIds: [],
  phoneContacts: [],
  contactRequests: [],
  contactsList: [],
  contactGroups: [],
  contactsForGroup: [],
  activeGroup: null,
  activeGroupAdminDevices: [],
};

/**
 * Changes the address book entry with this id and leaves the others as they are. Both ids are
 * compared as text, so a `record_id` of 12 is found by "12"; an unknown id changes no entry.
 */
const changePhoneContact = (
  state: ContactsState,
  recordId: string | number,
  change: Partial<PhoneContactRecord>,
): ContactsState => ({
  ...state,
  phoneContacts: state.phoneContacts.map(contact =>
    String(contact.record_id) === String(recordId) ? { ...contact, ...change } : contact,
  ),
});

/**
 * Opens a contact. The trackers that the last one may command are dropped, as they say nothing of
 * this one.
 */
const openContact = (
  state: ContactsState,
  activeContact: ContactsState['activeContact'],
): ContactsState => {
  // Opening account 5 again with a newer record keeps its trackers, while going from 5 to 6, or
  // closing the contact with null, empties the list.
  const isSame = state.activeContact?.contact_user_id === activeContact?.contact_user_id;
  return {
    ...state,
    activeContact,
    activeContactAdminDevices: isSame ? state.activeContactAdminDevices : [],
  };
};

/**
 * Opens a group, or closes it with null. As with contacts, the trackers stay only if the id is the
 * same.
 */
const openGroup = (
  state: ContactsState,
  activeGroup: ContactsState['activeGroup'],
): ContactsState => {
  const isSame = state.activeGroup?.id === activeGroup?.id;
  const activeGroupAdminDevices = isSame ? state.activeGroupAdminDevices : [];
  return { ...state, activeGroup, activeGroupAdminDevices };
};

/** Changes the contact with this account: another one may be open by now. */
const changeSharing = (
  state: ContactsState,
  { id, setting, value }: ReturnType<typeof set.contactSharingUpdated>['payload'],
): ContactsState => {
  // Generic, so that the open contact and the entries of the sections each keep their own type.
  const change = <Contact extends { contact_user_id?: number }>(contact: Contact) =>
    contact.contact_user_id === id ? { ...contact, [setting]: value } : contact;
  // The open contact is held apart from the sections, so both copies must change, or the list and
  // the open screen would disagree.
  return {
    ...state,
    activeContact: state.activeContact && change(state.activeContact),
    contacts: state.contacts.map(({ title, data }) => ({ title, data: data.map(change) })),
  };
};

/** Changes the open group. An answer can come after the group was closed; then nothing changes. */
const changeGroup = (state: ContactsState, change: Partial<ContactGroupRecord>): ContactsState =>
  state.activeGroup ? { ...state, activeGroup: { ...state.activeGroup, ...change } } : state;

const setGroups = refresh<ContactsState, 'contactGroups'>('contactGroups');

/** Stores the groups. The open one may have got another name or picture on another phone. */
const takeGroups = (state: ContactsState, groups: ContactGroupRecord[]): ContactsState => {
  // With no group open, the id to look for is undefined and no group is found.
  const open = groups.find(({ id }) => id === state.activeGroup?.id);
  const next = setGroups(state, groups);
  // Only the name and the photo are taken over, so the contacts already read for the open group
  // stay. If the open group is not among the new ones, it stays open unchanged.
  return open ? changeGroup(next, { name: open.name, photo: open.photo }) : next;
};

/**
 * When no group is open, the filter for a deleted group contact gives undefined, which
 * `changeGroup` then ignores. Deleting a group takes it out of the list alone and does not touch
 * `activeGroup`.
 */
export const contactsReducer = makeReducer<ContactsState>(initial, [
  on(set.setContacts, refresh('contacts')),
  on(set.setContactsIds, refresh('contactsIds')),
  on(set.setPhoneContacts, refresh('phoneContacts')),
  on(set.updateContactPhone, (state, { recordId, phone }) =>
    changePhoneContact(state, recordId, { phone }),
  ),
  on(set.setPhoneContactAsInvited, (state, recordId) =>
    changePhoneContact(state, recordId, { invited: true }),
  ),
  on(set.setContactsForGroup, refresh('contactsForGroup')),
  on(set.setContactRequests, refresh('contactRequests')),
  on(set.setContactsList, refresh('contactsList')),
  on(set.setActiveContact, openContact),
  on(set.contactSharingUpdated, changeSharing),
  on(set.setActiveContactAdminDevices, refresh('activeContactAdminDevices')),
  on(set.setFoundContact, put('foundContact')),
  on(set.setPerformedSearch, put('performedSearch')),
  on(set.setContactGroups, takeGroups),
  on(set.setActiveGroup, openGroup),
  on(set.setContactGroup, put('activeGroup')),
  on(set.setActiveGroupAdminDevices, refresh('activeGroupAdminDevices')),
  on(set.setContactGroupContacts, (state, contacts) => changeGroup(state, { contacts })),
  on(set.groupContactDeleted, (state, deleted) =>
    changeGroup(state, {
      contacts: state.activeGroup?.contacts.filter(({ id }) => id !== deleted),
    }),
  ),
  on(set.groupPhotoUpdated, (state, photo) => changeGroup(state, { photo })),
  on(set.groupPhotoDeleted, state => changeGroup(state, { photo: undefined })),
  on(set.contactGroupDeleted, (state, deleted) => ({
    ...state,
    contactGroups: state.contactGroups.filter(({ id }) => id !== deleted),
  })),
  on(signedOut, () => initial),
]);
