import {
  type Described,
  type Kind,
  list,
  number,
  optional,
  orElse,
  partial,
  record,
  text,
} from '../api/record';
import type { PhotoAsset } from '../platform/photoLibrary.types';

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

export const SET_UNSENT_TEXTS = 'SET_UNSENT_TEXTS';
export const SET_CHAT_DRAFT = 'SET_CHAT_DRAFT';

export type ChatKind = 'team' | 'group' | 'user';
export type ChatFilter = ChatKind | 'all';

/** `id` is that of the team, the group chat or the partner. */
export type Conversation = { kind: ChatKind; id: number };

export const isSame = (one?: Conversation, other?: Conversation) =>
  one?.kind === other?.kind && one?.id === other?.id;

export const keyOf = ({ kind, id }: Conversation) => `${kind}/${id}`;

const picture = { photo: optional(text), icon: optional(text) };
const member = record({ id: number, name: orElse(text, ''), ...picture });

const viewers = list(record({ id: number }));

/** Who has seen a message: a list, or a 0 for nobody and a 1 for the partner of a direct chat. */
const seenMark: Kind<Described<typeof viewers> | '0' | '1'> = given => {
  const mark = number(given);
  if (mark === undefined) return viewers(given);
  return mark ? '1' : '0';
};

/** The backend writes true and false in several ways: missing, empty, 0 and "0" are false. */
const truth: Kind<boolean> = given => given !== undefined && Boolean(given) && given !== '0';

export const chatMessageRecord = record({
  id: number,
  user_id: orElse(number, 0),
  name: orElse(text, ''),
  message: orElse(text, ''),
  /** The name of the stored file. Its ending decides how the message is shown. */
  file: optional(text),
  video_thumb: optional(text),
  /** Another's message without this member counts as seen. */
  seen: optional(seenMark),
  /** Whether the partner of a direct chat has seen this message of the user's. */
  seen_mine: truth,
  /** Wall-clock time of the backend's zone. */
  created: text,
});
export type ChatMessageRecord = Described<typeof chatMessageRecord>;

/** What the backend tells of a conversation. Which members are there depends on the kind of chat. */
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

/** A part of a conversation, with the newest message first. */
export const chatPage = partial({ messages: list(chatMessageRecord), info: chatInfoRecord });
export type ChatPage = Described<typeof chatPage>;

/** A row of the chat list: with `team_id` a team's, with `users` a group's, else a direct chat's. */
export const chatSummaryRecord = record({
  ...picture,
  id: number,
  message: orElse(text, ''),
  /** Missing until somebody has written. */
  created: optional(text),
  /** Who wrote last, but in a group the owner. */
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

/** Tells the kind of a chat by the members that its row has. */
export const chatTypeDetect = (row: Partial<ChatSummaryRecord>) => {
  if ('team_id' in row) return 'team';
  return 'users' in row ? 'group' : 'user';
};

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

/** A file that was chosen or recorded in a conversation and is not known to have arrived. */
export type PendingAttachment = {
  type: 'image' | 'document' | 'voice';
  to: Conversation;
  /** The newest message before the file first went out. Once this is set, the file may have arrived. */
  after?: number;
  /** `oldUri` is the address of the original when this is a copy. */
  file: PhotoAsset & { filename?: string };
};

/** A text that the user has sent and that is not known to have arrived. */
export type UnsentText = {
  /** The moment of writing (ms). No two texts have the same. */
  id: number;
  to: Conversation;
  text: string;
  /**
   * The newest message before the text first went out, 0 when there was none. Once this is set, the text may
   * have arrived.
   */
  after?: number;
  /** `taken`: the text only waits to show among the messages. `refused`: it waits for a press. */
  answer?: 'taken' | 'refused';
};

export type ChatPartner = { user_id: number; name: string };
export type ChatTeam = { id: number; name: string };
export type ChatGroup = { id: number; name?: string };

export type ChatState = {
  activeType: ChatFilter;
  activeUser: ChatPartner | null;
  activeTeam: ChatTeam | null;
  activeGroup: ChatGroup | null;
  activeFilterType: ChatFilter;
  /** The page fetched last; the open conversation keeps its own, longer list. */
  messages: ChatMessageRecord[];
  info: ChatInfoRecord;
  /** The conversation to which `messages` and `info` belong. */
  pageOf?: Conversation;
  messagesSummary: ChatSummaryRecord[];
  typing: boolean;
  searchedUsers: ChatUserRecord[];
  attachedFiles: PendingAttachment[];
  /** The oldest first. */
  unsentTexts: UnsentText[];
  /** What stands in the text fields, by the key of the conversation. */
  drafts: Record<string, string>;
  chatBadges: ChatBadgeCounts;
  onlineUsers: ChatUserRecord[];
  /** When (ms) the backend last told of new messages; an open conversation then fetches them. */
  fetchNewPortion: number | null;
};
