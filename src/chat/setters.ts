import { setter } from '../store/setter';
import * as type from './records';

export const setActiveChatType = setter<type.ChatFilter>(type.SET_ACTIVE_CHAT_TYPE);
export const setActiveChatUser = setter<type.ChatPartner>(type.SET_ACTIVE_CHAT_USER);
export const setActiveChatTeam = setter<type.ChatTeam>(type.SET_ACTIVE_CHAT_TEAM);
export const setActiveChatGroupThread = setter<type.ChatGroup>(type.SET_ACTIVE_CHAT_GROUP_THREAD);
export const resetActiveChatType = () => ({ type: type.RESET_ACTIVE_CHAT_TYPE });
export const setActiveChatFilterType = setter<type.ChatFilter>(type.SET_ACTIVE_CHAT_FILTER_TYPE);
export const chatSetTyping = setter<boolean>(type.CHAT_SET_TYPING);

/** Tells an open conversation that the backend holds newer messages. */
export const setFetchNewPortion = () => ({
  type: type.SET_FETCH_NEW_PORTION,
  payload: Date.now(),
});

/** Takes the whole new list. */
export const setAttachedFile = setter<type.PendingAttachment[]>(type.SET_ATTACHED_FILES);

/** Takes a conversation off the list. */
export const deleteFromChat = (kind: type.ChatKind, id: number) => ({
  type: type.DELETE_FROM_CHAT,
  payload: { type: kind, id },
});
