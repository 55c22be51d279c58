import { LOGOUT } from '../store/logout';
import { makeReducer, put } from '../store/makeReducer';
import { refresh } from '../store/refresh';
import { type NotificationState, notificationActionType } from './records';

const initial: NotificationState = {
  isNotificationWelcome: true,
  isNotificationVisible: false,
  notifications: [],
};

export const notificationReducer = makeReducer<NotificationState>(initial, {
  [notificationActionType.setNotificationWelcomeStatus]: put('isNotificationWelcome'),
  [notificationActionType.setNotificationVisible]: put('isNotificationVisible'),
  [notificationActionType.setNotifications]: refresh('notifications'),
  [LOGOUT]: state => ({ ...state, notifications: [] }),
});
