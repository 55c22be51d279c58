import { isObjectReply, isRefused, isStatus200Reply, isTakenReply } from '../api/backendCall';
import { backendOutcome } from '../api/backendOutcome';
import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { list } from '../api/record';
import { withTime } from '../api/withTime';
import { INTERVALS } from '../resources/intervals';
import type { Step } from '../store/types';
import {
  type ChatFilter,
  type ChatInfoRecord,
  type ChatKind,
  type ChatMessageRecord,
  type ChatSummaryRecord,
  type ChatUserRecord,
  type Conversation,
  chatBadgeCounts,
  chatPage,
  chatSummaryRecord,
  chatUserRecord,
  isSame,
  keyOf,
} from './records';
import { openConversation$ } from './selectors';
import { watchNewest } from './sending/newest';
import * as set from './setters';

/** Puts a page into the slice, unless another conversation was opened before the page came. */
const show =
  (of: Conversation, page: Parameters<typeof set.setChatPage>[0]): Step =>
  (dispatch, getState) => {
    const open = openConversation$(getState());
    if (open && isSame(open, of)) dispatch(set.setChatPage({ ...page, of }));
  };

/**
 * Fetches a page of messages, the newest first: with `old` those before the message `id`, with `new` all
 * since that message, without an id the newest page. New messages of an open conversation also go to the
 * slice. Gives null when the backend refuses, as it does once the user no longer takes part in the
 * conversation, and false when no answer comes. With `onlyChanges` the backend need not send an unchanged
 * page again.
 */
export const getChatV2 =
  (
    of: Conversation,
    id: number | false,
    type: 'old' | 'new',
    onlyChanges = false,
  ): Step<Promise<ChatMessageRecord[] | false | null>> =>
  async dispatch => {
    let isRefusal = false;
    const noteNewest = dispatch(watchNewest(of, id));
    const page = await dispatch(
      backendRead({
        method: 'getChatV2',
        path: `chat/${of.kind}-v2/${of.id}?id=${id}&type=${type}`,
        // Texts and files may have to wait for this page before they can be sent.
        options: { timeout: INTERVALS.extraLong, onlyChanges },
        accepts: reply => {
          isRefusal = isObjectReply(reply) && isRefused(reply.data);
          return isTakenReply(reply);
        },
        reply: chatPage,
      }),
    );
    if (!page) return isRefusal ? null : false;
    const { messages = [] } = page;
    if (type === 'new') noteNewest(messages);
    // Older messages are only for who has asked: a conversation opened anew since then would get a gap.
    dispatch(show(of, type === 'new' ? page : { info: page.info }));
    return messages;
  };

/** Fetches a conversation and gives its `info`. The newest messages come along, and both go to the slice. */
export const getChat =
  (of: Conversation): Step<Promise<ChatInfoRecord | false>> =>
  async dispatch => {
    const page = await dispatch(
      backendRead({ method: 'getChat', path: `chat/${keyOf(of)}`, isFresh: true, reply: chatPage }),
    );
    if (!page) return false;
    dispatch(show(of, page));
    return page.info ?? {};
  };

const lists: Record<ChatFilter, string> = {
  all: 'chat',
  team: 'chat/team',
  user: 'chat/user',
  group: 'chat/group',
};

const hasNews = ({ unseen_messages }: ChatSummaryRecord) => Number(unseen_messages > 0);

/** Chats with unread messages first, then the latest. */
const sortChats = (rows: ChatSummaryRecord[]) =>
  [...rows].sort(
    (one, other) =>
      hasNews(other) - hasNews(one) || (other.created ?? '').localeCompare(one.created ?? ''),
  );

export const getChatSummary = () =>
  backendRead({
    method: 'getChatSummary',
    path: ({ chatReducer }) => lists[chatReducer.activeFilterType],
    isFresh: true,
    reply: list(chatSummaryRecord),
    into: (rows: ChatSummaryRecord[]) => set.setChatSummary(sortChats(rows)),
  });

/** Fetches the chats of one kind past the slice, to find out whether a chat still exists. */
export const getChatsOf = (kind: ChatKind) =>
  backendRead({
    method: `getChatSummary ${kind}`,
    path: lists[kind],
    isFresh: true,
    reply: list(chatSummaryRecord),
  });

