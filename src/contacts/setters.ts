import { setter } from '../store/setter';
import {
  type ContactGroupRecord,
  type ContactsState,
  type FoundContact,
  SET_ACTIVE_CONTACT,
  SET_ACTIVE_CONTACT_GROUP,
  SET_FOUND_CONTACT,
  SET_PERFORMED_SEARCH,
  SET_PHONE_CONTACT_INVITED,
  UPDATE_CONTACT_PHONE,
} from './records';

export const setActiveContact = setter<ContactsState['activeContact']>(SET_ACTIVE_CONTACT);
export const setFoundContact = setter<FoundContact | null>(SET_FOUND_CONTACT);
export const setPerformedSearch = setter<boolean>(SET_PERFORMED_SEARCH);
/** Takes the `record_id` of an entry of the address book, as the next one does. */
export const setPhoneContactAsInvited = setter<string>(SET_PHONE_CONTACT_INVITED);
export const updateContactPhone = setter<{ recordId: string; phone: string }>(UPDATE_CONTACT_PHONE);
export const setActiveGroup = setter<ContactGroupRecord | null>(SET_ACTIVE_CONTACT_GROUP);
