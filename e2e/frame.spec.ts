/*
 * Drives the app's frame in a browser: the drawer, the centre menu and the ways back. Each test
 * begins signed in, with the map in front and nothing opened over it. The tests put one layer on
 * another, go back, and check both that the top layer has gone and that what lay beneath is still
 * there.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';

test.beforeEach(async ({ signIn }) => {
  await signIn();
});

test('the drawer shows who is signed in and leads away from the map and back', async ({ page }) => {
  await page.getByTestId('drawer-open').click();
  // Playwright counts an element outside the window as visible, so `toBeVisible` could not tell an
  // open drawer from one parked beside the screen; `toBeInViewport` can.
  for (const text of ['Demo Hunter', 'Devices', 'Licenses', 'Subscriptions', 'Help'])
    await expect(page.getByText(text, { exact: true })).toBeInViewport();

  await page.getByTestId('drawer-close').click();
  await expect(page.getByText('Demo Hunter')).not.toBeInViewport();

  await page.getByTestId('drawer-open').click();
  await page.getByText('Demo Hunter').click();
  await page.getByTestId('back-button').click();
  await expect(page.getByTestId('drawer-open')).toBeVisible();
  await expect(page.getByText('Demo Hunter')).not.toBeInViewport();
});

test('the drawer covers a panel that was pulled up', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  // The event goes straight to the marker, without the pointer checks of `click`, so nothing drawn
  // over the marker can hold it up.
  await page.getByLabel('Truck', { exact: true }).dispatchEvent('click');
  await page.getByRole('heading', { name: 'Truck' }).click();
  await expect(page.getByRole('button', { name: 'Settings', exact: true })).toBeInViewport();
  await page.getByTestId('drawer-open').click();
  await page.getByText('Devices', { exact: true }).click();
  await expect(page.getByText('Device list')).toBeVisible();
});

test('the centre menu opens over the map and closes with the next screen', async ({ page }) => {
  const scanner = page.getByText('Scanner', { exact: true });
  const centre = page.getByTestId('centre-button');
  await centre.click();
  for (const text of ['Tag', 'Hunting ground', 'Geofence', 'Scanner'])
    await expect(page.getByText(text, { exact: true })).toBeVisible();
  await centre.click();
  await expect(scanner).toBeHidden();

  // The menu is opened once more and left through one of its entries; coming back must show the
  // button with the menu closed, not as it was left.
  await centre.click();
  await page.getByRole('button', { name: 'Hunting Teams' }).click();
  await page.getByTestId('back-button').click();
  await expect(centre).toBeVisible();
  await expect(scanner).toBeHidden();
});

const backKeys: [string, (page: Page) => Promise<unknown>][] = [
  ['Escape', page => page.keyboard.press('Escape')],
  ["the browser's Back button", page => page.goBack()],
];

for (const [name, goBack] of backKeys)
  test(`${name} leaves only what lies on top`, async ({ page }) => {
    const menu = page.getByRole('menu');
    await page.getByTestId('centre-button').click();
    await expect(menu).toBeVisible();
    await goBack(page);
    await expect(menu).toBeHidden();

    const screen = page.getByText('Are you sure you want to delete your account?');
    const dialog = page.getByRole('dialog');
    await page.getByTestId('drawer-open').click();
    await page.getByText('Demo Hunter').click();
    await page.getByText('Delete account').click();
    await page.getByRole('button', { name: 'Delete', exact: true }).click();
    await expect(dialog).toBeVisible();

    // The first step back takes only the dialog and the second takes the screen, which uncovers
    // the personal information beneath.
    await goBack(page);
    await expect(dialog).toBeHidden();
    await expect(screen).toBeVisible();
    await goBack(page);
    await expect(screen).toBeHidden();
    await expect(page.getByText('Personal information')).toBeVisible();
  });

test('two quick presses on the Back button leave two screens, not the app', async ({ page }) => {
  await page.getByTestId('drawer-open').click();
  await page.getByText('Demo Hunter').click();
  await page.getByText('Delete account').click();
  await expect(page.getByText('Are you sure you want to delete your account?')).toBeVisible();
  // Both calls run in one script, so the second does not wait for the app to handle the first. Two
  // `page.goBack()` calls would wait in between.
  await page.evaluate(() => {
    history.back();
    history.back();
  });
  await expect(page.getByTestId('drawer-open')).toBeVisible();
});
