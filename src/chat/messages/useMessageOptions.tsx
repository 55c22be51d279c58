import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { BASE_URL } from '../../api/config';
import { note } from '../../api/note';
import { ask } from '../../components/ConfirmationModalNew';
import { followLink } from '../../components/followLink';
import { offerSettings } from '../../components/offerSettings';
import {
  hideToast,
  showFailure,
  showSuccess,
  showToast,
  toastConfigs,
} from '../../components/toast';
import { downloads } from '../../platform/downloads';
import { permissions } from '../../platform/permissions';
import type { PermissionAnswer } from '../../platform/permissions.types';
import { i18n } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { deleteChatMessage, getChatV2 } from '../actions';
import type { Conversation } from '../records';
import { dropUnsent } from '../sending/outbox';
import { ChatMessageOptionsModal, type HeldMessage } from './ChatMessageOptionsModal';
import { chatFile, endingOf, getFilenameFromUrl } from './files';

const copy = async (text: string) => {
  await setStringAsync(text);
  showToast({
    ...toastConfigs.success,
    title: i18n.t('copied'),
    textBody: text,
    visibilityTime: 1000,
  });
};

/** Gives true when the message is gone, also when only the answer got lost. */
const deleteMessage =
  (of: Conversation, id: number): Step<Promise<boolean>> =>
  async dispatch => {
    if (await dispatch(deleteChatMessage(of, id))) return true;
    // The newest before the next id: the message itself, if it is still there.
    const page = await dispatch(getChatV2(of, id + 1, 'old'));
    return Array.isArray(page) && page.every(message => message.id !== id);
  };

/** Shares the address of a file, with which anybody can read it. */
const shareFile = async ({ kind }: Conversation, file: string, name: string) => {
  if (!chatFile(kind, file)) return;
  await followLink({
    type: 'share',
    title: i18n.t('chat.shareImage'),
    value: `${i18n.t('chat.shareImageDescription', { name })}\n${BASE_URL}uploads/chat/${kind}/${file}`,
  });
};

const pictures = ['jpg', 'jpeg', 'png', 'gif', 'bmp', 'webp', 'heic'];

/** Adds the time to a name, so that the file doesn't replace one that was saved under the same name. */
const newName = (name: string) => `${name.replace(/\.[^.]*$/, '')}_${Date.now()}.${endingOf(name)}`;

const isAllowed = (answer: PermissionAnswer) => answer === 'granted' || answer === 'limited';

/** Whoever has allowed some photos isn't asked again: Android would let him choose them anew. */
const maySave = async () =>
  isAllowed(await permissions.check('photos')) || isAllowed(await permissions.request('photos'));

/** Gives true when the file was saved, and undefined when the user has decided against it or nobody knows. */
const saveFile = async (url: string, onProgress: (share?: number) => void) => {
  const name = getFilenameFromUrl(url) ?? 'file';
  if (!(await maySave())) {
    offerSettings('photoLibraryPermission');
    return;
  }
  onProgress(0);
  const uri = await downloads.fetch(url, name, onProgress).finally(() => onProgress());
  if (!pictures.includes(endingOf(name)))
    return (await downloads.save(uri, newName(name))) || undefined;
  await downloads.savePhoto(uri, name);
  return true;
};

type Options = {
  of: Conversation;
  /** The title of the conversation. */
  name: string;
  /** Takes a deleted message off the list. */
  remove: (id: number) => void;
};

/** Shows the options for a message after a long press, and carries out the chosen one. */
export const useMessageOptions = ({ of, name, remove }: Options) => {
  const dispatch = useAppDispatch();
  const [currentItem, setCurrentItem] = useState<HeldMessage>();
  const [progress, setProgress] = useState<number>();
  const closeBottomSheet = () => setCurrentItem(undefined);

  const onCopyMessage = () => {
    copy(currentItem?.message ?? '');
    closeBottomSheet();
  };

  const onDeleteMessage = async () => {
    closeBottomSheet();
    if (!currentItem) return;
    const { id, isUnsent } = currentItem;
    const isMeant = await ask({
      label: i18n.t('chat.deleteMessage'),
      confirmText: i18n.t('button.delete'),
      cancelText: i18n.t('button.cancel'),
    });
    if (!isMeant) return;
    if (isUnsent) return dispatch(dropUnsent(id));
    hideToast();
    if (await dispatch(deleteMessage(of, id))) remove(id);
    else showFailure('chat.messageNotDeleted', { lasts: 2500 });
  };

  const onShareImage = async () => {
    await shareFile(of, currentItem?.file ?? '', name);
    closeBottomSheet();
  };

  const onSaveFile = async () => {
    const url = chatFile(of.kind, currentItem?.file);
    closeBottomSheet();
    try {
      if (url && (await saveFile(url, setProgress)))
        showSuccess('chat.imageSaved', { lasts: 1000 });
    } catch (failure) {
      note('The file was not saved', failure);
      showFailure('chat.imageNotSaved', { lasts: 2500 });
    }
  };

  const handlers = { closeBottomSheet, onCopyMessage, onDeleteMessage, onShareImage, onSaveFile };
  return {
    hold: setCurrentItem,
    /** The share of a file that has been fetched, from 0 to 1; undefined while none is fetched. */
    progress,
    options: currentItem && <ChatMessageOptionsModal currentItem={currentItem} {...handlers} />,
  };
};
