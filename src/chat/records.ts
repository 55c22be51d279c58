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

type Picture = { photo?: string | null; icon?: string | null };

export type ChatMessageRecord = {
  id: number;
  user_id: number | string;
  name: string;
  message: string;
  /** The stored file's name; its ending tells how the message shows. */
  file: string | null;
  video_thumb: string | null;
  /** "0" while nobody has seen it, then who has. */
  seen?: string | number | { id: number | string }[];
  seen_mine?: boolean | number;
  /** Wall-clock time of the backend's zone. */
  created: string;
};

/** What the backend tells of a conversation; a team chat, group and direct chat differ in it. */
export type ChatInfoRecord = Picture & {
  id?: number;
  name?: string;
  team?: { name: string };
  users?: ({ id: number; name: string } & Picture)[];
  /** The owner of a group. */
  user_id?: number;
  last_seen?: string;
};

/** A row of the chat list: with `team_id` a team's, with `users` a group's, else a direct chat's. */
export type ChatSummaryRecord = Picture & {
  id: number;
  message: string;
  created: string;
  user_id: number;
  unseen_messages: number | string;
  team_id?: number;
  team_name?: string;
  users?: ({ id: number } & Picture)[];
  name?: string;
  receiver_id?: number;
  user_name?: string;
  contragent?: Picture;
};

export type ChatBadgeCounts = { all: number; user: number; team: number; group: number };

export type ChatUserRecord = Picture & { id: number; name: string; email: string };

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
