/*
 * Opens the system's share sheet and reduces its answer to `Shared`, with an empty `activityType`
 * where none is named.
 */
import { Share } from 'react-native';
import type { Share as ShareText } from './share.types';

export const share: ShareText = async content => {
  const result = await Share.share(content);
  return {
    isShared: result.action === Share.sharedAction,
    activityType: result.activityType ?? '',
  };
};
