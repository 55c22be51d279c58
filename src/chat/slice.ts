/*
 * Holds the chat state: the open conversation and its page of messages, the chat list, and what
 * the user has written or attached but not sent. The kind of the open conversation is set apart
 * from its partner, team or group, so closing clears those three and leaves the kind.
 */
import { keepIdentity } from '../store/keepIdentity';
import { crashed, makeReducer, on, put, refresh, signedOut } from '../store/makeReducer';
import {
  type ChatState,
  type ChatSummaryRecord,
  type Conversation,
  chatTypeDetect,
} from './records';
import * as set from './setters';

/**
 * Signing out returns this very object, so handlers have to copy the state and never change it in
 * place.
 */
const initial: ChatState = {
  activeType: 'team',
  activeUser: null,
  activeTeam: null,
  activeGroup: null,
  activeFilterType: 'all',
  messages: [],
  info: {},
  pageOf: undefined,
  messagesSummary: [],
  typing: false,
  searchedUsers: [],
  attachedFiles: [],
  unsentTexts: [],
  drafts: {},
  chatBadges: { all: 0, user: 0, team: 0, group: 0 },
  onlineUsers: [],
  fetchNewPortion: null,
};

/**
 * A team is matched by `team_id`, as its row's `id` may differ: { id: 1, team_id: 7 } is the row
 * of team 7. The kind must match too, since a group can have the same number.
 */
const isRowOf = (row: ChatSummaryRecord, { kind, id }: Conversation) =>
  chatTypeDetect(row) === kind && (kind === 'team' ? row.team_id : row.id) === id;

/**
 * Message ids are compared as strings, so '12' deletes message 12. A page without `of` clears
 * `pageOf`. Signing out drops even unsent texts, while a crash keeps them with drafts and attached
 * files.
 */
export const chatReducer = makeReducer<ChatState>(initial, [
  on(set.setActiveChatType, put('activeType')),
  // A partner who was typing before the chat was opened may have stopped long ago.
  on(set.setActiveChatUser, (state, activeUser) => ({ ...state, activeUser, typing: false })),
  on(set.setActiveChatTeam, put('activeTeam')),
  on(set.setActiveChatGroupThread, put('activeGroup')),
  on(set.resetActiveChatType, state => ({
    ...state,
    activeUser: null,
    activeTeam: null,
    activeGroup: null,
  })),
  on(set.setActiveChatFilterType, put('activeFilterType')),
  on(set.setChatPage, (state, { messages = [], info = {}, of }) => ({
    ...state,
    messages,
    info: keepIdentity(state.info, info),
    pageOf: of,
  })),
  on(set.resetChatMessages, state => ({ ...state, messages: [] })),
  on(set.chatMessageDeleted, (state, deleted) => ({
    ...state,
    messages: state.messages.filter(({ id }) => String(id) !== String(deleted)),
  })),
  on(set.setChatSummary, refresh('messagesSummary')),
  on(set.deleteFromChat, (state, removed) => ({
    ...state,
    messagesSummary: state.messagesSummary.filter(
      row => !isRowOf(row, { kind: removed.type, id: removed.id }),
    ),
  })),
  on(set.chatSetTyping, put('typing')),
  on(set.setSearchedUsers, refresh('searchedUsers')),
  on(set.setAttachedFile, put('attachedFiles')),
  on(set.setUnsentTexts, put('unsentTexts')),
  on(set.setDraft, (state, { key, text }) => {
    const { [key]: _, ...others } = state.drafts;
    // An empty text removes the entry, so `drafts` holds no empty ones.
    return { ...state, drafts: text ? { ...others, [key]: text } : others };
  }),
  on(set.setChatBadges, refresh('chatBadges')),
  on(set.setOnlineUsers, refresh('onlineUsers')),
  on(set.setFetchNewPortion, put('fetchNewPortion')),
  on(signedOut, () => initial),
  on(crashed, ({ unsentTexts, drafts, attachedFiles }) => ({
    ...initial,
    unsentTexts,
    drafts,
    attachedFiles,
  })),
]);
