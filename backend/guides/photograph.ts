// Takes the pictures that the guides show. After a change of the screens run `npm run guides`, and look
// at the pictures: together they stay below 4 MB.
import { mkdir, writeFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { expect, test } from '../../e2e/app';
import { changeStored } from '../../e2e/storedState';
import { hotspots } from '../../src/guides/player/hotspots';
import type { GuideKey } from '../../src/guides/records';
import { standardLook } from '../landscape/looks';
import { drawMap, encodePng, tileBounds } from '../landscape/tiles';
import { photograph } from './phone';
import { findControl, walks } from './walks';

const TILE = 512;

/**
 * Draws the map without hills and contour lines: the controls stand out, and the pictures stay
 * small.
 */
const calmGround = async (page: Page) => {
  Object.assign(standardLook, { shading: 0, contourStrength: 0 });
  await page.route(/\/tiles\/standard\//, route => {
    const [z, x, y] = new URL(route.request().url()).pathname.split('/').slice(-3).map(Number);
    const pixels = drawMap(tileBounds(z, x, y), TILE, TILE, 'standard');
    return route.fulfill({ contentType: 'image/png', body: encodePng(pixels, TILE, TILE) });
  });
};

/** Time for movements to end and for toasts to go. */
const REST_MS = 3000;

for (const [guide, controls] of Object.entries(walks))
  test(guide, async ({ page, backend, signIn }) => {
    const folder = `backend/guides/pictures/${guide}`;
    await mkdir(folder, { recursive: true });
    await calmGround(page);
    await changeStored(page, backend.url, { mapReducer: { mapType: 'standard' } });
    await signIn();
    await expect(page.getByLabel('Bella', { exact: true })).toBeVisible();
    await page.waitForLoadState('networkidle');
    for (const [index, name] of controls.entries()) {
      const control = await findControl(page, name);
      await page.waitForTimeout(REST_MS);
      const picture = await photograph(page, hotspots[guide as GuideKey][index], control);
      await writeFile(`${folder}/${index + 1}.png`, picture);
      // A button that is disabled until its form is filled in is left to the next step.
      if (await control?.isEnabled()) await control?.click();
    }
  });
