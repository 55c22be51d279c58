import type { Share } from './share.types';

/** Where a browser has no share sheet the text goes to the clipboard, ready to be pasted. */
export const share: Share = async ({ title, message }) => {
  if (!navigator.share) {
    await navigator.clipboard.writeText(message);
    return { isShared: true, activityType: 'clipboard' };
  }
  const isShared = await navigator.share({ title, text: message }).then(
    () => true,
    () => false,
  );
  return { isShared, activityType: '' };
};
