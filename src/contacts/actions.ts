import { backendRead } from '../api/backendRead';
import type { Step } from '../store/types';
import type { ContactGroupMemberRecord, ContactSection } from './records';
import {
  setContactGroupContacts,
  setContactGroups,
  setContactRequests,
  setContacts,
  setContactsIds,
} from './setters';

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
  dispatch(setContacts(reply.contacts));
  dispatch(setContactsIds(reply.ids));
};

export const getContactRequests = () =>
  backendRead({
    method: 'getContactRequests',
    path: 'contacts/requests',
    pick: body => body.requests,
    into: setContactRequests,
  });

export const getContactGroups = () =>
  backendRead({
    method: 'getContactGroups',
    path: 'contacts/groups',
    pick: body => body.groups,
    into: setContactGroups,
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
      dispatch(setContactGroupContacts(members));
  };
