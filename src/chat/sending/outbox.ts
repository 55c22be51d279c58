import { watchUser } from '../../api/formerUser';
import { hideToast, showSomethingWrong } from '../../components/toast';
import { saveState } from '../../store/persistence';
import type { Step } from '../../store/types';
import { getChatV2, sendChatMessage } from '../actions';
import {
  type ChatMessageRecord,
  type Conversation,
  isSame,
  keyOf,
  type UnsentText,
} from '../records';
import { ownKeyOf } from '../selectors';
import { setUnsentTexts } from '../setters';
import { sendOnce } from './sendOnce';

/*
 * The states of a text that was sent off. They are stored: after a restart the app goes on from them.
 * Logging out deletes them.
 *
 *   after    answer    what happens next
 *   -        -         the text goes out
 *   known    -         it may have arrived: the app looks for it, and sends it again only if it isn't there
 *   known    taken     it stays until a page of messages has come, which shows it
 *   known    refused   nothing until the user presses it; then the app looks for it first, too
 */

/**
 * Folds blanks and line breaks, to compare a text with a message: sending makes line breaks longer, and the
 * backend may cut blanks off.
 */
const words = (text: string) => text.replace(/\s+/g, ' ').trim();

/** Whether a message is the user's text, arrived. */
export const isArrived = (
  { text, after }: UnsentText,
  { id, user_id, file, message }: ChatMessageRecord,
  userId?: number,
) =>
  after !== undefined &&
  id > after &&
  user_id === userId &&
  !file &&
  words(message) === words(text);

/** Changes a waiting text. Gives false when the text was deleted or the user has logged out. */
const change =
  (id: number, changes: Partial<UnsentText>): Step<boolean> =>
  (dispatch, getState) => {
    const { unsentTexts } = getState().chatReducer;
    const changed = unsentTexts.map(text => (text.id === id ? { ...text, ...changes } : text));
    dispatch(setUnsentTexts(changed));
    return unsentTexts.some(text => text.id === id);
  };

export const dropUnsent =
  (id: number): Step =>
  (dispatch, getState) =>
    dispatch(setUnsentTexts(getState().chatReducer.unsentTexts.filter(text => text.id !== id)));

const showArrived =
  ({ id, to, after }: UnsentText): Step<Promise<boolean>> =>
  async dispatch => {
    const page = await dispatch(getChatV2(to, after || false, 'new'));
    if (page !== false) dispatch(dropUnsent(id));
    return page !== false;
  };

/** Takes a text one step further through its states. Gives false when nobody knows what has become of it. */
const advance =
  (text: UnsentText): Step<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { id, to, after } = text;
    if (text.answer === 'taken') return dispatch(showArrived(text));
    const userId = getState().userReducer.data.id;
    const outcome = await dispatch(
      sendOnce({
        to,
        after,
        isIt: message => isArrived(text, message, userId),
        begin: newest => dispatch(change(id, { after: newest })),
        send: async () => ({ status: await dispatch(sendChatMessage(to, text.text)) }),
      }),
    );
    if (typeof outcome === 'object') dispatch(dropUnsent(id));
    else if (outcome && dispatch(change(id, { answer: outcome })) && outcome === 'refused')
      showSomethingWrong();
    return outcome !== undefined;
  };

/**
 * Conversations to which texts are on their way, by `ownKeyOf`: the phone's next user need not wait for
 * these.
 */
const busy = new Set<string>();

/** Two, as the second try at least looks for the text that got no answer. */
const MOST_FAILURES = 2;

/**
 * Sends the waiting texts of a conversation one after the other, until `MOST_FAILURES` tries got no answer.
 */
const sendAllTo =
  (to: Conversation): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const key = ownKeyOf(getState(), to);
    if (busy.has(key)) return;
    busy.add(key);
    const isStillSignedIn = watchUser(getState);
    const isNext = (text: UnsentText) => text.answer !== 'refused' && isSame(text.to, to);
    let failures = 0;
    while (isStillSignedIn() && failures < MOST_FAILURES) {
      const next = getState().chatReducer.unsentTexts.find(isNext);
      if (!next) break;
      if (!(await dispatch(advance(next)))) failures += 1;
    }
    busy.delete(key);
  };

/** Sends all waiting texts. The conversations don't wait for each other, as an answer may never come. */
export const sendUnsent = (): Step<Promise<void>> => async (dispatch, getState) => {
  const waiting = new Map(getState().chatReducer.unsentTexts.map(({ to }) => [keyOf(to), to]));
  await Promise.all([...waiting.values()].map(to => dispatch(sendAllTo(to))));
};

export const sendText =
  (to: Conversation, text: string): Step =>
  (dispatch, getState) => {
    const { unsentTexts } = getState().chatReducer;
    const id = Math.max(Date.now(), (unsentTexts.at(-1)?.id ?? 0) + 1);
    dispatch(setUnsentTexts([...unsentTexts, { id, to, text }]));
    // The text has left the text field, so it exists nowhere else.
    saveState();
    // Without a connection the text waits for `Outbox`.
    if (getState().settingsReducer.hasNetworkConnection !== false) dispatch(sendUnsent());
  };

/** For a press on a text that waits or was refused. */
export const sendAgain =
  (id: number): Step =>
  (dispatch, getState) => {
    hideToast();
    const text = getState().chatReducer.unsentTexts.find(one => one.id === id);
    if (text?.answer === 'refused') dispatch(change(id, { answer: undefined }));
    dispatch(sendUnsent());
  };
