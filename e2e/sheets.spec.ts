/*
 * Interrupts sheets and panels in the middle of their movement and checks where they come to rest.
 * The page's clock is replaced before the sign-in and paused in each test, after which movements
 * advance only through runFor. moveTo finds the moment to interfere, and a run of five seconds
 * then lets everything settle before the result is checked.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './app';

// Time passes only as the tests tell it to, so that a press falls into the middle of a movement.
test.use({ contextOptions: { reducedMotion: 'no-preference' } });

/**
 * A dog can be labelled in more than one place, and first() picks one so that the locator stays
 * unambiguous.
 */
const dog = (page: Page) => page.getByLabel('Bella', { exact: true }).first();
const name = (page: Page) => page.getByRole('heading', { name: 'Bella' });
const call = (page: Page) => page.getByRole('button', { name: 'Sound signal' });
const settings = (page: Page) => page.getByRole('button', { name: 'Map settings' });

/** Lets time pass until the content has got there. */
const moveTo = async (page: Page, content: Locator, isThere: (top: number) => boolean) => {
  // Goes on in steps of 20 ms, so the content is caught shortly after it passes the limit. Without
  // a box the height is NaN, for which both kinds of comparison are false, and the next attempt
  // follows.
  await expect(async () => {
    await page.clock.runFor(20);
    expect(isThere((await content.boundingBox())?.y ?? NaN)).toBe(true);
  }).toPass();
};

test.beforeEach(async ({ page, signIn }) => {
  // Has to come before the sign-in, so that the app's timers are made with the replaced clock.
  await page.clock.install();
  await signIn();
  await expect(dog(page)).toBeVisible();
});

test('a sheet stays where the finger has put it while it was still coming up', async ({ page }) => {
  // The clock can only be paused at a time still to come, hence the minute added.
  await page.clock.pauseAt(Date.now() + 60_000);
  // Sends the event directly, without Playwright's usual wait for the target to stand still.
  await dog(page).dispatchEvent('click');
  // In a window 844 pixels high this is the very start of the way up: the heading is just over 24
  // pixels inside.
  await moveTo(page, name(page), top => top < 820);
  await name(page).click();
  await page.clock.runFor(20);
  // Draws the sheet anew, as each refresh does.
  await page.setViewportSize({ width: 391, height: 844 });
  await page.clock.runFor(5000);
  await expect(call(page)).toBeInViewport();
});

test('a sheet that is wanted again on its way down comes up', async ({ page }) => {
  await page.clock.pauseAt(Date.now() + 60_000);
  const types = page.getByRole('radio', { name: 'Satellite' });
  // Each pair holds the way to open a sheet and the content by which its position is measured.
  const ways: [() => Promise<void>, Locator][] = [
    [() => dog(page).dispatchEvent('click'), name(page)],
    [() => settings(page).click(), types],
  ];
  for (const [open, content] of ways) {
    await open();
    await moveTo(page, content, top => top < 780);
    await page.clock.runFor(1000);
    await page.keyboard.press('Escape');
    // Stops as soon as the content has sunk below 780, so the sheet is opened again while it is
    // still going down.
    await moveTo(page, content, top => top > 780);
    await open();
    await page.clock.runFor(5000);
    await expect(content).toBeInViewport();
  }
});

test('a raised panel stands as high after a look at another screen', async ({ page }) => {
  await page.clock.pauseAt(Date.now() + 60_000);
  await dog(page).dispatchEvent('click');
  await page.clock.runFor(5000);
  await name(page).click();
  await page.clock.runFor(5000);
  const before = await call(page).boundingBox();
  expect(before?.y).toBeLessThan(844);
  await page.getByTestId('drawer-open').click();
  await page.getByText('Help', { exact: true }).click();
  await page.clock.runFor(5000);
  await expect(name(page)).toBeHidden();
  await page.getByTestId('back-button').last().click();
  // Only 20 ms pass, too little for a new way up: the panel has to stand at its old height at
  // once.
  await page.clock.runFor(20);
  expect(await call(page).boundingBox()).toEqual(before);
});

test('a panel on its way down takes none along that is opened meanwhile', async ({ page }) => {
  await page.clock.pauseAt(Date.now() + 60_000);
  const press = () => page.getByRole('button', { name: 'Select team' }).click();
  const content = page.getByRole('heading', { name: 'No team selected' });
  await press();
  await page.clock.runFor(5000);
  await expect(content).toBeInViewport();
  await page.getByTestId('drawer-open').click();
  // So short a time leaves the first panel on its way down when the button is pressed again.
  await page.clock.runFor(20);
  await expect(content).toBeHidden();
  await page.keyboard.press('Escape');
  await press();
  // Long enough for the first panel's way down to end, which must not close the second one.
  await page.clock.runFor(5000);
  await expect(content).toBeInViewport();
});
