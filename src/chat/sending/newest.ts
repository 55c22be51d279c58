import type { Step } from '../../store/types';
import type { ChatMessageRecord, Conversation } from '../records';
import { ownKeyOf } from '../selectors';

type Known = { newest?: number };

/**
 * The newest message by conversation. Sending something and opening the conversation replace its entry, so
 * that a page requested before fills an entry that nobody reads any more.
 */
const known = new Map<string, Known>();

const knownOf =
  (conversation: Conversation): Step<Known> =>
  (_dispatch, getState) => {
    const key = ownKeyOf(getState(), conversation);
    const now = known.get(key) ?? {};
    known.set(key, now);
    return now;
  };

/**
 * Call this before a page is requested, and the function that it gives with the page. The page doesn't count
 * if something was sent in between. An empty page means that no message is newer than `since`.
 */
export const watchNewest =
  (conversation: Conversation, since: number | false): Step<(page: ChatMessageRecord[]) => void> =>
  dispatch => {
    const now = dispatch(knownOf(conversation));
    return ([newest]) => {
      now.newest = newest?.id ?? (since || 0);
    };
  };

/** The id of the conversation's newest message, 0 when it has none, and undefined while nobody knows. */
export const newestIn =
  (conversation: Conversation): Step<number | undefined> =>
  dispatch =>
    dispatch(knownOf(conversation)).newest;

export const forgetNewest =
  (conversation: Conversation): Step =>
  (_dispatch, getState) => {
    known.delete(ownKeyOf(getState(), conversation));
  };

/**
 * Call this before something is sent, and the function that it gives after the answer, with the id of the new
 * message where the backend tells it. The id doesn't count if something else was sent meanwhile.
 */
export const watchSending =
  (conversation: Conversation): Step<(sentId?: number) => void> =>
  (dispatch, getState) => {
    const key = ownKeyOf(getState(), conversation);
    const before = dispatch(knownOf(conversation));
    return sentId => {
      known.set(key, { newest: known.get(key) === before ? sentId : undefined });
    };
  };
