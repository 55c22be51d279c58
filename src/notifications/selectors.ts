import type { RootState } from '../store/types';

/** Whether the list holds a notification that has not been opened yet. */
export const notViewedNotifs$ = (state: RootState) =>
  state.notificationReducer.notifications.some(({ viewed }) => viewed === 0);
