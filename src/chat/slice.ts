import { LOGOUT } from '../store/logout';
import { makeReducer, put } from '../store/makeReducer';
import { refresh } from '../store/refresh';
import * as type from './records';

const initial: type.ChatState = {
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

type Fetched = { messages?: type.ChatMessageRecord[]; info?: type.ChatInfoRecord };
type Removed = { type: type.ChatKind; id: number };

export const chatReducer = makeReducer<type.ChatState>(initial, {
  [type.SET_ACTIVE_CHAT_TYPE]: put('activeType'),
  [type.SET_ACTIVE_CHAT_USER]: put('activeUser'),
  [type.SET_ACTIVE_CHAT_TEAM]: put('activeTeam'),
  [type.SET_ACTIVE_CHAT_GROUP_THREAD]: put('activeGroup'),
  [type.RESET_ACTIVE_CHAT_TYPE]: state => ({
    ...state,
    activeUser: null,
    activeTeam: null,
    activeGroup: null,
  }),
  [type.SET_ACTIVE_CHAT_FILTER_TYPE]: put('activeFilterType'),
  [type.GET_CHAT]: (state, { messages = [], info = {} }: Fetched) => ({ ...state, messages, info }),
  [type.RESET_CHAT_MESSAGES]: state => ({ ...state, messages: [] }),
  [type.DELETE_CHAT_MESSAGE]: (state, deleted: number | string) => ({
    ...state,
    messages: state.messages.filter(({ id }) => String(id) !== String(deleted)),
  }),
  [type.GET_CHAT_SUMMARY]: refresh('messagesSummary'),
  [type.DELETE_FROM_CHAT]: (state, removed: Removed) => ({
    ...state,
    messagesSummary: state.messagesSummary.filter(
      ({ id, team_id }) => (removed.type === 'team' ? team_id : id) !== removed.id,
    ),
  }),
  [type.CHAT_SET_TYPING]: put('typing'),
  [type.SET_SEARCHED_USERS]: refresh('searchedUsers'),
  [type.SET_ATTACHED_FILES]: put('attachedFiles'),
  [type.SET_CHAT_BADGES]: refresh('chatBadges'),
  [type.SET_ONLINE_USERS]: refresh('onlineUsers'),
  [type.SET_FETCH_NEW_PORTION]: put('fetchNewPortion'),
  [LOGOUT]: () => initial,
});
