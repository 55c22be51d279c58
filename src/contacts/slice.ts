import { LOGOUT } from '../store/logout';
import { makeReducer, put } from '../store/makeReducer';
import { refresh } from '../store/refresh';
import * as type from './records';

type State = type.ContactsState;

const initial: State = {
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

const changePhoneContact = (
  state: State,
  recordId: string | number,
  change: Partial<type.PhoneContactRecord>,
): State => ({
  ...state,
  phoneContacts: state.phoneContacts.map(contact =>
    String(contact.record_id) === String(recordId) ? { ...contact, ...change } : contact,
  ),
});

/** A reply can come after the group was closed; then there is nothing to change. */
const changeGroup = (state: State, change: Partial<type.ContactGroupRecord>): State =>
  state.activeGroup ? { ...state, activeGroup: { ...state.activeGroup, ...change } } : state;

export const contactsReducer = makeReducer<State>(initial, {
  [type.SET_CONTACTS]: refresh('contacts'),
  [type.SET_CONTACTS_IDS]: refresh('contactsIds'),
  [type.SET_PHONE_CONTACTS]: refresh('phoneContacts'),
  [type.UPDATE_CONTACT_PHONE]: (state, { recordId, phone }) =>
    changePhoneContact(state, recordId, { phone }),
  [type.SET_PHONE_CONTACT_INVITED]: (state, recordId) =>
    changePhoneContact(state, recordId, { invited: true }),
  [type.SET_CONTACTS_FOR_GROUP]: refresh('contactsForGroup'),
  [type.SET_CONTACT_REQUESTS]: refresh('contactRequests'),
  [type.SET_CONTACTS_LIST]: refresh('contactsList'),
  [type.SET_ACTIVE_CONTACT]: put('activeContact'),
  [type.SET_ACTIVE_CONTACT_ADMIN_DEVICES]: refresh('activeContactAdminDevices'),
  [type.SET_FOUND_CONTACT]: put('foundContact'),
  [type.SET_PERFORMED_SEARCH]: put('performedSearch'),
  [type.SET_CONTACT_GROUPS]: refresh('contactGroups'),
  [type.SET_ACTIVE_CONTACT_GROUP]: put('activeGroup'),
  [type.SET_CONTACT_GROUP]: put('activeGroup'),
  [type.SET_ACTIVE_GROUP_ADMIN_DEVICES]: refresh('activeGroupAdminDevices'),
  [type.SET_CONTACT_GROUP_CONTACTS]: (state, contacts) => changeGroup(state, { contacts }),
  [type.DELETE_GROUP_CONTACT]: (state, deleted: number) =>
    changeGroup(state, {
      contacts: state.activeGroup?.contacts.filter(({ id }) => id !== deleted),
    }),
  [type.UPDATE_GROUP_PHOTO]: (state, photo) => changeGroup(state, { photo }),
  [type.DELETE_CONTACT_GROUP_PHOTO]: state => changeGroup(state, { photo: null }),
  [type.DELETE_CONTACT_GROUP]: (state, deleted: number) => ({
    ...state,
    contactGroups: state.contactGroups.filter(({ id }) => id !== deleted),
  }),
  [LOGOUT]: () => initial,
});
