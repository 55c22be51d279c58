import { saveState } from '../../store/persistence';
import type { Step } from '../../store/types';
import { getChatV2 } from '../actions';
import type { ChatMessageRecord, Conversation } from '../records';
import { newestIn, watchSending } from './newest';

type Sent = {
  to: Conversation;
  /** The newest message before it first went out, if it ever has. */
  after?: number;
  /** Whether one of the messages since then is what was sent. */
  isIt: (message: ChatMessageRecord) => boolean;
};

type Sending = Sent & {
  /** Keeps what `after` is from now on; false when it shall not go out any more. */
  begin: (after: number) => boolean;
  /** Gives the status of the answer, if one came, and the new message's id where the backend tells it. */
  send: () => Promise<{ status?: number; id?: number }>;
};

/** What stands between the phone and the backend answers so, and nobody knows what got through. */
const isGateway = (status: number) => status >= 502 && status <= 504;

/** The message that it has become, or none; "refused" who takes part no longer, and nothing without an answer. */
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
 * arrived, so whatever has gone out before is looked for first. Gives nothing while nobody knows.
 */
export const sendOnce =
  (sending: Sending): Step<Promise<ChatMessageRecord | 'taken' | 'refused' | undefined>> =>
  async dispatch => {
    const { to, after, begin, send } = sending;
    // Which message is the newest has to be known, too, for the next look.
    if (after !== undefined || dispatch(newestIn(to)) === undefined) {
      const found = await dispatch(findSent(sending));
      if (found !== 'none') return found;
    }
    const newest = dispatch(newestIn(to));
    if (newest === undefined || !begin(newest)) return;
    // Should the app end before the answer, its next start has to know that this has gone out.
    await saveState();

    const end = dispatch(watchSending(to));
    const { status, id } = await send();
    end(id);
    if (status === undefined || isGateway(status)) return;
    return status === 200 ? 'taken' : 'refused';
  };
