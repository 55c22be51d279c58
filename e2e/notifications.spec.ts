/*
 * Follows notifications from the backend to the bell's list, the banner and the map. Some tests
 * hold back a reply and let it go later, which fixes the order of events that would otherwise be a
 * race: a press before the list arrives, a row swept away while an older list is on its way, an
 * answer that fails late. Others let a request fail once and then repeat it. What the hunter sees
 * is compared with what the backend's model has recorded, such as viewed marks, team members and
 * blocked types.
 */
import type { Page } from '@playwright/test';
import { notificationsOf } from '../backend/routes/notifications';
import { teamsOf } from '../backend/routes/teams';
import { pushTokensOf } from '../backend/routes/users';
import { button, expect, marker, onMap, test } from './app';
import { holdReply } from './replies';
import { changeStored, readStored } from './storedState';

const bell = (page: Page) => button(page, 'Notifications');

/**
 * Collects the calls below a path as method and remainder: a PUT to /user/notifications/viewed/7
 * becomes "PUT viewed/7". Requests without the path split into one piece and are left out. The
 * returned array goes on filling after the return, so it is to be read only at the end.
 */
const callsOf = (page: Page, path: string) => {
  const calls: string[] = [];
  page.on('request', request => {
    const [, call] = new URL(request.url()).pathname.split(path);
    if (call !== undefined) calls.push(`${request.method()} ${call}`);
  });
  return calls;
};

test('the bell opens what has happened; a row that opens is marked, and all go together', async ({
  page,
  signIn,
}) => {
  await signIn();
  const marks = callsOf(page, '/user/notifications/');
  await expect(page.getByTestId('news-bell')).toBeVisible();
  await bell(page).click();
  const request = button(page, 'New contact request');
  const title = request.getByText('New contact request');
  // Black is the title of a row that hasn't been opened, grey that of one that has.
  await expect(title).toHaveCSS('color', 'rgb(0, 0, 0)');
  await request.click();
  await expect(page.getByText('Erik Norberg wants to be your contact')).toBeVisible();
  await expect(title).toHaveCSS('color', 'rgb(102, 102, 102)');
  await request.click();
  await expect(button(page, 'Accept')).toBeHidden();
  await request.click();
  await expect(button(page, 'Accept')).toBeVisible();
  // The row was opened twice and closed once, yet only the first opening may send a mark.
  expect(marks).toEqual([expect.stringMatching(/^PUT viewed\/\d+$/)]);

  await button(page, 'Dismiss all').click();
  await expect(page.getByText('Dismiss notifications?')).toBeVisible();
  // The question's button has the same name as the one in the list behind it, so the last one is
  // meant.
  await button(page, 'Dismiss all').last().click();
  await expect(page.getByText('Notification list is empty!')).toBeVisible();
  await bell(page).click();
  await expect(page.getByText('Notification list is empty!')).toBeHidden();
});

test('the greeting opens with the map until it has been seen', async ({
  page,
  backend,
  signIn,
}) => {
  await changeStored(page, backend.url, { notificationReducer: { isNotificationWelcome: true } });
  const answer = await holdReply(page, 'user/notifications*');
  const greeting = button(page, 'Welcome to Tovisk!');
  await signIn();
  // The map is tapped while the notifications are still held back; the greeting has to open all
  // the same once they arrive.
  await onMap(page).click();
  answer();
  await expect(button(page, 'Licenses')).toBeVisible();
  await page.reload();
  await expect(greeting).toBeVisible();
  const stored = () => readStored(page, 'notificationReducer');
  await expect.poll(stored).toMatchObject({ isNotificationWelcome: false });
});

test('an invitation is answered in its row, which comes back when the answer does not arrive', async ({
  page,
  backend,
  signIn,
}) => {
  const { faults, model } = backend;
  // Looks the team up at each call, so that it shows the members as they are by then.
  const members = () => teamsOf(model).find(({ id }) => id === 604)?.memberIds;
  await signIn();
  await bell(page).click();
  const invitation = button(page, 'New team invitation');
  const greeting = button(page, 'Welcome to Tovisk!');
  const isBelow = async () => {
    const [{ y }, other] = await Promise.all(
      [invitation, greeting].map(async row => (await row.boundingBox()) as DOMRect),
    );
    return y > other.y;
  };
  expect(await isBelow()).toBe(false);
  // The fault applies to one call only, since the second acceptance below has to succeed.
  faults.answer(/^team\/accept-invite/, { body: { status: 500 } }, 1);
  const refuse = await holdReply(page, 'team/accept-invite/*');
  await invitation.click();
  await button(page, 'Accept').click();
  // Another row is opened while the refusal is still held back, which sets up the case of an
  // invitation coming back around an open row.
  await greeting.click();
  refuse();
  await page.getByText('Something went wrong').click();
  // The invitation comes back below the open row, which would else move away under a finger.
  await expect.poll(isBelow).toBe(true);
  await greeting.click();
  await expect.poll(isBelow).toBe(false);

  const release = await holdReply(page, 'team/accept-invite/*');
  await invitation.click();
  await button(page, 'Accept').click();
  // The row goes before the reply is there; the notification counts as seen only after the reply,
  // which the two checks of isSeen below tell apart.
  await expect(invitation).toBeHidden();
  const isSeen = () =>
    notificationsOf(model.accounts[0]).some(
      ({ type, isSeen }) => isSeen && type === 'TEAM_INVITATION',
    );
  expect(isSeen()).toBe(false);
  release();
  await expect.poll(isSeen).toBe(true);
  expect(members()).toContain(1001);
});

