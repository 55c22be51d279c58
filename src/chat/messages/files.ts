import { storedPicture } from '../../api/storedPicture';
import type { ChatKind, ChatMessageRecord } from '../records';

export const endingOf = (name: string) => name.split('.').at(-1)?.toLowerCase() ?? '';

export type MessageKind = 'text' | 'voice' | 'film' | 'photo' | 'document';

/** Exactly as they stand here: the backend makes small pictures of no others. */
const photos = /\.(jpg|jpeg|JPEG|JPG|png|PNG|gif|heic|HEIC)$/;

/** How a message is shown. A voice message is a film without a still picture. */
export const kindOf = ({
  file,
  video_thumb,
}: Pick<ChatMessageRecord, 'file' | 'video_thumb'>): MessageKind => {
  if (!file) return 'text';
  const ending = endingOf(file);
  if (/^mp[34]$/.test(ending) && !video_thumb) return 'voice';
  if (ending === 'mp4' || ending === 'mov') return 'film';
  if (ending === 'mp3') return 'text';
  return photos.test(file) ? 'photo' : 'document';
};

type Place = '' | 'thumbs' | 'video_thumb';

/** Where a message's file lies, or a small picture of it; nothing for a name that leads elsewhere. */
export const chatFile = (kind: ChatKind, name?: string, place: Place = '') =>
  storedPicture(['chat', kind, place].filter(Boolean).join('/'), name)?.uri;

/** The last part of an address, without what follows a "?" or "#". */
export const getFilenameFromUrl = (url: string) => {
  const parts = url.split('/');
  return (parts.at(-1) || parts.at(-2))?.split(/[?#]/)[0] || undefined;
};
