import {
  type Described,
  flag,
  list,
  number,
  optional,
  orElse,
  partial,
  record,
  text,
} from '../api/record';

export const SET_ACTIVE_CHAT_TYPE = 'SET_ACTIVE_CHAT_TYPE';
export const SET_ACTIVE_CHAT_USER = 'SET_ACTIVE_CHAT_USER';
export const SET_ACTIVE_CHAT_TEAM = 'SET_ACTIVE_CHAT_TEAM';
export const SET_ACTIVE_CHAT_GROUP_THREAD = 'SET_ACTIVE_CHAT_GROUP_THREAD';
export const RESET_ACTIVE_CHAT_TYPE = 'RESET_ACTIVE_CHAT_TYPE';
export const SET_ACTIVE_CHAT_FILTER_TYPE = 'SET_ACTIVE_CHAT_FILTER_TYPE';
export const GET_CHAT = 'GET_CHAT';
export const RESET_CHAT_MESSAGES = 'RESET_CHAT_MESSAGES';
export const DELETE_CHAT_MESSAGE = 'DELETE_CHAT_MESSAGE';
export const GET_CHAT_SUMMARY = 'GET_CHAT_SUMMARY';
export const DELETE_FROM_CHAT = 'DELETE_FROM_CHAT';
export const CHAT_SET_TYPING = 'CHAT_SET_TYPING';
export const SET_SEARCHED_USERS = 'SET_SEARCHED_USERS';
export const SET_ATTACHED_FILES = 'SET_ATTACHED_FILES';
export const SET_CHAT_BADGES = 'SET_CHAT_BADGES';
export const SET_ONLINE_USERS = 'SET_ONLINE_USERS';
export const SET_FETCH_NEW_PORTION = 'SET_FETCH_NEW_PORTION';

export type ChatKind = 'team' | 'group' | 'user';
export type ChatFilter = ChatKind | 'all';

const picture = { photo: optional(text), icon: optional(text) };
const member = record({ id: number, name: orElse(text, ''), ...picture });

export const chatMessageRecord = record({
  id: number,
  user_id: orElse(number, 0),
  name: orElse(text, ''),
  message: orElse(text, ''),
  /** The stored file's name; its ending tells how the message shows. */
  file: optional(text),
  video_thumb: optional(text),
  /** Who has seen it. Until somebody has, the backend sends a "0". */
  seen: orElse(list(record({ id: number })), []),
  seen_mine: optional(flag),
  /** Wall-clock time of the backend's zone. */
  created: text,
});
export type ChatMessageRecord = Described<typeof chatMessageRecord>;

/** What the backend tells of a conversation; a team chat, group and direct chat differ in it. */
export const chatInfoRecord = partial({
  ...picture,
  id: number,
  name: text,
  team: record({ name: text }),
  users: list(member),
  /** The owner of a group. */
  user_id: number,
  last_seen: text,
});
export type ChatInfoRecord = Described<typeof chatInfoRecord>;

/** A row of the chat list: with `team_id` a team's, with `users` a group's, else a direct chat's. */
export const chatSummaryRecord = record({
  ...picture,
  id: number,
  message: orElse(text, ''),
  created: text,
  user_id: optional(number),
  unseen_messages: orElse(number, 0),
  team_id: optional(number),
  team_name: optional(text),
  users: optional(list(member)),
  name: optional(text),
  receiver_id: optional(number),
  user_name: optional(text),
  contragent: optional(record(picture)),
});
export type ChatSummaryRecord = Described<typeof chatSummaryRecord>;

const count = orElse(number, 0);
export const chatBadgeCounts = record({ all: count, user: count, team: count, group: count });
export type ChatBadgeCounts = Described<typeof chatBadgeCounts>;

export const chatUserRecord = record({
  ...picture,
  id: number,
  name: orElse(text, ''),
  email: optional(text),
});
export type ChatUserRecord = Described<typeof chatUserRecord>;

/** Chosen in the compose bar and not sent yet. */
export type PendingAttachment = {
  type: 'image' | 'document';
  file: {
    uri: string;
    /** The photo from which a smaller copy was made. */
    oldUri?: string;
    filename?: string;
    fileName?: string;
    type?: string;
    [detail: string]: unknown;
  };
};

export type ChatPartner = { user_id: number; name: string };
export type ChatTeam = { id: number; name: string };
export type ChatGroup = { id: number };

export type ChatState = {
  activeType: ChatFilter;
  activeUser: ChatPartner | null;
  activeTeam: ChatTeam | null;
  activeGroup: ChatGroup | null;
  activeFilterType: ChatFilter;
  /** The page fetched last; the open conversation keeps its own, longer list. */
  messages: ChatMessageRecord[];
  info: ChatInfoRecord;
  messagesSummary: ChatSummaryRecord[];
  typing: boolean;
  searchedUsers: ChatUserRecord[];
  attachedFiles: PendingAttachment[];
  chatBadges: ChatBadgeCounts;
  onlineUsers: ChatUserRecord[];
  /** When (ms) the backend last told of new messages; an open conversation then fetches them. */
  fetchNewPortion: number | null;
};
