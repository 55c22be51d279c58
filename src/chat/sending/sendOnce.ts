import { saveState } from '../../store/persistence';
import type { Step } from '../../store/types';
import { getChatV2 } from '../actions';
import type { ChatMessageRecord, Conversation } from '../records';
import { newestIn, watchSending } from './newest';

type Sent = {
  to: Conversation;
  /** The newest message before the text or file first went out; missing when it never has. */
  after?: number;
  /** Whether a message since then is the text or file that was sent. */
  isIt: (message: ChatMessageRecord) => boolean;
};

type Sending = Sent & {
  /** Stores the new `after`. Gives false when the text or file was removed meanwhile and must not go out. */
  begin: (after: number) => boolean;
  /** Gives the status of the answer, if one came, and the new message's id where the backend tells it. */
  send: () => Promise<{ status?: number; id?: number }>;
};

/**
 * With these statuses something between the phone and the backend has answered, and nobody knows whether the
 * message got through.
 */
const isGateway = (status: number) => status >= 502 && status <= 504;

/**
 * Looks for what was sent among the messages since `after`. Gives "refused" when the user no longer takes
 * part in the conversation, and undefined when no answer came.
 */
export const findSent =
  ({
    to,
    after = 0,
    isIt,
  }: Sent): Step<Promise<ChatMessageRecord | 'none' | 'refused' | undefined>> =>
  async dispatch => {
    const since = await dispatch(getChatV2(to, after || false, 'new'));
    if (since) return since.find(isIt) ?? 'none';
    return since === null ? 'refused' : undefined;
  };

/**
 * Sends a text or a file, but never twice: in a forest the answer may get lost although the message has
 * arrived, so whatever has gone out before is looked for first. Gives undefined while nobody knows whether
 * the message has arrived.
 */
export const sendOnce =
  (sending: Sending): Step<Promise<ChatMessageRecord | 'taken' | 'refused' | undefined>> =>
  async dispatch => {
    const { to, after, begin, send } = sending;
    // The search also tells which message is the newest, which a later search has to start from.
    if (after !== undefined || dispatch(newestIn(to)) === undefined) {
      const found = await dispatch(findSent(sending));
      if (found !== 'none') return found;
    }
    const newest = dispatch(newestIn(to));
    if (newest === undefined || !begin(newest)) return;
    // If the app ends before the answer comes, its next start has to know that the message went out.
    await saveState();

    const end = dispatch(watchSending(to));
    const { status, id } = await send();
    end(id);
    if (status === undefined || isGateway(status)) return;
    return status === 200 ? 'taken' : 'refused';
  };
