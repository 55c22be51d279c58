import { watchUser } from '../../api/formerUser';
import { hideToast, showSomethingWrong } from '../../components/toast';
import { keptPhotos } from '../../platform/keptPhotos';
import { createSignal } from '../../resources/utils/createSignal';
import { useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { getChatV2 } from '../actions';
import {
  type ChatMessageRecord,
  type Conversation,
  isSame,
  type PendingAttachment,
} from '../records';
import { ownKeyOf } from '../selectors';
import { setAttachedFile } from '../setters';
import { findSent, sendOnce } from './sendOnce';
import { addStill, stillOf, upload } from './uploads';

const filesFor = (all: PendingAttachment[], to: Conversation) => {
  const files = all.filter(file => isSame(file.to, to));
  return {
    attached: files.filter(({ type }) => type !== 'voice'),
    voice: files.find(({ type }) => type === 'voice'),
  };
};

const isSameFile = (one: PendingAttachment, other: PendingAttachment) =>
  one.file.uri === other.file.uri && isSame(one.to, other.to);

/** Adds it to what waits in its conversation, at an address that outlives the app. */
export const attach =
  (wanted: PendingAttachment): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = getState().userReducer.data.id;
    const isStillSignedIn = watchUser(getState);
    const kept = await keptPhotos.keep(wanted.file).catch(() => wanted.file);
    // A recording that ends because its speaker was signed out belongs to nobody any more.
    if (!userId || !isStillSignedIn()) return keptPhotos.forget(kept);
    const added = { ...wanted, file: { ...kept, oldUri: wanted.file.oldUri ?? kept.oldUri } };
    const others = getState().chatReducer.attachedFiles.filter(file => !isSameFile(file, added));
    dispatch(setAttachedFile([...others, added]));
  };

/** Takes it off again, by its owner's wish or because it has arrived. */
export const detach =
  (gone: PendingAttachment): Step =>
  (dispatch, getState) => {
    const { attachedFiles } = getState().chatReducer;
    dispatch(setAttachedFile(attachedFiles.filter(file => !isSameFile(file, gone))));
    keptPhotos.forget(gone.file);
  };

/** False when it was taken off meanwhile, or its owner has logged out. */
const setAfter =
  (sent: PendingAttachment, after?: number): Step<boolean> =>
  (dispatch, getState) => {
    const { attachedFiles } = getState().chatReducer;
    const isThere = attachedFiles.some(file => isSameFile(file, sent));
    const change = (file: PendingAttachment) =>
      isSameFile(file, sent) ? { ...file, after } : file;
    if (isThere) dispatch(setAttachedFile(attachedFiles.map(change)));
    return isThere;
  };

/** Which share of a file has gone out, by its sender and the conversation that it goes to. */
const underWay = createSignal<Record<string, number | undefined>>({});

/** From 0 to 1, and nothing while no file of the user's is on its way there. */
export const useUpload = (to: Conversation) => {
  const key = useAppSelector(state => ownKeyOf(state, to));
  return underWay.useValue()[key];
};

type Outcome = 'arrived' | 'refused' | 'unknown';

const sendFile =
  (file: PendingAttachment, onProgress: (share: number) => void): Step<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const { to } = file;
    const userId = getState().userReducer.data.id;
    const isStillSignedIn = watchUser(getState);
    let { after } = file;
    let hasGoneOut = false;
    let filmId: number | undefined;
    // Taken while the film goes out: afterwards it is no longer there.
    const still = dispatch(stillOf(file));
    const sent = {
      to,
      after,
      isIt: (message: ChatMessageRecord) =>
        Boolean(message.file) && message.user_id === userId && message.id > Number(after),
    };
    const begin = (newest: number) => {
      after = newest;
      return dispatch(setAfter(file, newest));
    };
    const send = async () => {
      hasGoneOut = true;
      const answer = await dispatch(upload(file, onProgress));
      filmId = answer.id;
      return answer;
    };
    const answer = await dispatch(sendOnce({ ...sent, begin, send }));
    if (answer === 'refused' && hasGoneOut) return 'refused';
    // Without an answer it may have arrived all the same, or still do so.
    const outcome = answer ?? (await dispatch(findSent({ ...sent, after })));
    if (!outcome || outcome === 'none' || outcome === 'refused') return 'unknown';
    if (typeof outcome === 'object') filmId = outcome.id;
    const picture = await still;
    if (picture && filmId && isStillSignedIn()) dispatch(addStill(to, picture, filmId));
    return 'arrived';
  };

/** One that may have arrived goes first: behind another file nobody could tell which of them it is. */
const inOrder = (files: PendingAttachment[]) => [
  ...files.filter(({ after }) => after !== undefined),
  ...files.filter(({ after }) => after === undefined),
];

/**
 * Sends what waits in a conversation, one file after the other, up to one of which nobody knows what has
 * become of it. What has not arrived stays for another press.
 */
export const sendFiles =
  (to: Conversation): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const { attached, voice } = filesFor(getState().chatReducer.attachedFiles, to);
    // The voice message goes last.
    const files = inOrder(voice ? [...attached, voice] : attached);
    const key = ownKeyOf(getState(), to);
    if (files.length === 0 || underWay.get()[key] !== undefined) return;
    const isStillSignedIn = watchUser(getState);
    const report = (share?: number) => underWay.set({ ...underWay.get(), [key]: share });
    const outcomes: Outcome[] = [];
    hideToast();
    for (const file of files) {
      report(0);
      const outcome = await dispatch(sendFile(file, report));
      if (!isStillSignedIn()) break;
      outcomes.push(outcome);
      if (outcome === 'refused') dispatch(setAfter(file));
      if (outcome === 'unknown') break;
      if (outcome !== 'arrived') continue;
      dispatch(detach(file));
      // The next file doesn't wait for the page that shows this one.
      dispatch(getChatV2(to, false, 'new'));
    }
    report();
    if (outcomes.some(outcome => outcome !== 'arrived')) showSomethingWrong();
  };

/** What waits in a conversation to be sent with the next press. */
export const useFiles = (to: Conversation) =>
  filesFor(
    useAppSelector(({ chatReducer }) => chatReducer.attachedFiles),
    to,
  );
