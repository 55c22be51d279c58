import { isObject } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { setChatBadges } from './setters';

export const getChatBadges = () =>
  backendRead({
    method: 'getChatBadges',
    path: 'chat/badges',
    fits: isObject,
    onFailure: 'log',
    into: setChatBadges,
  });
