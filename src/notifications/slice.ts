/*
 * Holds the notification list and two flags in one state, each changed by a setter of its own.
 * Signing out empties the list and leaves both flags as they are.
 */
import { makeReducer, on, put, refresh, signedOut } from '../store/makeReducer';
import type { NotificationState } from './records';
import * as set from './setters';

const initial: NotificationState = {
  isNotificationWelcome: true,
  isNotificationVisible: false,
  notifications: [],
};

export const notificationReducer = makeReducer<NotificationState>(initial, [
  on(set.setNotificationWelcomeStatus, put('isNotificationWelcome')),
  on(set.setNotificationVisible, put('isNotificationVisible')),
  on(set.setNotifications, refresh('notifications')),
  on(signedOut, state => ({ ...state, notifications: [] })),
]);
