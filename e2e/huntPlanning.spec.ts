/*
 * Takes planned hunts through their whole life, from planning and inviting to answering, leaving
 * and cancelling, while replies get lost or fail on the way. What the screens show is compared
 * with the hunts in the backend's model, which tells whether a repeated attempt did its work once
 * or twice. Where several people take part, each has a page of their own on the same backend, so a
 * step on one page can be awaited on another. The last test turns to times, which are stored in
 * UTC and shown in the zone of whoever looks.
 */
import type { Page } from '@playwright/test';
import { huntsOf } from '../backend/routes/hunts';
import { button, expect, goBack, test } from './app';
import { loseReply } from './replies';

const openHunts = async (page: Page, view: string) => {
  await page.getByTestId('tab-HuntsScreen').click();
  await page.getByRole('tab', { name: view }).click();
};

const [DEMO, OLLE, ANNA] = [1001, 1003, 1005];
const LONG_LAKE = 902;

test('a leader plans one hunt and invites each once, whatever gets lost', async ({
  page,
  backend,
  signIn,
}) => {
  // Counted before anything is saved, so that the end of the test can tell one new hunt from two.
  const before = huntsOf(backend.model).length;
  await signIn();
  await button(page, 'Select team').click();
  await button(page, 'Orsa hunting team').click();
  await expect(page.getByRole('heading', { name: 'Orsa hunting team' })).toBeVisible();
  await page.keyboard.press('Escape');
  await openHunts(page, 'Planned');
  await button(page, 'Plan hunt').click();
  await expect(button(page, 'Long lake')).toBeVisible();
  // Nothing has been filled in yet, so going back asks nothing. With a description typed, the same
  // step must ask first.
  await goBack(page);
  await button(page, 'Plan hunt').click();
  await page.getByRole('textbox', { name: 'Description' }).fill('Meet at the sawmill.');
  await goBack(page);
  await expect(page.getByText('Discard changes?')).toBeVisible();
  await button(page, 'Stay').click();

  await button(page, 'Select hunters').click();
  await button(page, 'Allow').click();
  for (const name of ['Olle Berg', 'Anna Lind', 'Åsa Ek'])
    await page.getByRole('checkbox', { name }).first().click();
  await button(page, 'Select').click();
  // Three things go wrong at once: the hunt is saved but its reply is lost, Olle's invitation
  // never reaches the backend, and Anna's is answered with 407. The last two happen once each, so
  // a second try can succeed.
  await loseReply(page, 'hunts');
  await page.route(`**/send-invite/${OLLE}/*`, route => route.abort(), { times: 1 });
  backend.faults.answer(new RegExp(`send-invite/${ANNA}`), { body: { status: 407 } }, 1);
  // The double click adds a second press while the first is being handled; neither it nor the lost
  // reply may lead to a second hunt.
  await button(page, 'Save and send invites').dblclick();
  const results = page.getByLabel('Invitation sent');
  await expect(results).toContainText(/olle@example.comWe couldn't sent an invitation/);
  await expect(results).toContainText(/anna@example.comThis user is already a member/);
  await expect(results).toContainText(/Invitation sent.*asa.ek@example.com/);

  // Only hunters whose invitation got no answer stay for another try.
  await button(page, 'Ok').click();
  await expect(page.getByText('Olle Berg', { exact: true })).toBeVisible();
  await expect(page.getByText('Anna Lind')).toBeHidden();
  // Saving again sends what is left, Olle's invitation, and must find the hunt that already exists
  // instead of making another.
  await button(page, 'Save and send invites').click();
  await expect(page.getByText('Unable to deliver')).toBeHidden();
  await button(page, 'Ok').click();
  await expect(page.getByRole('heading', { name: 'Long lake' })).toHaveCount(2);
  const hunts = huntsOf(backend.model);
  expect(hunts).toHaveLength(before + 1);
  // Åsa comes first because Olle's invitation only arrived with the second try. Arrays must match
  // in length too, so an invitation for Anna or a second one for Åsa would fail.
  expect(hunts.at(-1)).toMatchObject({
    ...{ user_id: DEMO, team_id: 601, description: 'Meet at the sawmill.' },
    invites: [{ contact: 'asa.ek@example.com' }, { user_id: OLLE }],
  });

  await page.getByRole('button', { name: 'Manage' }).first().click();
  for (const name of ['Olle Berg', 'asa.ek@example.com']) {
    // `press` focuses the button and uses the keyboard, so the row need not be swiped open first.
    await button(page, `Remove: ${name}`).press('Enter');
    await button(page, 'Remove').click();
    await page.getByText('This pending invitation was deleted').click();
  }
  await expect(page.getByRole('heading', { name: 'Pending invitation' })).toBeHidden();
});

test('who is invited answers, reads about the hunt and leaves it, and its leader calls it off', async ({
  page,
  backend,
  signIn,
  signInElsewhere,
}) => {
  // The object is kept and read again at the end, which works because the backend changes the hunt
  // in place.
  const hunt = huntsOf(backend.model).find(({ id }) => id === LONG_LAKE);
  await signIn();
  const olles = await signInElsewhere('olle@example.com');
  await openHunts(olles, 'Planned');
  await button(olles, 'Invitations 1').click();
  // One reply that is not even JSON: the invitation has to stay on the screen so that it can be
  // accepted again.
  backend.faults.answer(/accept-invite/, { body: 'Bad Gateway' }, 1);
  await button(olles, 'Accept').click();
  await olles.getByText('Something went wrong').click();
  await button(olles, 'Accept').click();
  await expect(olles.getByText('You have no new invites.')).toBeVisible();
  await goBack(olles);

  await openHunts(page, 'Planned');
  await button(page, 'Manage').click();
  // The leader sees Olle among the hunters and no longer as pending, so the failed first try has
  // left nothing behind.
  await expect(page.getByText('Olle Berg', { exact: true })).toBeVisible();
  await expect(page.getByText('Pending invitation')).toBeHidden();
  await button(page, 'Remove: Karin Holm').press('Enter');
  await button(page, 'Remove').click();
  await expect(page.getByText('Karin Holm')).toBeHidden();

  await olles.getByRole('button', { name: 'Details' }).nth(1).click();
  await expect(olles.getByText('Demo Hunter')).toBeVisible();
  await button(olles, 'Accepted: 1').click();
  await expect(olles.getByLabel('Accepted', { exact: true })).toContainText('Olle Berg');
  await button(olles, 'Close').click();
  await button(olles, 'See on map').click();
  await expect(button(olles, 'Orsa hunting team')).toBeVisible();

  await openHunts(olles, 'Planned');
  await olles.getByRole('button', { name: 'Details' }).nth(1).click();
  // Walks from Going to the question whether to leave and gives the answer passed in. With
  // `Cancel` Olle stays in the hunt, or the second call would find no Going button.
  const decide = async (answer: string) => {
    await button(olles, 'Going').click();
    await button(olles, "Can't come").click();
    await button(olles, answer).click();
  };
  await decide('Cancel');
  // Olle has left as far as the backend knows, but his app gets no reply. It must still go back to
  // the list, without the hunt.
  await loseReply(olles, `hunts/leave/${LONG_LAKE}`);
  await decide('Confirm');
  await expect(button(olles, 'Plan hunt')).toBeVisible();
  await expect(olles.getByRole('heading', { name: 'Long lake' })).toBeHidden();
  // Nothing is pressed on the leader's page in between; it has to learn by itself that Olle has
  // left.
  await expect(page.getByText('Olle Berg', { exact: true })).toBeHidden();

  backend.faults.answer(/hunts\/cancel/, { body: { status: 500 } }, 1);
  // The first round meets the prepared error and the second succeeds, which is seen by the list
  // with its Plan hunt button. The button that opens the question and the one that confirms it
  // have the same name.
  for (const outcome of ['Something went wrong', 'Plan hunt']) {
    await button(page, 'Cancel hunt').click();
    await expect(page.getByText('Are you sure you want to cancel this hunt?')).toBeVisible();
    await button(page, 'Cancel hunt').click();
    await page.getByText(outcome).last().click();
  }
  expect(hunt?.canceled).toBe(1);
});

test('a hunt begins by the clock of whoever plans it, also on the day that it changes, and abroad', async ({
  page,
  backend,
  signIn,
  signInElsewhere,
}) => {
  // The day before Swedish clocks go forward: the offset from UTC is one hour now and two hours on
  // the 28th.
  const dayBefore = new Date('2027-03-27T10:00:00Z');
  await page.clock.setSystemTime(dayBefore);
  const finished = huntsOf(backend.model).find(({ ongoing }) => ongoing < 0);
  // 23:30 UTC on the 25th is 00:30 on the 26th in Sweden, so the calendar must list the hunt under
  // the later day.
  Object.assign(finished ?? {}, { start: '2027-03-25 23:30:00' });
  await signIn();
  await page.getByTestId('tab-HuntsScreen').click();
  // In UTC the hunt of the 26th began the day before.
  await page.getByText('26', { exact: true }).click();
  await expect(page.getByRole('tab', { name: 'Finished', selected: true })).toBeVisible();
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await page.getByText('28', { exact: true }).click();
  await button(page, 'Plan hunt').click();
  await button(page, 'Select hunting ground').click();
  await button(page, 'Long lake').click();
  await expect(button(page, 'Start time: 8:00 AM')).toBeVisible();
  await expect(button(page, 'End time: 5:00 PM')).toBeVisible();
  await button(page, 'Save').click();
  await expect(button(page, 'Plan hunt')).toBeVisible();
  const hunt = huntsOf(backend.model).at(-1);
  // 8:00 AM on the 28th is 06:00 UTC with that day's offset; today's offset would give 07:00. In
  // the same way 5:00 PM becomes 15:00.
  expect(hunt).toMatchObject({ start: '2027-03-28 06:00:00', end: '2027-03-28 15:00:00' });

  const abroad = { timezoneId: 'America/New_York' };
  const other = await signInElsewhere('demo@example.com', abroad);
  await other.clock.setSystemTime(dayBefore);
  await openHunts(other, 'Planned');
  await other.getByRole('button', { name: 'Manage' }).first().click();
  // New York is four hours behind UTC on this date, so the start stored as 06:00 reads 2:00 AM
  // there.
  await expect(button(other, 'Start time: 2:00 AM')).toBeVisible();
  await button(other, 'Start date: Mar 28, 2027').click();
  await other.getByLabel('Date', { exact: true }).fill('2027-03-29');
  await button(other, 'Ok').click();
  // The old end, 11:00 AM on the 28th, now lies before the start, so the app moves it to three
  // hours after the start: 2:00 AM becomes 5:00 AM, stored as 09:00 UTC.
  await expect(button(other, 'End time: 5:00 AM')).toBeVisible();
  await button(other, 'Save').click();
  await expect(button(other, 'Plan hunt')).toBeVisible();
  expect(hunt).toMatchObject({ start: '2027-03-29 06:00:00', end: '2027-03-29 09:00:00' });
});
