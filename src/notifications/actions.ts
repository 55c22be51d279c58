import { activity } from '../api/activities';
import type { Verdict } from '../api/backendOutcome';
import { backendRead } from '../api/backendRead';
import { backendSend } from '../api/backendSend';
import { watchUser } from '../api/formerUser';
import { logAction } from '../api/log';
import { list } from '../api/record';
import { showFailure } from '../components/toast';
import type { TextKey } from '../resources/i18n';
import { type MainParams, navigate } from '../resources/navigation';
import type { Step } from '../store/types';
import { type NotificationRecord, notificationRecord } from './records';
import {
  dismissNotification,
  putBackNotification,
  setNotifications,
  setNotificationVisible,
} from './setters';

/**
 * Ids of dismissed notifications. A list that the backend sent before it heard of this doesn't bring them
 * back.
 */
const dismissed = new Set<number>();

export const getNotifications = () =>
  backendRead({
    method: 'getNotifications',
    path: 'user/notifications',
    pick: body => body.data ?? [],
    reply: list(notificationRecord),
    into: (all: NotificationRecord[]) =>
      setNotifications(all.filter(({ id }) => !dismissed.has(id))),
  });

/** Tells the backend what became of notifications, then fetches what is left of them. */
const mark =
  (method: string, path: string): Step<Promise<boolean>> =>
  async dispatch => {
    const sent = backendSend({
      method,
      verb: 'put',
      path: `user/notifications/${path}`,
      // Only the status counts, as the answer may be empty.
      accepts: ({ status }) => status === 200,
    });
    const isMarked = await dispatch(sent);
    if (isMarked) await dispatch(getNotifications());
    return isMarked;
  };

export const setNotificationViewed = (id: number) => mark('setNotificationViewed', `viewed/${id}`);

export const setNotificationSeen = (id: number) => mark('setNotificationSeen', `seen/${id}`);

export const dismissAllNotifications = () => mark('dismissAllNotifications', 'seen-all');

/** Dismisses all notifications. Reports a failure only if some are left: perhaps just the answer got lost. */
export const dismissAll = (): Step<Promise<void>> => async (dispatch, getState) => {
  const isStillSignedIn = watchUser(getState);
  if (await dispatch(dismissAllNotifications())) return;
  const left = await dispatch(getNotifications());
  const isDone = left !== false && left.length === 0;
  if (!isDone && isStillSignedIn())
    showFailure('errorScreen.somethingWentWrong', { title: 'button.dismissAll' });
};

/**
 * Takes a notification off the list at once. If the backend doesn't hear of this, a later list brings it
 * back.
 */
export const dismiss =
  (notification: NotificationRecord): Step<Promise<void>> =>
  async dispatch => {
    const { id } = notification;
    dismissed.add(id);
    dispatch(dismissNotification(notification));
    if (!(await dispatch(setNotificationSeen(id)))) dismissed.delete(id);
  };

/** What a user does with a notification, besides opening and dismissing it. */
export const noteAction = (action: string) =>
  logAction({ activityId: activity.notificationAction, payload: JSON.stringify({ action }) });

type Answer = {
  send: Step<Promise<Verdict>>;
  /** Called when `send` gets no good answer: whether the request no longer waits for the user's answer. */
  isSettled: Step<Promise<boolean>>;
  /** The title of a report of failure, which may come when the user has long turned to something else. */
  subject: TextKey;
};

/**
 * Answers a notification and takes it off the list at once. The backend hears that the notification is done
 * with only once the answer has arrived; otherwise the notification comes back.
 */
export const answer =
  (notification: NotificationRecord, { send, isSettled, subject }: Answer): Step<Promise<void>> =>
  async (dispatch, getState) => {
    const { id } = notification;
    const isStillSignedIn = watchUser(getState);
    const { notifications } = getState().notificationReducer;
    const place = notifications.findIndex(other => other.id === id);
    dismissed.add(id);
    dispatch(dismissNotification(notification));
    const isTaken = await dispatch(send);
    const isOver = isTaken || (await dispatch(isSettled));
    if (isStillSignedIn() && isOver) {
      if (isTaken === false) showFailure('invitations.noLongerCounts', { title: subject });
      await dispatch(setNotificationSeen(id));
      return;
    }
    dismissed.delete(id);
    if (!isStillSignedIn()) return;
    dispatch(putBackNotification(notification, Math.max(0, place)));
    showFailure('errorScreen.somethingWentWrong', { title: subject });
  };

/** Closes the list and opens a screen. The notification stays in the list. */
export const goTo =
  <Name extends keyof MainParams>(screen: Name, action?: string): Step =>
  dispatch => {
    dispatch(setNotificationVisible(false));
    if (action) dispatch(noteAction(action));
    (navigate as (name: string) => void)(screen);
  };
