import type { RootState } from '../store/types';

/** Something in the list has not been opened yet. */
export const notViewedNotifs$ = (state: RootState) =>
  state.notificationReducer.notifications.some(({ viewed }) => viewed === 0);
