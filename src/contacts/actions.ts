import { backendRead } from '../api/backendRead';
import type { Step } from '../store/types';
import {
  type ContactGroupMemberRecord,
  type ContactGroupRecord,
  type ContactRequestRecord,
  type ContactSection,
  SET_CONTACT_GROUP_CONTACTS,
  SET_CONTACT_GROUPS,
  SET_CONTACT_REQUESTS,
  SET_CONTACTS,
  SET_CONTACTS_IDS,
} from './records';

type Contacts = { contacts: ContactSection[]; ids: number[] };

export const getContacts = (): Step<Promise<void>> => async dispatch => {
  const read = backendRead<Contacts>({
    method: 'getContacts',
    path: 'contacts',
    pick: body => body,
    fits: ({ contacts, ids }: Contacts) => Array.isArray(contacts) && Array.isArray(ids),
  });
  const reply = await dispatch(read);
  if (!reply) return;
  dispatch({ type: SET_CONTACTS, payload: reply.contacts });
  dispatch({ type: SET_CONTACTS_IDS, payload: reply.ids });
};

export const getContactRequests = () =>
  backendRead<ContactRequestRecord[]>({
    method: 'getContactRequests',
    path: 'contacts/requests',
    pick: body => body.requests,
    into: SET_CONTACT_REQUESTS,
  });

export const getContactGroups = () =>
  backendRead<ContactGroupRecord[]>({
    method: 'getContactGroups',
    path: 'contacts/groups',
    pick: body => body.groups,
    into: SET_CONTACT_GROUPS,
  });

/** The members of the open group. They come too late when another one was opened meanwhile. */
export const getContactGroupContacts =
  (groupId: number): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const read = backendRead<ContactGroupMemberRecord[]>({
      method: 'getContactGroupContacts',
      path: `contacts/group/contacts/${groupId}`,
      pick: body => body.contacts,
    });
    const members = await dispatch(read);
    if (members && getState().contactsReducer.activeGroup?.id === groupId)
      dispatch({ type: SET_CONTACT_GROUP_CONTACTS, payload: members });
  };
