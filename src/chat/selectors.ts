import type { RootState } from '../store/types';

export const rawChatBadges$ = (state: RootState) => state.chatReducer.chatBadges;

export const unreadChatMessages$ = (state: RootState) => {
  const { all, group, team, user } = rawChatBadges$(state);
  return all + group + team + user > 0;
};
