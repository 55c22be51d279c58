import { createAction } from '@reduxjs/toolkit';
import * as type from './records';

export const setActiveChatType = createAction<type.ChatFilter>(type.SET_ACTIVE_CHAT_TYPE);
export const setActiveChatUser = createAction<type.ChatPartner>(type.SET_ACTIVE_CHAT_USER);
export const setActiveChatTeam = createAction<type.ChatTeam>(type.SET_ACTIVE_CHAT_TEAM);
export const setActiveChatGroupThread = createAction<type.ChatGroup>(
  type.SET_ACTIVE_CHAT_GROUP_THREAD,
);
export const resetActiveChatType = createAction(type.RESET_ACTIVE_CHAT_TYPE);
export const setActiveChatFilterType = createAction<type.ChatFilter>(
  type.SET_ACTIVE_CHAT_FILTER_TYPE,
);
export const chatSetTyping = createAction<boolean>(type.CHAT_SET_TYPING);

/** `of` is the conversation to which the page belongs. */
export const setChatPage = createAction<type.ChatPage & { of?: type.Conversation }>(type.GET_CHAT);
export const resetChatMessages = createAction(type.RESET_CHAT_MESSAGES);
export const chatMessageDeleted = createAction<number | string>(type.DELETE_CHAT_MESSAGE);
export const setChatSummary = createAction<type.ChatSummaryRecord[]>(type.GET_CHAT_SUMMARY);
export const setChatBadges = createAction<type.ChatBadgeCounts>(type.SET_CHAT_BADGES);
export const setSearchedUsers = createAction<type.ChatUserRecord[]>(type.SET_SEARCHED_USERS);
export const setOnlineUsers = createAction<type.ChatUserRecord[]>(type.SET_ONLINE_USERS);

/** Tells an open conversation that the backend holds newer messages. */
export const setFetchNewPortion = createAction(type.SET_FETCH_NEW_PORTION, () => ({
  payload: Date.now(),
}));

/** Replaces the whole list of files. */
export const setAttachedFile = createAction<type.PendingAttachment[]>(type.SET_ATTACHED_FILES);

/** Replaces the whole list of texts. */
export const setUnsentTexts = createAction<type.UnsentText[]>(type.SET_UNSENT_TEXTS);

/** Keeps what stands in the text field of a conversation. */
export const setDraft = createAction(
  type.SET_CHAT_DRAFT,
  (to: type.Conversation, text: string) => ({ payload: { key: type.keyOf(to), text } }),
);

/** Takes a conversation off the chat list. */
export const deleteFromChat = createAction(
  type.DELETE_FROM_CHAT,
  (kind: type.ChatKind, id: number) => ({ payload: { type: kind, id } }),
);
