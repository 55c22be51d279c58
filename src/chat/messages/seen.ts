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

const marked = new Set<string>();
let last: Promise<unknown> = Promise.resolve();

/** One after the other: a page of news must not take all connections from what the user writes. */
export const markSeen =
  (of: Conversation, id: number): Step =>
  (dispatch, getState) => {
    const mark = `${getState().userReducer.data.id} ${of.kind} ${id}`;
    if (marked.has(mark)) return;
    marked.add(mark);
    last = last.then(async () => {
      if (!(await dispatch(chatMarkSeen(of, id)))) marked.delete(mark);
      dispatch(refreshAll([getChatBadges()]));
    });
  };