/** Gives the status of the answer, or undefined when none came. */
export const sendChatMessage = (to: Conversation, message: string) =>
  backendOutcome('sendChatMessage', withTime(`chat/${keyOf(to)}`), 'post', {
    fields: { message },
    accepts: isTakenReply,
    options: { timeout: INTERVALS.extraLong },
  });

export const deleteChatMessage = ({ kind }: Conversation, id: number) =>
  backendSend({
    method: 'deleteChatMessage',
    verb: 'delete',
    path: `chat/${kind}/message/${id}?aws=1`,
    into: () => set.chatMessageDeleted(id),
  });

export const chatSendTyping = ({ kind, id }: Conversation, isTyping: boolean) =>
  backendSend({
    method: 'chatSendTyping',
    path: withTime(`chat/typing/${kind}/${isTyping}`),
    fields: { id },
  });

/** Gives the status of the answer, or undefined when none came. */
export const chatMarkSeen = ({ kind }: Conversation, id: number) =>
  backendOutcome('chatMarkSeen', withTime(`chat/${kind}/seen/${id}`), 'post', {
    fields: { id },
    accepts: isTakenReply,
    options: { timeout: INTERVALS.extraLong },
  });

export const getChatBadges = () =>
  backendRead({
    method: 'getChatBadges',
    path: 'chat/badges',
    reply: chatBadgeCounts,
    into: set.setChatBadges,
  });

export const getOnlineUsers = () =>
  backendRead({
    method: 'getOnlineUsers',
    path: 'chat/online-users',
    reply: list(chatUserRecord),
    into: set.setOnlineUsers,
  });

/** Finds other users by name or e-mail address. An empty text finds all of them. */
export const findUsers =
  (pattern: string): Step<Promise<ChatUserRecord[] | false>> =>
  async (dispatch, getState) => {
    const found = await dispatch(
      backendRead({
        method: 'handleInputTextChange ChatSearch',
        path: `team/search?pattern=${encodeURIComponent(pattern)}`,
        isFresh: true,
        accepts: isStatus200Reply,
        reply: list(chatUserRecord),
      }),
    );
    const isOther = ({ id }: ChatUserRecord) => id !== getState().userReducer.data.id;
    return found ? found.filter(isOther) : false;
  };

/** Fetches the users among whom the chat list searches. */
export const searchUsers =
  (pattern: string): Step<Promise<void>> =>
  async dispatch => {
    const found = await dispatch(findUsers(pattern));
    if (found) dispatch(set.setSearchedUsers(found));
  };

/** Tells the backend that a group's chat is open. */
export const getChatGroupUsers = (groupId: number) =>
  backendSend({
    method: 'getChatGroupUsers',
    verb: 'get',
    path: `chat/group/users/${groupId}?&time=${Date.now()}`,
  });

/** For calls that may answer with anything once they have done their work: only a refusal is a failure. */
const change = (method: string, verb: 'put' | 'patch' | 'delete', path: string, body?: object) =>
  backendSend({ method, verb, path, body, accepts: ({ data }) => !isRefused(data) });

/** Takes a direct chat off the list until somebody writes again. `id` is that of its row in the list. */
export const sleepUserChatAsync = (id: number) =>
  change('sleepUserChatAsync', 'put', `chat/user/sleep/${id}`);

export const sleepTeamChatAsync = (teamId: number) =>
  change('sleepTeamChatAsync', 'put', `chat/team/sleep/${teamId}`);

export const removeChatGroupUser = (groupId: number, userId: number) =>
  change('removeChatGroupUser', 'delete', `chat/group/${groupId}/remove-user/${userId}`);

export const leaveGroupChatAsync =
  (groupId: number): Step<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(removeChatGroupUser(groupId, getState().userReducer.data.id ?? 0));

export const deleteGroupChatAsync = (groupId: number) =>
  change('deleteGroupChat', 'delete', `chat/group/${groupId}`);

export const changeGroupChatName = (groupId: number, name: string) =>
  change('changeGroupChatName', 'patch', `chat/group/${groupId}`, { name });
