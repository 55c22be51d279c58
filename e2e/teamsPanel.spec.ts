import type { Page } from '@playwright/test';
import { areasOf } from '../backend/areas';
import type { MapState } from '../src/map/records';
import { readPolygon } from '../src/resources/utils/geometry';
import { button, expect, test } from './app';
import { holdReply } from './replies';
import { readStored } from './storedState';

/** Whether the map shows all of the outline. */
const holds = async (page: Page, outline: string) => {
  const region = ((await readStored(page, 'mapReducer')) as MapState | undefined)?.region;
  if (!region) return false;
  return readPolygon(outline).every(
    ({ latitude, longitude }) =>
      Math.abs(latitude - region.latitude) < region.latitudeDelta / 2 &&
      Math.abs(longitude - region.longitude) < region.longitudeDelta / 2,
  );
};

test('a leader chooses his team: the map shows its ground, and the menu waits for it', async ({
  page,
  backend,
  signIn,
}) => {
  const ground = areasOf(backend.model).find(({ team_id }) => team_id === 601);
  await signIn();
  await button(page, 'Select team').click();
  await expect(page.getByRole('heading', { name: 'No team selected' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Guest of' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Member of' })).toBeVisible();
  await expect(button(page, 'Bear week')).toBeInViewport();

  const release = await holdReply(page, 'geofences?*teamId=601*');
  await button(page, 'Orsa hunting team').click();
  await expect(page.getByRole('heading', { name: 'Orsa hunting team' })).toBeVisible();
  await expect(button(page, 'Bear week')).not.toBeInViewport();
  await page.keyboard.press('Escape');
  await page.getByTestId('centre-button').click();
  const entry = page.getByRole('menuitem', { name: 'Hunting ground' });
  await entry.click();
  await expect(entry).toBeDisabled();
  release();
  await expect(page.getByText('Update hunting ground')).toBeVisible();
  await expect(page.getByPlaceholder('Name')).toHaveValue(ground?.name ?? '');

  await button(page, 'Back').click();
  await button(page, 'Orsa hunting team').click();
  await expect.poll(() => holds(page, ground?.area ?? '')).toBe(true);
  await button(page, 'Select no team').click();
  await expect(page.getByRole('heading', { name: 'No team selected' })).toBeVisible();
});
