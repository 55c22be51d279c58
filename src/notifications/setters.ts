import { setter } from '../store/setter';
import type { Step } from '../store/types';
import { type NotificationRecord, notificationActionType } from './records';

export const setNotificationWelcomeStatus = setter<boolean>(
  notificationActionType.setNotificationWelcomeStatus,
);
export const setNotificationVisible = setter<boolean>(
  notificationActionType.setNotificationVisible,
);
export const setNotifications = setter<NotificationRecord[]>(
  notificationActionType.setNotifications,
);

/** Takes a notification off the list at once; with the last one the list closes. */
export const dismissNotification =
  ({ id }: Pick<NotificationRecord, 'id'>): Step =>
  (dispatch, getState) => {
    const left = getState().notificationReducer.notifications.filter(other => other.id !== id);
    dispatch(setNotifications(left));
    if (left.length === 0) dispatch(setNotificationVisible(false));
  };
