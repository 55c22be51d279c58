/*
 * Changes settings through the app's own screens and checks their effect where it shows: on the
 * map, in the stored records and in the account's profile at the backend. The tests start on the
 * map with Bella visible and share short helpers that press, follow or turn controls by name. What
 * is stored or sent may lag behind the press, so it is polled rather than read once.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { access, readStored } from './storedState';

/**
 * The match has to be exact, since 'Dog pin size' is also the beginning of 'Dog pin size: 100'.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const follow = (page: Page, name: string) => page.getByRole('link', { name }).click();
const turn = (page: Page, name: string) => page.getByRole('switch', { name }).click();

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await expect(page.getByLabel('Bella', { exact: true })).toBeVisible();
});

test('the heads on the map tell what the hunter wants to know, as large as he needs it', async ({
  page,
}) => {
  const bella = page.getByLabel('Bella', { exact: true });
  const height = async () => (await bella.boundingBox())?.height ?? 0;
  const before = await height();
  // By default the label gives no age of the position; the same pattern has to match once dog
  // labels are on.
  await expect(bella.getByText(/second|minute/)).toHaveCount(0);

  await press(page, 'App Settings');
  await press(page, 'Marker labels');
  await turn(page, 'Dog labels');
  await follow(page, 'Markers, trails and grounds');
  await press(page, 'Dog pin size');
  await press(page, 'Dog pin size: 100');
  await page.goBack();
  // Makes sure that the first step back has left this screen before the second one is taken.
  await expect(page.getByRole('button', { name: 'Dog pin size: 100' })).toBeHidden();
  await page.goBack();
  await expect(bella.getByText('Bella')).toBeVisible();
  await expect(bella.getByText(/second|minute/)).toBeVisible();
  await expect.poll(height).toBeGreaterThan(1.5 * before);
});

test('only a finger that pulls the thumb changes a width', async ({ page }) => {
  await press(page, 'App Settings');
  await follow(page, 'Markers, trails and grounds');
  await press(page, 'Trail width');
  const dogs = page.getByRole('slider', { name: 'Dogs' });
  await expect(dogs).toBeVisible();
  const { x, y, width, height } = (await dogs.boundingBox()) as DOMRect;
  const middle = y + height / 2;
  // A click on the track, 20 pixels from its right end, would mean a large width if the slider
  // followed it. It has to stay at 3.
  await page.mouse.click(x + width - 20, middle);
  await expect(dogs).toHaveValue('3');

  // A third of the way along is where the thumb stands at 3. Pulled from there to the right end it
  // gives 7, the width expected for dogs below.
  await page.mouse.move(x + width / 3, middle);
  await page.mouse.down();
  await page.mouse.move(x + width, middle, { steps: 5 });
  await page.mouse.up();
  await press(page, 'Vehicles: 1');
  // Only the dogs and the vehicles were changed; the other two widths have to stay at 3.
  const widths = { device: 7, vehicle: 1, user: 3, hunter: 3 };
  await expect
    .poll(() => readStored(page, 'settingsReducer'))
    .toMatchObject({ trailsHeight: widths });
});

test('all texts change with the language', async ({ page, backend }) => {
  await press(page, 'App Settings');
  // The language can be chosen without a mouse.
  await page.getByRole('link', { name: 'Language' }).press('Enter');
  await page.getByRole('radio', { name: 'Swedish' }).press(' ');
  await expect(page.getByText('Språkinställningar')).toBeVisible();
  await page.getByRole('radio', { name: 'Greek' }).click();
  await expect(page.getByText('Ρυθμίσεις γλώσσας')).toBeVisible();
  await page.getByRole('radio', { name: 'Swedish' }).click();
  await page.goBack();
  await expect(page.getByText('Du är inloggad som Demo Hunter')).toBeVisible();
  // The choice must reach the account too, not only the texts on this phone.
  await expect.poll(() => backend.model.accounts[0].profile.language).toBe('sv');
});

test('logging out takes the account from the phone and leaves the phone as it is', async ({
  page,
  signIn,
}) => {
  // Another hunter's trail is put straight into the store, so that logging out has something to
  // remove. The reload makes the app start with it.
  const hisWay = { user_id: 1001, positions: [{ latitude: 61.3, longitude: 14.6 }] };
  await access(page, { key: 'hunterTrails', value: { trails: [hisWay] } });
  await page.reload();
  const calls: string[] = [];
  page.on('request', request => calls.push(new URL(request.url()).pathname));
  await press(page, 'App Settings');
  const tracking = page.getByRole('switch', { name: 'Background tracking' });
  await tracking.click();
  await expect(tracking).toBeChecked();
  // Only the phone itself can take the permission back.
  await tracking.click();
  await press(page, 'Cancel');
  await expect(tracking).toBeChecked();
  await turn(page, 'Keep screen alive');

  await press(page, 'Logout');
  await expect(page.getByText('Sign in', { exact: true })).toBeVisible();
  expect(calls).not.toContain('/users/logout');
  // The second part of the check covers the trails, which lie under a key of their own and not in
  // the user's record.
  await expect.poll(() => readStored(page, 'userReducer')).toMatchObject({ data: {}, pois: [] });
  await expect.poll(() => access(page, { key: 'hunterTrails' })).toEqual({ trails: [] });

  await signIn('karin@example.com');
  await press(page, 'App Settings');
  await expect(page.getByText('You are logged in as user Karin Holm')).toBeVisible();
  // A different account finds both switches as they were left: they belong to the phone and not to
  // the user.
  await expect(tracking).toBeChecked();
  await expect(page.getByRole('switch', { name: 'Keep screen alive' })).toBeChecked();
});
