import type { RootState, Step } from '../../store/types';
import { type ChatMessageRecord, type Conversation, keyOf } from '../records';

/** The newest message of the conversation that was read last, until the user sends something. */
let known: { of: string; id: number } | undefined;
let sendings = 0;

const nameOf = ({ userReducer }: RootState, of: Conversation) =>
  `${userReducer.data.id} ${keyOf(of)}`;

/** To be called before a page is asked for: one that something was sent after tells nothing. */
export const watchNewest =
  (conversation: Conversation): Step<(page: ChatMessageRecord[]) => void> =>
  (_dispatch, getState) => {
    const [of, before] = [nameOf(getState(), conversation), sendings];
    return ([newest]) => {
      if (sendings === before) known = { of, id: newest?.id ?? 0 };
    };
  };

/** Its id, 0 without any message, and nothing while nobody knows. */
export const newestIn =
  (conversation: Conversation): Step<number | undefined> =>
  (_dispatch, getState) =>
    known?.of === nameOf(getState(), conversation) ? known.id : undefined;

export const forgetNewest = () => {
  sendings += 1;
  known = undefined;
};
