import { createAction } from '@reduxjs/toolkit';
import type { Step } from '../store/types';
import { type NotificationRecord, notificationActionType as type } from './records';

export const setNotificationWelcomeStatus = createAction<boolean>(
  type.setNotificationWelcomeStatus,
);
export const setNotificationVisible = createAction<boolean>(type.setNotificationVisible);
export const setNotifications = createAction<NotificationRecord[]>(type.setNotifications);

/** Takes a notification off the list. With the last one the list closes. */
export const dismissNotification =
  ({ id }: Pick<NotificationRecord, 'id'>): Step =>
  (dispatch, getState) => {
    const left = getState().notificationReducer.notifications.filter(other => other.id !== id);
    dispatch(setNotifications(left));
    if (left.length === 0) dispatch(setNotificationVisible(false));
  };

/** Puts a notification back in its place, unless a newer list already holds it. */
export const putBackNotification =
  (notification: NotificationRecord, place: number): Step =>
  (dispatch, getState) => {
    const { notifications } = getState().notificationReducer;
    if (notifications.some(({ id }) => id === notification.id)) return;
    const [before, after] = [notifications.slice(0, place), notifications.slice(place)];
    dispatch(setNotifications([...before, notification, ...after]));
  };
