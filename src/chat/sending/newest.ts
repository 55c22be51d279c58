import type { Step } from '../../store/types';
import type { ChatMessageRecord, Conversation } from '../records';
import { ownKeyOf } from '../selectors';

type Known = { newest?: number };

/** By conversation. Whatever is sent there, and each new look at it, begins anew: an old page tells nothing. */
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
 * To be called before a page is asked for: one that something was sent after tells nothing. An empty one
 * since a message that was deleted tells that there is none newer than that.
 */
export const watchNewest =
  (conversation: Conversation, since: number | false): Step<(page: ChatMessageRecord[]) => void> =>
  dispatch => {
    const now = dispatch(knownOf(conversation));
    return ([newest]) => {
      now.newest = newest?.id ?? (since || 0);
    };
  };

/** Its id, 0 without any message, and nothing while nobody knows. */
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
 * To be called before something is sent, and what comes back after its answer, with the id of the new
 * message where the backend tells it. That says nothing if something else was sent meanwhile.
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
