import { createListSelector } from '../store/createListSelector';
import type { RootState } from '../store/types';
import {
  type ChatInfoRecord,
  type ChatState,
  type Conversation,
  chatTypeDetect,
  isSame,
  keyOf,
} from './records';

export const rawChatBadges$ = (state: RootState) => state.chatReducer.chatBadges;

export const unreadChatMessages$ = (state: RootState) => {
  const { all, group, team, user } = rawChatBadges$(state);
  return all + group + team + user > 0;
};

export type OpenConversation = Conversation & { name?: string };

const partnerIn = (chat: ChatState): OpenConversation | undefined => {
  const { activeType, activeTeam, activeGroup, activeUser } = chat;
  if (activeType === 'team')
    return activeTeam ? { kind: 'team', id: activeTeam.id, name: activeTeam.name } : undefined;
  if (activeType === 'group')
    return activeGroup ? { kind: 'group', id: activeGroup.id, name: activeGroup.name } : undefined;
  return activeUser ? { kind: 'user', id: activeUser.user_id, name: activeUser.name } : undefined;
};

/** The conversation that was opened last and not closed yet, with the name under which it was opened. */
export const openConversation$ = createListSelector(
  [(state: RootState) => state.chatReducer],
  partnerIn,
);

/** A key for a conversation of the signed-in user, which differs from the next user's. */
export const ownKeyOf = ({ userReducer }: RootState, of: Conversation) =>
  `${userReducer.data.id} ${keyOf(of)}`;

const NOTHING: ChatInfoRecord = {};

/** What is known of a conversation: nothing while the slice holds another one's page. */
export const infoOf$ = ({ chatReducer: { info, pageOf } }: RootState, of: Conversation) =>
  isSame(pageOf, of) ? info : NOTHING;

/**
 * The chats of the chosen filter. Until the filter's own list has come, they are picked from the last list.
 */
export const shownChats$ = createListSelector(
  [
    (state: RootState) => state.chatReducer.messagesSummary,
    (state: RootState) => state.chatReducer.activeFilterType,
  ],
  (rows, filter) => rows.filter(row => filter === 'all' || chatTypeDetect(row) === filter),
);
