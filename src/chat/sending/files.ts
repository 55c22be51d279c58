import { watchUser } from '../../api/formerUser';
import { hideToast, showSomethingWrong } from '../../components/toast';
import { keptPhotos } from '../../platform/keptPhotos';
import { createSignal } from '../../resources/utils/createSignal';
import { useAppSelector } from '../../store/hooks';
import { saveState } from '../../store/persistence';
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

/** Adds a file to those that wait in its conversation, at an address that still holds after a restart. */
export const attach =
  (wanted: PendingAttachment): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = getState().userReducer.data.id;
    const isStillSignedIn = watchUser(getState);
    const kept = await keptPhotos.keep(wanted.file).catch(() => wanted.file);
    // Signing out ends a recording, which then belongs to nobody and is deleted.
    if (!userId || !isStillSignedIn()) return keptPhotos.forget(kept);
    const added = { ...wanted, file: { ...kept, oldUri: wanted.file.oldUri ?? kept.oldUri } };
    const others = getState().chatReducer.attachedFiles.filter(file => !isSameFile(file, added));
    dispatch(setAttachedFile([...others, added]));
    // Leaving the app ends a recording, and a phone may then end the app before the next writing.
    saveState();
  };

/** Takes a file off again, because the user has removed it or because it has arrived. */
export const detach =
  (gone: PendingAttachment): Step =>
  (dispatch, getState) => {
    const { attachedFiles } = getState().chatReducer;
    dispatch(setAttachedFile(attachedFiles.filter(file => !isSameFile(file, gone))));
    keptPhotos.forget(gone.file);
  };

/**
 * Sets or clears a file's `after`. Gives false when the file was removed meanwhile or the user has logged
 * out.
 */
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

/** The share of a file that has gone out, by the keys that `ownKeyOf` makes of sender and conversation. */
const underWay = createSignal<Record<string, number | undefined>>({});

/**
 * The share of a file that has gone out to this conversation, from 0 to 1; undefined while none is on its
 * way.
 */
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
    // Begun before the upload, so that the still picture is ready when the film has arrived.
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
    // Without an answer the file may have arrived all the same, or may still arrive.
    const outcome = answer ?? (await dispatch(findSent({ ...sent, after })));
    if (!outcome || outcome === 'none' || outcome === 'refused') return 'unknown';
    if (typeof outcome === 'object') filmId = outcome.id;
    const picture = await still;
    if (picture && filmId && isStillSignedIn()) dispatch(addStill(to, picture, filmId));
    return 'arrived';
  };

/**
 * Puts files that may have arrived first. If another file were sent before them, nobody could tell which of
 * the two a new message is.
 */
const inOrder = (files: PendingAttachment[]) => [
  ...files.filter(({ after }) => after !== undefined),
  ...files.filter(({ after }) => after === undefined),
];

/**
 * Sends the files that wait in a conversation one after the other, and stops at a file that may or may not
 * have arrived. Whatever has not arrived stays for another press.
 */
export const sendFiles =
  (to: Conversation): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const { attached, voice } = filesFor(getState().chatReducer.attachedFiles, to);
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
      // Not awaited: the next file need not wait for the page that shows this one.
      dispatch(getChatV2(to, false, 'new'));
    }
    report();
    if (outcomes.some(outcome => outcome !== 'arrived')) showSomethingWrong();
  };

/** The files that the next press on "send" sends to a conversation. */
export const useFiles = (to: Conversation) =>
  filesFor(
    useAppSelector(({ chatReducer }) => chatReducer.attachedFiles),
    to,
  );
