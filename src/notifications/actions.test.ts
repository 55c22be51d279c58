/*
 * Runs `answer`, `dismiss` and `getNotifications` on a signed-in store with faked backend replies,
 * then checks which rows are left, which requests went out and which failure the user is told.
 * `open` fills the store, and `answering` sets the reply for each verb and path. The set of
 * dismissed ids belongs to the module under test and outlasts a single test, so each case
 * dismisses ids of its own.
 */
import { storeUser } from '../account/setters';
import { isGone } from '../api/lostAnswers';
import { answering, signedIn } from '../app/testKit';
import * as toast from '../components/toast';
import { getTeamInvites, teamAcceptInvite } from '../teams/actions';
import { answer, dismiss, getNotifications } from './actions';
import type { NotificationRecord } from './records';
import { setNotifications } from './setters';

const news = (id: number): NotificationRecord => ({
  id,
  type: 'TEAM_INVITATION',
  body: '',
  data: {},
});

const invite = { id: 5, team_id: 6, team_name: 'Grouse friends', created: '2026-10-03 15:20:00' };

const open = (...notifications: NotificationRecord[]) => {
  const store = signedIn();
  store.dispatch(setNotifications(notifications));
  const shown = () => store.getState().notificationReducer.notifications.map(({ id }) => id);
  return { ...store, shown };
};

/**
 * `isSettled` looks whether invitation 5 is gone from the team invites; `answer` asks for that
 * only if `send` brings no success.
 */
const acceptance = {
  send: teamAcceptInvite(invite.id),
  isSettled: isGone(getTeamInvites(), invite.id),
  subject: 'notification.team.gotInvitation',
} as const;

describe('an answered invitation', () => {
  const refused = { status: 500 };
  const lost = new Error('Network Error');
  // Columns: name, notification id, reply to the acceptance, reply to the list of invites, whether
  // the row stays away, and the text of the failure shown.
  it.each([
    ['accepted', 11, { status: 200 }, lost, true, undefined],
    ['accepted without a word', 12, lost, { data: [] }, true, undefined],
    ['answered elsewhere', 16, refused, { data: [] }, true, 'invitations.noLongerCounts'],
    ['refused', 13, refused, { data: [invite] }, false, 'errorScreen.somethingWentWrong'],
    ['sent into a dead spot', 14, lost, lost, false, 'errorScreen.somethingWentWrong'],
  ])('%s', async (_case, id, reply, invites, isDone, told) => {
    const showFailure = jest.spyOn(toast, 'showFailure').mockReturnValue();
    showFailure.mockClear();
    const { dispatch, shown } = open(news(1), news(id), news(2));
    const { asked } = answering({
      'PUT team/accept-invite/5': () => {
        // Checked while the request is under way: the row has to leave before the backend replies.
        expect(shown()).toEqual([1, 2]);
        return reply;
      },
      'GET team/invites': invites,
      [`PUT user/notifications/seen/${id}`]: 'OK',
    });
    await dispatch(answer(news(id), acceptance));
    expect(asked().includes(`PUT user/notifications/seen/${id}`)).toBe(isDone);
    // A row that comes back takes its old place between 1 and 2, not the end of the list.
    expect(shown()).toEqual(isDone ? [1, 2] : [1, id, 2]);
    expect(showFailure.mock.calls.map(([text]) => text)).toEqual(told ? [told] : []);
  });

  it('stays out of the list of somebody who has signed in meanwhile', async () => {
    const { dispatch, shown } = open(news(15));
    const leave = () => {
      // The user changes while the answer is on its way, so the row must neither return nor be
      // reported as seen.
      dispatch(storeUser({ id: 2 }));
      dispatch(setNotifications([]));
      return refused;
    };
    const { asked } = answering({ 'PUT team/accept-invite/5': leave, 'GET team/invites': lost });
    await dispatch(answer(news(15), acceptance));
    expect(shown()).toEqual([]);
    expect(asked()).not.toContain('PUT user/notifications/seen/15');
  });
});

it('a dismissed row comes back only when the backend has not heard of it', async () => {
  const { dispatch, shown } = open(news(21), news(22));
  const list = { data: [news(21), news(22)] };
  answering({ 'GET user/notifications': list, 'PUT user/notifications/seen/21': 'OK' });
  await dispatch(dismiss(news(21)));
  expect(shown()).toEqual([22]);
  // No reply is set for `seen/22`, so this report fails. The row still leaves the list, but its id
  // is dropped from the dismissed ones.
  await dispatch(dismiss(news(22)));
  expect(shown()).toEqual([]);
  // The backend's list still holds both: 21 is filtered out as dismissed, 22 returns.
  await dispatch(getNotifications());
  expect(shown()).toEqual([22]);
});
