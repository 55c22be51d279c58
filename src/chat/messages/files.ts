import { storedPicture } from '../../api/storedPicture';
import type { ChatKind, ChatMessageRecord } from '../records';

export const endingOf = (name: string) => name.split('.').at(-1)?.toLowerCase() ?? '';

export type MessageKind = 'text' | 'voice' | 'film' | 'photo' | 'document';

/**
 * Endings of photos, in upper or lower case exactly as here: the backend makes small pictures of no others.
 */
const photos = /\.(jpg|jpeg|JPEG|JPG|png|PNG|gif|heic|HEIC)$/;

/** Tells how a message is shown. The backend keeps a voice message as a film without a still picture. */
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

/** The address of a message's file or of its small picture; undefined for a name that leads elsewhere. */
export const chatFile = (kind: ChatKind, name?: string, place: Place = '') =>
  storedPicture(['chat', kind, place].filter(Boolean).join('/'), name)?.uri;

/** The last part of an address, without what follows a "?" or "#". */
export const getFilenameFromUrl = (url: string) => {
  const parts = url.split('/');
  return (parts.at(-1) || parts.at(-2))?.split(/[?#]/)[0] || undefined;
};
