import type { NotificationRecord, PushType } from '../../src/notifications/records';
import type { Account, Model } from '../model';
import { data, done, type Reply, reply, route, type SignedInCall } from '../router';
import { createState } from '../state';
import { stockholmTime } from '../stockholmTime';
import { pushTokensOf } from './users';

type Row = Omit<NotificationRecord, 'id' | 'timestamp' | 'viewed' | 'data'> & {
  isWatcher?: boolean;
  link?: string;
  /** Fields that only notifications of this type have. */
  details?: object;
};

type Kept = {
  id: number;
  push?: PushType;
  isSeen?: boolean;
  viewed: number;
  /** Of an invitation or a request: whether it still waits for an answer. */
  isOpen?: () => boolean;
};

const rowOf = (row: Row) => {
  const { isWatcher, link, details, ...shown } = row;
  return { ...shown, timestamp: stockholmTime(), data: { isWatcher, link, data: details } };
};

const welcome = ({ id }: Account): Kept & ReturnType<typeof rowOf> => ({
  ...rowOf({ type: 'WELCOME', body: '' }),
  // As on a real server, no two users have a notification with the same id.
  id,
  viewed: 0,
});

/** A user's notifications, the newest first. */
export const notificationsOf = createState((user: Account) => [welcome(user)]);

const isBlocked = ({ profile }: Account, push?: PushType) =>
  push !== undefined &&
  String(profile.block_notifications ?? '')
    .split(',')
    .includes(push);

type News = {
  push: PushType;
  title: string;
  body: string;
  /** The notification's row in the app's list. Without it the user only gets a push message. */
  row?: Partial<Row>;
} & Pick<Kept, 'isOpen'>;

/** Tells a user that something has happened, unless he has switched that kind off. */
export const notify = (model: Model, userId: number, { push, title, body, row, isOpen }: News) => {
  const user = model.accounts.find(({ id }) => id === userId);
  if (!user || isBlocked(user, push)) return;
  if (row) {
    const shown = rowOf({ type: push, title, body, ...row });
    notificationsOf(user).unshift({ ...shown, id: model.nextId(), push, isOpen, viewed: 0 });
    model.tell({ event: 'notifications' }, userId);
  }
  for (const [token, ownerId] of pushTokensOf(model))
    if (ownerId === userId)
      model.push({ notification: { title, body }, data: { type: push } }, token);
};

/** Leaves out the kinds that the user has switched off, and what was answered elsewhere or withdrawn. */
const list = ({ user }: SignedInCall) =>
  data(
    notificationsOf(user)
      .filter(
        ({ isSeen, push, isOpen }) => !isSeen && !isBlocked(user, push) && isOpen?.() !== false,
      )
      .map(({ isSeen: _, push: _push, isOpen: _isOpen, ...shown }) => shown),
  );

const mark =
  (change: Partial<Kept>) =>
  ({ user, params, model }: SignedInCall): Reply => {
    const found = notificationsOf(user).find(({ id }) => id === Number(params.id));
    if (!found) return reply('Not Found', 404);
    Object.assign(found, change);
    // His other phones show the same list.
    if (change.isSeen) model.tell({ action: 'getNotifications' }, user.id);
    return done;
  };

const markAll = ({ user, model }: SignedInCall) => {
  for (const each of notificationsOf(user)) each.isSeen = true;
  model.tell({ action: 'getNotifications' }, user.id);
  return done;
};

export const notifications = [
  route('GET', 'user/notifications', list),
  route('PUT', 'user/notifications/viewed/:id', mark({ viewed: 1 })),
  route('PUT', 'user/notifications/seen/:id', mark({ isSeen: true })),
  route('PUT', 'user/notifications/seen-all', markAll),
];
