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

/** By their ids. An answer from before the backend heard of it does not bring them back. */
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
      // The answer may well be empty.
      accepts: ({ status }) => status === 200,
    });
    const isMarked = await dispatch(sent);
    if (isMarked) await dispatch(getNotifications());
    return isMarked;
  };

export const setNotificationViewed = (id: number) => mark('setNotificationViewed', `viewed/${id}`);

export const setNotificationSeen = (id: number) => mark('setNotificationSeen', `seen/${id}`);

export const dismissAllNotifications = () => mark('dismissAllNotifications', 'seen-all');

/** Says so when they stay; a lost answer may have done its work. */
export const dismissAll = (): Step<Promise<void>> => async (dispatch, getState) => {
  const isStillSignedIn = watchUser(getState);
  if (await dispatch(dismissAllNotifications())) return;
  const left = await dispatch(getNotifications());
  const isDone = left !== false && left.length === 0;
  if (!isDone && isStillSignedIn())
    showFailure('errorScreen.somethingWentWrong', { title: 'button.dismissAll' });
};

/** Comes back with a later list if the backend does not hear of it. */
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
  /** Asked without a good answer: nothing waits for one any more. */
  isSettled: Step<Promise<boolean>>;
  /** What was answered, for whoever has gone on when it fails. */
  subject: TextKey;
};

/**
 * Its row goes at once. Only when the answer has arrived does the backend hear that the notification is
 * done with; else it comes back.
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

/** Leaves the list for a screen; the notification stays in it. */
export const goTo =
  <Name extends keyof MainParams>(screen: Name, action?: string): Step =>
  dispatch => {
    dispatch(setNotificationVisible(false));
    if (action) dispatch(noteAction(action));
    (navigate as (name: string) => void)(screen);
  };
