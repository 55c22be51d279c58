import { backendCall } from '../api/backendCall';
import { backendRead } from '../api/backendRead';
import { apiClient } from '../api/client';
import { BASE_URL } from '../api/config';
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
    const answer = await dispatch(
      backendCall({
        method,
        url: `${BASE_URL}user/notifications/${path}`,
        request: url => apiClient.put(url),
        accepts: ({ status }) => status === 200,
      }),
    );
    // An accepted answer may well be empty.
    if (answer !== false) await dispatch(getNotifications());
  };

export const setNotificationViewed = (id: number) => mark('setNotificationViewed', `viewed/${id}`);

export const setNotificationSeen = (id: number) => mark('setNotificationSeen', `seen/${id}`);

export const dismissAllNotifications = () => mark('dismissAllNotifications', 'seen-all');
