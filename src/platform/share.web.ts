import type { Share } from './share.types';

/** Where a browser has no share sheet the text goes to the clipboard, ready to be pasted. */
export const share: Share = async ({ title, message }) => {
  if (!navigator.share) {
    await navigator.clipboard.writeText(message);
    return { isShared: true, activityType: 'clipboard' };
  }
  try {
    await navigator.share({ title, text: message });
    return { isShared: true, activityType: '' };
  } catch (error) {
    const isDismissed = error instanceof DOMException && error.name === 'AbortError';
    if (!isDismissed) throw error;
    return { isShared: false, activityType: '' };
  }
};
