/*
 * Follows a new user on a phone without stored state: through the introduction and the guides, and
 * later to the question whether the app is liked. The number of guides still listed shows what
 * counts as finished, as it falls only when a guide is followed to its end. The second test skips
 * the introduction and prepares the profile in the backend's model before signing in, then reads
 * the answers from that same profile.
 */
import type { Page } from '@playwright/test';
import { button, expect, onMap, test } from './app';
import { readStored, skipIntro } from './storedState';

test.use({ isNewPhone: true });

/**
 * Guides are recognised by the first word of their names, so one that begins with another word
 * would not be counted.
 */
const guides = (page: Page) => page.getByRole('button', { name: /^(How|Set up|Plan|Create)/ });

const swipeAway = async (page: Page) => {
  await page.mouse.move(300, 400);
  await page.mouse.down();
  await page.mouse.move(60, 400, { steps: 5 });
  await page.mouse.up();
};

test('a new hunter learns what he likes to, and then has the map for himself', async ({
  page,
  backend,
  signIn,
  open,
}) => {
  await signIn();
  await button(page, 'Continue').click();
  await expect(page.getByRole('heading', { name: 'Physical activity' })).toBeVisible();
  await button(page, 'Continue').click();
  await page.getByRole('tab', { name: "Let's get started" }).click();
  await button(page, 'Learn more').click();
  await expect(guides(page)).toHaveCount(12);

  // Who only leafs through a guide has not finished it.
  await button(page, 'Create hunting team').click();
  // Only tried: it can be pressed once the loader no longer covers the guide.
  await page.getByTestId('hotspot').click({ trial: true });
  // Two swipes reach the later pages without pressing the hotspot, and the list still has 12
  // guides afterwards.
  for (const text of ['Click on Create new team', 'Give your team a name']) {
    await swipeAway(page);
    await expect(page.getByText(text)).toBeInViewport();
  }
  await button(page, 'Close').click();
  await expect(guides(page)).toHaveCount(12);

  await button(page, 'Create hunting team').click();
  const hotspot = page.getByTestId('hotspot');
  await hotspot.click();
  await expect(page.getByText('Click on Create new team')).toBeInViewport();
  await hotspot.click();
  await expect(page.getByText('Give your team a name')).toBeInViewport();
  // Pressed twice in quick succession, the last hotspot still finishes one guide only: the list
  // goes from 12 to 11.
  await hotspot.dblclick();
  await expect(page.getByText('You are now a pro at creating a hunting team')).toBeVisible();
  await expect(guides(page)).toHaveCount(11);

  // A guide without its pictures can still be read.
  backend.faults.answer(/assets\/guides/, { status: 404, body: 'Not Found' });
  await button(page, 'Plan hunt').click();
  // The first Escape closes the guide, the second asks whether to leave the list. No stays there,
  // and only Yes leads to the map.
  await page.keyboard.press('Escape');
  await expect(guides(page)).toHaveCount(11);
  await page.keyboard.press('Escape');
  await button(page, 'No').click();
  await expect(guides(page)).toHaveCount(11);
  await page.keyboard.press('Escape');
  await button(page, 'Yes').click();
  await expect(onMap(page)).toBeVisible();

  // Leaving stores an empty list of passed guides, so the list opened from Help has all 12 again,
  // with the finished one among them.
  await expect
    .poll(() => readStored(page, 'guideReducer'))
    .toMatchObject({ firstEnterGuide: false, passedGuides: [] });
  await open();
  await expect(onMap(page)).toBeVisible();
  await onMap(page).click();
  await page.getByText('Help', { exact: true }).click();
  await page.getByRole('link', { name: 'Guides' }).click();
  await expect(guides(page)).toHaveCount(12);
});

/**
 * Gives the time in UTC without a zone mark: `2027-03-27T10:00:00.000Z` is cut to 19 characters
 * and becomes `2027-03-27 10:00:00`.
 */
const daysAgo = (days: number) =>
  new Date(Date.now() - days * 86_400_000).toISOString().slice(0, 19).replace('T', ' ');

test('after two weeks the app asks whether it is liked, and takes no for an answer', async ({
  page,
  backend,
  signIn,
}) => {
  const { profile } = backend.model.accounts[0];
  // Has to come before `signIn`, so that the app finds an account of 14 days without an earlier
  // review.
  Object.assign(profile, { review: '{}', created_at: daysAgo(14), showed_guide_popup: 0 });
  await skipIntro(page, backend.url);
  await signIn();
  await expect(page.getByText('Enjoying Tovisk app?')).toBeVisible();
  await button(page, 'No').click();
  await expect(page.getByText('Would you like to leave a feedback?')).toBeVisible();
  await button(page, 'Yes').click();
  const message = page.getByRole('textbox', { name: 'Write please your feedback' });
  await message.fill('Nice');
  // Four characters are too few and the fifth unlocks the button, so the two texts stand on either
  // side of the limit.
  await expect(button(page, 'Submit')).toBeDisabled();
  await message.fill('Nice!');
  await button(page, 'Submit').click();
  await page.getByText('Thank you for your feedback!').click();
  await expect(message).toBeHidden();
  // The review is kept as JSON text, so it is parsed anew on each poll until the answer has
  // arrived.
  await expect
    .poll(() => JSON.parse(String(profile.review)))
    .toMatchObject({ android: { result: false, extra: 'Nice!' } });

  // Behind the form, the map offers the guidelines.
  const offer = page.getByRole('dialog', { name: 'Want to learn more about how Tovisk works?' });
  await offer.getByRole('button', { name: 'Close' }).click();
  await expect(offer).toBeHidden();
  await expect.poll(() => profile.showed_guide_popup).toBe(1);
});
