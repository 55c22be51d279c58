/*
 * Tries the map settings panel: choosing a map type, falling back when the view leaves Sweden, and
 * keeping map pieces for use without a signal. Which map is drawn can't be read from the page's
 * elements, so the tests take a screenshot of a piece of it and tell a drawn map from an aerial
 * picture by its brightness. Settings are awaited in storage before a reload, since the next start
 * reads them from there.
 */
import type { Page } from '@playwright/test';
import { PNG } from 'pngjs';
import { expect, test } from './app';
import { readStored } from './storedState';

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await page.getByRole('button', { name: 'Map settings' }).click();
});

const choose = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).click();

/** The panel shows the map types first, and the switches when it is pulled up. */
const pullUp = async (page: Page) => {
  // The Satellite radio serves as a landmark: the drag starts 10 pixels above it and ends near the
  // top of the screen.
  const { y } = (await page.getByRole('radio', { name: 'Satellite' }).boundingBox()) ?? { y: NaN };
  await page.mouse.move(195, y - 10);
  await page.mouse.down();
  await page.mouse.move(195, 100, { steps: 10 });
  await page.mouse.up();
};

/** How bright an empty piece of the map is, from 0 to 255: a drawn map is light, an aerial picture dark. */
const brightness = async (page: Page) => {
  const clip = { x: 60, y: 80, width: 200, height: 60 };
  const { data } = PNG.sync.read(await page.screenshot({ clip }));
  // The data has four bytes per pixel, and the opaque alpha of 255 counts too. A mean colour of
  // 155 thus gives (3 × 155 + 255) / 4 = 180, just the limit below.
  return data.reduce((sum, part) => sum + part, 0) / data.length;
};
const DRAWN = 180;

test('the hunter changes the map; beyond Sweden its own map gives way', async ({ page }) => {
  const types = ['Satellite', 'Orthophoto', 'Topographic', 'Standard', 'Terrain', 'Hybrid'];
  const offered = page.getByRole('radio');
  // A list of texts has to match in number and order, so this also proves that the other four
  // types are not offered yet.
  await expect(offered).toHaveText(types.slice(0, 2));
  await choose(page, 'Show more');
  await expect(offered).toHaveText(types);

  expect(await brightness(page)).toBeLessThan(DRAWN);
  await page.getByRole('radio', { name: 'Topographic' }).click();
  await expect.poll(() => brightness(page)).toBeGreaterThan(DRAWN);

  // One turn of the wheel may not reach beyond Sweden, so it is repeated until the warning shows.
  // The short timeout keeps a vain try brief.
  await expect(async () => {
    await page.mouse.move(195, 300);
    await page.mouse.wheel(0, 1000);
    await expect(page.getByText('Warning')).toBeVisible({ timeout: 500 });
  }).toPass();
  await expect(page.getByRole('radio', { name: 'Satellite' })).toBeChecked();
  await choose(page, 'Show less');
  await expect(offered).toHaveText(types.slice(0, 2));
});

test('a map that was looked at shows in the forest without a signal', async ({ page }) => {
  await pullUp(page);
  await page.getByRole('switch', { name: 'Enable caching' }).click();
  await choose(page, 'Show more');
  await page.getByRole('radio', { name: 'Topographic' }).click();
  await expect.poll(() => brightness(page)).toBeGreaterThan(DRAWN);

  // From here on these requests fail, also after the reloads, so a bright map can only come from
  // the pieces that were kept.
  await page.route('**/metria/**', route => route.abort());
  await page.getByRole('switch', { name: 'Offline mode' }).click();
  await expect.poll(() => readStored(page, 'mapReducer')).toMatchObject({ WMSOfflineMode: true });
  await page.reload();
  await expect.poll(() => brightness(page)).toBeGreaterThan(DRAWN);

  // Pieces that were kept with property lines also show without the lines, and when caching is off.
  await choose(page, 'Filter');
  await page.getByRole('checkbox', { name: 'Property lines' }).click();
  await choose(page, 'Filter');
  await page.getByRole('button', { name: 'Map settings' }).click();
  await pullUp(page);
  await page.getByRole('switch', { name: 'Enable caching' }).click();
  await expect
    .poll(() => readStored(page, 'mapReducer'))
    .toMatchObject({
      WMSCachingEnabled: false,
      mapFilters: expect.not.arrayContaining(['properties']),
    });
  await page.reload();
  await expect.poll(() => brightness(page)).toBeGreaterThan(DRAWN);

  await page.getByRole('button', { name: 'Map settings' }).click();
  await pullUp(page);
  await page.getByRole('button', { name: 'Clear cache' }).click();
  // The reload waits for this, or it could cut off the clearing.
  await expect(page.getByRole('button', { name: 'Clear cache' })).toBeDisabled();
  await page.reload();
  // The marker shows that the map is up again, so the brightness isn't taken from a page that is
  // still loading.
  await expect(page.getByLabel('Bella', { exact: true })).toBeVisible();
  await expect.poll(() => brightness(page)).toBeLessThan(DRAWN);
});
