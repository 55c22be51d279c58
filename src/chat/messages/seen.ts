import { refreshAll } from '../../api/refreshAll';
import type { Step } from '../../store/types';
import { chatMarkSeen, getChatBadges } from '../actions';
import type { ChatKind, ChatMessageRecord, Conversation } from '../records';

type Message = Pick<ChatMessageRecord, 'seen' | 'seen_mine'>;

/** Whether others have seen a message of the user's. In a group the backend doesn't keep count. */
export const isSeen = (kind: ChatKind, { seen, seen_mine }: Message) => {
  if (kind === 'user') return seen_mine;
  return kind === 'team' && Array.isArray(seen) && seen.length > 0;
};

/** Whether the user has yet to see another's message. A message without `seen` counts as seen. */
export const isNews = ({ user_id, seen }: ChatMessageRecord, userId?: number) =>
  user_id !== userId &&
  (seen === '0' || (Array.isArray(seen) && seen.every(({ id }) => id !== userId)));

type Mark = { reader?: number; of: Conversation; id: number };

/** Marks that are on their way or have arrived, by reader and message: none is sent twice. */
const marked = new Set<string>();
/** Marks without an answer: nobody knows whether the backend has received them. */
let missed: Mark[] = [];
let queue: Promise<unknown> = Promise.resolve();

/**
 * Tells the backend that the user has seen a message. The marks go out one after the other: those of a whole
 * page must not take all connections from what the user writes.
 */
export const markSeen =
  (of: Conversation, id: number): Step =>
  (dispatch, getState) => {
    const reader = getState().userReducer.data.id;
    const mark = `${reader} ${of.kind} ${id}`;
    if (marked.has(mark)) return;
    marked.add(mark);
    queue = queue.then(async () => {
      const isHere = getState().userReducer.data.id === reader;
      const status = isHere ? await dispatch(chatMarkSeen(of, id)) : undefined;
      if (status !== 200) marked.delete(mark);
      if (status === undefined) missed.push({ reader, of, id });
      if (isHere) dispatch(refreshAll([getChatBadges()]));
    });
  };

/**
 * Sends the missed marks again once calls get through. Messages that are on the screen all the time would not
 * be marked again by themselves.
 */
export const markMissed = (): Step => (dispatch, getState) => {
  const userId = getState().userReducer.data.id;
  const due = missed.filter(({ reader }) => reader === userId);
  missed = missed.filter(({ reader }) => reader !== userId);
  for (const { of, id } of due) dispatch(markSeen(of, id));
};
