import type { Step } from '../../store/types';
import type { ChatMessageRecord, Conversation } from '../records';
import { ownKeyOf } from '../selectors';

/** The newest message of the conversation that was read last, until the user sends something. */
let known: { of: string; id: number } | undefined;
let sendings = 0;

/**
 * To be called before a page is asked for: one that something was sent after tells nothing. An empty one
 * since a message that was deleted tells that there is none newer than that.
 */
export const watchNewest =
  (conversation: Conversation, since: number | false): Step<(page: ChatMessageRecord[]) => void> =>
  (_dispatch, getState) => {
    const [of, before] = [ownKeyOf(getState(), conversation), sendings];
    return ([newest]) => {
      if (sendings === before) known = { of, id: newest?.id ?? (since || 0) };
    };
  };

/** Its id, 0 without any message, and nothing while nobody knows. */
export const newestIn =
  (conversation: Conversation): Step<number | undefined> =>
  (_dispatch, getState) =>
    known?.of === ownKeyOf(getState(), conversation) ? known.id : undefined;

export const forgetNewest = () => {
  sendings += 1;
  known = undefined;
};
