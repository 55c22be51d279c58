import { refreshAll } from '../../api/refreshAll';
import type { Step } from '../../store/types';
import { chatMarkSeen, getChatBadges } from '../actions';
import type { ChatKind, ChatMessageRecord, Conversation } from '../records';

type Message = Pick<ChatMessageRecord, 'seen' | 'seen_mine'>;

/** Whether the others have seen a message of the user's. In a group nobody keeps count. */
export const isSeen = (kind: ChatKind, { seen, seen_mine }: Message) => {
  if (kind === 'user') return seen_mine;
  return kind === 'team' && Array.isArray(seen) && seen.length > 0;
};

/** A message that tells nothing of it is never unseen. */
export const isNews = ({ user_id, seen }: ChatMessageRecord, userId?: number) =>
  user_id !== userId &&
  (seen === '0' || (Array.isArray(seen) && seen.every(({ id }) => id !== userId)));

type Mark = { reader?: number; of: Conversation; id: number };

/** Under way or done. */
const marked = new Set<string>();
/** Nobody knows whether the backend has heard of them. */
let missed: Mark[] = [];
let last: Promise<unknown> = Promise.resolve();

/** One after the other: a page of news must not take all connections from what the user writes. */
export const markSeen =
  (of: Conversation, id: number): Step =>
  (dispatch, getState) => {
    const reader = getState().userReducer.data.id;
    const mark = `${reader} ${of.kind} ${id}`;
    if (marked.has(mark)) return;
    marked.add(mark);
    last = last.then(async () => {
      const isHere = getState().userReducer.data.id === reader;
      const status = isHere ? await dispatch(chatMarkSeen(of, id)) : undefined;
      if (status !== 200) marked.delete(mark);
      if (status === undefined) missed.push({ reader, of, id });
      if (isHere) dispatch(refreshAll([getChatBadges()]));
    });
  };

/** For when calls get through again: the messages may stand on the screen all the time. */
export const markMissed = (): Step => (dispatch, getState) => {
  const userId = getState().userReducer.data.id;
  const due = missed.filter(({ reader }) => reader === userId);
  missed = missed.filter(({ reader }) => reader !== userId);
  for (const { of, id } of due) dispatch(markSeen(of, id));
};
