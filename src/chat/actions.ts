import { isObject } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { type ChatBadgeCounts, SET_CHAT_BADGES } from './records';

export const getChatBadges = () =>
  backendRead<ChatBadgeCounts>({
    method: 'getChatBadges',
    path: 'chat/badges',
    fits: isObject,
    onFailure: 'log',
    into: SET_CHAT_BADGES,
  });
