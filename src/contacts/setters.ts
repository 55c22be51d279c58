import { createAction } from '@reduxjs/toolkit';
import * as type from './records';

export const setContacts = createAction<type.ContactSection[]>(type.SET_CONTACTS);
export const setContactsIds = createAction<number[]>(type.SET_CONTACTS_IDS);
export const setContactsList = createAction<type.ContactRecord[]>(type.SET_CONTACTS_LIST);
export const setContactRequests = createAction<type.ContactRequestRecord[]>(
  type.SET_CONTACT_REQUESTS,
);
export const setActiveContact = createAction<type.ContactsState['activeContact']>(
  type.SET_ACTIVE_CONTACT,
);
export const contactSharingUpdated = createAction<{
  /** The contact's account id. */
  id: number;
  setting: type.SharingSetting;
  value: number;
}>(type.UPDATE_CONTACT_SHARING);
export const setActiveContactAdminDevices = createAction<number[]>(
  type.SET_ACTIVE_CONTACT_ADMIN_DEVICES,
);
export const setFoundContact = createAction<type.FoundContact | null>(type.SET_FOUND_CONTACT);
export const setPerformedSearch = createAction<boolean>(type.SET_PERFORMED_SEARCH);

export const setPhoneContacts = createAction<type.PhoneContactRecord[]>(type.SET_PHONE_CONTACTS);
/** Takes an entry's `record_id` in the address book, as does `updateContactPhone`. */
export const setPhoneContactAsInvited = createAction<string>(type.SET_PHONE_CONTACT_INVITED);
export const updateContactPhone = createAction<{ recordId: string; phone: string }>(
  type.UPDATE_CONTACT_PHONE,
);

export const setContactGroups = createAction<type.ContactGroupRecord[]>(type.SET_CONTACT_GROUPS);
export const contactGroupDeleted = createAction<number>(type.DELETE_CONTACT_GROUP);
export const setContactsForGroup = createAction<type.ContactRecord[]>(type.SET_CONTACTS_FOR_GROUP);
export const setActiveGroup = createAction<type.ContactGroupRecord | null>(
  type.SET_ACTIVE_CONTACT_GROUP,
);

/** The next actions change the open group. */
export const setContactGroup = createAction<type.ContactGroupRecord>(type.SET_CONTACT_GROUP);
export const setActiveGroupAdminDevices = createAction<number[]>(
  type.SET_ACTIVE_GROUP_ADMIN_DEVICES,
);
export const setContactGroupContacts = createAction<type.ContactGroupMemberRecord[]>(
  type.SET_CONTACT_GROUP_CONTACTS,
);
export const groupContactDeleted = createAction<number>(type.DELETE_GROUP_CONTACT);
export const groupPhotoUpdated = createAction<string>(type.UPDATE_GROUP_PHOTO);
export const groupPhotoDeleted = createAction(type.DELETE_CONTACT_GROUP_PHOTO);
