import { backendRead } from '../api/backendRead';
import { chatBadgeCounts } from './records';
import { setChatBadges } from './setters';

export const getChatBadges = () =>
  backendRead({
    method: 'getChatBadges',
    path: 'chat/badges',
    reply: chatBadgeCounts,
    into: setChatBadges,
  });