test('a row is swept away for good', async ({ page, backend, signIn }) => {
  await signIn();
  await bell(page).click();
  const row = button(page, 'New hunt invitation');
  const { x, y, width, height } = (await row.boundingBox()) as DOMRect;
  // An older answer, which still lists the row, is on its way.
  const release = await holdReply(page, 'user/notifications');
  backend.model.tell({ action: 'getNotifications' });
  // The sweep goes from 20 pixels inside the right edge to a third of the width: on a row 390 wide
  // at x 0, from 370 to 130.
  await page.mouse.move(x + width - 20, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 3, y + height / 2, { steps: 8 });
  await expect(page.getByText('Dismiss', { exact: true })).toBeVisible();
  await page.mouse.up();
  await expect(row).toBeHidden();
  // Starts listening before the reply is released, or the response could pass unnoticed and the
  // wait would never end.
  const answer = page.waitForResponse('**/user/notifications');
  release();
  await answer;
  await expect(row).toBeHidden();
  // The row is gone because it was swept away, not because the whole list is.
  await expect(button(page, 'New team invitation')).toBeVisible();
});

const BELLA = 101;

/** Hides or shows the page, as when a phone goes into the pocket and comes out of it. */
const show = (page: Page, visibility: 'visible' | 'hidden') =>
  page.evaluate(state => {
    // Being configurable lets the next call define the property anew; without it, changing the
    // value would throw.
    Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, visibility);

test('a bark reaches the hunter once, also in his pocket, and not when he has switched it off', async ({
  page,
  backend,
  signIn,
}) => {
  const { live, accounts } = backend.model;
  const bark = () => {
    // Silence comes first, so that each call is a fresh start of barking and not the continuation
    // of an earlier one.
    live.bark(BELLA, null);
    live.bark(BELLA, 60);
  };
  await signIn();
  // Barks begin only when the backend knows a push token for this browser.
  await expect.poll(() => pushTokensOf(backend.model).size).toBe(1);
  const banner = page.getByRole('button', { name: 'Dog barks Bella barks' });
  const rows = page.getByRole('button', { name: 'Dog barks', exact: true });
  bark();
  await banner.click();
  await expect(banner).toBeHidden();
  await show(page, 'hidden');
  bark();
  // Exactly one banner: the same bark must not show twice while the page is hidden.
  await expect(banner).toHaveCount(1);
  await show(page, 'visible');
  await banner.click();
  await bell(page).click();
  await expect(rows).toHaveCount(2);

  const barking = page.getByRole('switch', { name: 'Barking' });
  await button(page, 'App Settings').click();
  await page.getByRole('link', { name: 'Notification settings' }).click();
  backend.faults.answer(/^users\/update-setting/, { body: 'Bad Gateway', status: 502 }, 1);
  await barking.click();
  await page.getByText('Something went wrong').click();
  // The change was refused, so the switch has to return to on. The fault is used up, and the next
  // press goes through.
  await expect(barking).toBeChecked();
  await barking.click();
  await expect.poll(() => accounts[0].profile.block_notifications).toBe('ALARM_BARK');
  // This bark falls while barking is blocked, and must bring neither a banner nor a row.
  bark();
  await page.getByRole('switch', { name: 'Contacts Activity' }).click();
  await barking.click();
  // One switch blocks two types, and barking has left the list again.
  await expect
    .poll(() => accounts[0].profile.block_notifications)
    .toBe('CONTACT_REQUEST,CONTACT_UPDATE');
  await expect(banner).toBeHidden();
  bark();
  await banner.click();
  // Of four barks, the third was blocked, so three are recorded.
  expect(notificationsOf(accounts[0]).filter(({ title }) => title === 'Dog barks')).toHaveLength(3);
});

test('a second quick press on "Show on map" does not stop the map on its way to the dog', async ({
  page,
  backend,
  signIn,
}) => {
  const { live } = backend.model;
  await signIn();
  live.bark(BELLA, null);
  live.bark(BELLA, 60);
  await bell(page).click();
  await button(page, 'Dog barks').click();
  await button(page, 'Show on map').dblclick();
  const { width, height } = page.viewportSize() as { width: number; height: number };
  // Distance in pixels between the middle of the marker and that of the screen. On a screen 390
  // wide, a marker 40 wide at x 175 is 0 off sideways. Without a box it is infinitely far, so the
  // polling goes on until the marker is there.
  const farOff = async () => {
    const box = await marker(page, 'Bella').boundingBox();
    if (!box) return Number.POSITIVE_INFINITY;
    return Math.hypot(box.x + (box.width - width) / 2, box.y + (box.height - height) / 2);
  };
  await expect.poll(farOff).toBeLessThan(60);
});
