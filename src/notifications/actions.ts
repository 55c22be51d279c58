import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { list } from '../api/record';
import type { Step } from '../store/types';
import { notificationRecord } from './records';
import { setNotifications } from './setters';

export const getNotifications = () =>
  backendRead({
    method: 'getNotifications',
    path: 'user/notifications',
    pick: body => body.data ?? [],
    reply: list(notificationRecord),
    into: setNotifications,
  });

/** Tells the backend what became of notifications, then fetches what is left of them. */
const mark =
  (method: string, path: string): Step<Promise<void>> =>
  async dispatch => {
    const sent = backendSend({
      method,
      verb: 'put',
      path: `user/notifications/${path}`,
      // The answer may well be empty.
      accepts: ({ status }) => status === 200,
    });
    if (await dispatch(sent)) await dispatch(getNotifications());
  };

export const setNotificationViewed = (id: number) => mark('setNotificationViewed', `viewed/${id}`);

export const setNotificationSeen = (id: number) => mark('setNotificationSeen', `seen/${id}`);

export const dismissAllNotifications = () => mark('dismissAllNotifications', 'seen-all');
