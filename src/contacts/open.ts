/*
 * Opens the screen of a contact or a chat, choosing in the store whom it is about before
 * navigating there.
 */
import { chooseChat } from '../chat/open';
import { navigate } from '../resources/navigation';
import type { Step } from '../store/types';
import { getActiveContactAdminDevices } from './actions';
import type { ContactsState } from './records';
import { setActiveContact } from './setters';

export const openContact =
  (contact: ContactsState['activeContact']): Step =>
  dispatch => {
    dispatch(setActiveContact(contact));
    // Is given no id, so the contact has to be made active first. Navigation doesn't wait for the
    // answer.
    dispatch(getActiveContactAdminDevices());
    navigate('Contact');
  };

/** Opens the chat with the user of this account. */
export const openChatWith =
  (id: number, name: string): Step =>
  dispatch => {
    dispatch(chooseChat({ kind: 'user', id, name }));
    navigate('Chat');
  };
