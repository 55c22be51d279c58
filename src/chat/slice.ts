import { makeReducer, on, put, refresh, signedOut } from '../store/makeReducer';
import type { ChatState } from './records';
import * as set from './setters';

const initial: ChatState = {
  activeType: 'team',
  activeUser: null,
  activeTeam: null,
  activeGroup: null,
  activeFilterType: 'all',
  messages: [],
  info: {},
  messagesSummary: [],
  typing: false,
  searchedUsers: [],
  attachedFiles: [],
  chatBadges: { all: 0, user: 0, team: 0, group: 0 },
  onlineUsers: [],
  fetchNewPortion: null,
};

export const chatReducer = makeReducer<ChatState>(initial, [
  on(set.setActiveChatType, put('activeType')),
  on(set.setActiveChatUser, put('activeUser')),
  on(set.setActiveChatTeam, put('activeTeam')),
  on(set.setActiveChatGroupThread, put('activeGroup')),
  on(set.resetActiveChatType, state => ({
    ...state,
    activeUser: null,
    activeTeam: null,
    activeGroup: null,
  })),
  on(set.setActiveChatFilterType, put('activeFilterType')),
  on(set.setChatPage, (state, { messages = [], info = {} }) => ({ ...state, messages, info })),
  on(set.resetChatMessages, state => ({ ...state, messages: [] })),
  on(set.chatMessageDeleted, (state, deleted) => ({
    ...state,
    messages: state.messages.filter(({ id }) => String(id) !== String(deleted)),
  })),
  on(set.setChatSummary, refresh('messagesSummary')),
  on(set.deleteFromChat, (state, removed) => ({
    ...state,
    messagesSummary: state.messagesSummary.filter(
      ({ id, team_id }) => (removed.type === 'team' ? team_id : id) !== removed.id,
    ),
  })),
  on(set.chatSetTyping, put('typing')),
  on(set.setSearchedUsers, refresh('searchedUsers')),
  on(set.setAttachedFile, put('attachedFiles')),
  on(set.setChatBadges, refresh('chatBadges')),
  on(set.setOnlineUsers, refresh('onlineUsers')),
  on(set.setFetchNewPortion, put('fetchNewPortion')),
  on(signedOut, () => initial),
]);
