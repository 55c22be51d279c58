import { backendRead } from '../api/backendRead';
import { list } from '../api/record';
import type { Step } from '../store/types';
import {
  type ContactsReply,
  contactGroupMemberRecord,
  contactGroupRecord,
  contactRequestRecord,
  contactsReply,
} from './records';
import * as set from './setters';

const storeContacts =
  ({ contacts, ids }: ContactsReply): Step =>
  dispatch => {
    dispatch(set.setContacts(contacts));
    dispatch(set.setContactsIds(ids));
  };

export const getContacts = () =>
  backendRead({
    method: 'getContacts',
    path: 'contacts',
    pick: body => body,
    reply: contactsReply,
    into: storeContacts,
  });

export const getContactRequests = () =>
  backendRead({
    method: 'getContactRequests',
    path: 'contacts/requests',
    pick: body => body.requests,
    reply: list(contactRequestRecord),
    into: set.setContactRequests,
  });

export const getContactGroups = () =>
  backendRead({
    method: 'getContactGroups',
    path: 'contacts/groups',
    pick: body => body.groups,
    reply: list(contactGroupRecord),
    into: set.setContactGroups,
  });

/** The members of the open group. */
export const getContactGroupContacts = (groupId: number) =>
  backendRead({
    method: 'getContactGroupContacts',
    path: ({ contactsReducer }) =>
      contactsReducer.activeGroup?.id === groupId && `contacts/group/contacts/${groupId}`,
    pick: body => body.contacts,
    reply: list(contactGroupMemberRecord),
    into: set.setContactGroupContacts,
  });
