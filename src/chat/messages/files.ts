import { storedPicture } from '../../api/storedPicture';
import type { ChatKind } from '../records';

export const endingOf = (name: string) => name.split('.').at(-1)?.toLowerCase() ?? '';

type Place = '' | 'thumbs' | 'video_thumb';

/** Where a message's file lies, or a small picture of it; nothing for a name that leads elsewhere. */
export const chatFile = (kind: ChatKind, name?: string, place: Place = '') =>
  storedPicture(['chat', kind, place].filter(Boolean).join('/'), name)?.uri;

/** The last part of an address, without what follows a "?" or "#". */
export const getFilenameFromUrl = (url: string) => {
  const parts = url.split('/');
  return (parts.at(-1) || parts.at(-2))?.split(/[?#]/)[0] || undefined;
};
