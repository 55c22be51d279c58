/*
 * Tries the tools that lie over the map: the filter menu, the list of dogs to jump to, groups of
 * heads, and the layout on a small phone. Most steps go through buttons, while the backend's live
 * model moves, adds or removes trackers behind the app's back. Where the map has gone is read from
 * the region in the stored state, which lags a little and is therefore polled. Signing in comes
 * before each test, and the wait for Bella's marker makes sure that the map has its actors.
 */
import type { Page } from '@playwright/test';
import type { Backend } from '../backend/backend';
import { createTrackers } from '../backend/live/trackers';
import type { MapRegion } from '../src/map/records';
import { button, expect, marker, test } from './app';
import { changeStored, readStored } from './storedState';

const [BELLA, TRUCK] = [101, 104];
/**
 * The Filter button's background while the filter hides somebody.
 */
const LIT = 'rgb(235, 143, 76)';

const choice = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

/** Adds Rex, whose collar has no position yet. */
const addRex = ({ model }: Backend) =>
  model.live.trackers.push(...createTrackers().filter(({ name }) => name === 'Rex'));

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** The part of the world that the map shows. It is stored a little after the map has come to rest. */
const region = async (page: Page) =>
  ((await readStored(page, 'mapReducer')) as { region: MapRegion } | undefined)?.region;

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await expect(marker(page, 'Bella')).toBeVisible();
});

test('the filter menu hides who is not wanted, and the button says that somebody is', async ({
  page,
  backend,
}) => {
  await button(page, 'Filter').click();
  await choice(page, 'Team').click();
  await button(page, 'Dogs').click();
  await choice(page, 'Bella').click();
  await expect(marker(page, 'Karin Holm')).toBeHidden();
  await expect(choice(page, 'Bella')).not.toBeChecked();

  await button(page, 'Filter').click();
  // The second press on Filter has closed the menu, so the button's colour and the map are looked
  // at without it.
  await expect(choice(page, 'Team')).toBeHidden();
  await expect(button(page, 'Filter')).toHaveCSS('background-color', LIT);
  await expect(marker(page, 'Bella')).toBeHidden();

  await button(page, 'Filter').click();
  await choice(page, 'Team').click();
  await button(page, 'Dogs').click();
  await button(page, 'All dogs').click();
  await button(page, 'Filter').click();
  await expect(button(page, 'Filter')).not.toHaveCSS('background-color', LIT);
  for (const name of ['Bella', 'Karin Holm']) await expect(marker(page, name)).toBeVisible();

  // Empties the list in place, as the backend goes on using this same array.
  backend.model.live.trackers.splice(0);
  await button(page, 'Filter').click();
  await button(page, 'Dogs').click();
  await expect(page.getByText('You have no dogs yet')).toBeVisible();
});

test('jumps to a dog and stays with it; one without a position says so', async ({
  page,
  backend,
}) => {
  addRex(backend);
  // Rex joined after signing in, so the app has to ask for the trackers again before it can list
  // him.
  await button(page, 'Refresh').click();
  await button(page, 'Show on map: Dogs').click();
  await button(page, 'Rex').click();
  await expect(page.getByText('Unable to locate')).toBeVisible();
  await button(page, 'Ok').click();

  await button(page, 'Bella').click();
  await expect(heading(page, 'Bella')).toBeVisible();
  const { latitude = 0, longitude = 0 } = backend.model.live.actor(BELLA)?.fix ?? {};
  backend.model.live.place(BELLA, latitude, longitude + 0.01);
  // Three digits allow a difference below 0.0005 degrees. Bella has moved by 0.01, so a map that
  // stayed at her old place would fail.
  await expect.poll(async () => (await region(page))?.longitude).toBeCloseTo(longitude + 0.01, 3);
});

test('a group opens to its members, and the map goes close to the chosen one', async ({
  page,
  backend,
  open,
}) => {
  // The app is already running after the sign-in above, so it is opened again to start with the
  // changed setting.
  await changeStored(page, backend.url, { settingsReducer: { mapClusters: true } });
  await open();
  const { latitude = 0, longitude = 0 } = backend.model.live.actor(BELLA)?.fix ?? {};
  // On exactly the same spot the two form a group however close the map is.
  backend.model.live.place(TRUCK, latitude, longitude);
  // Either of the two may give the group its name.
  await page.getByLabel(/^(Bella|Truck) and one more$/).click();
  await expect(button(page, 'Truck')).toBeVisible();
  await button(page, 'Bella').click();
  await expect(heading(page, 'Bella')).toBeVisible();
  await expect(button(page, 'Truck')).toBeHidden();
  // A view less than 0.002 degrees wide proves that the map went closer and didn't just move to
  // the dog.
  await expect.poll(async () => (await region(page))?.longitudeDelta).toBeLessThan(0.002);
});

test('on a small phone menu, sheets and buttons leave each other free', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await button(page, 'Filter').click();
  for (const name of ['My position', 'Map settings', 'Zoom in']) {
    // A trial click checks that the button could be pressed, and fails if something else covers
    // it, but doesn't press it.
    await button(page, name).click({ trial: true });
  }
  await button(page, 'Filter').click();
  await button(page, 'Map settings').click();
  await expect(page.getByRole('radio', { name: 'Satellite' })).toBeInViewport();
  await button(page, 'Zoom out').click();
  await marker(page, 'Bella').click();
  await heading(page, 'Bella').click();
  await button(page, 'History').click();
  // Pressed for real, so it has to lie free while the history is open; the filter menu is tried
  // over the history in the same way.
  await button(page, 'Zoom out').click();
  await button(page, 'Filter').click();
  await choice(page, 'Property lines').click();
  await button(page, 'Filter').click();
  await button(page, 'Close').click();
  await expect(button(page, 'Previous day')).toBeHidden();
});
