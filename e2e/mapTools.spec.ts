import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { skipIntro } from './storedState';

const LIT = 'rgb(235, 143, 76)';

const marker = (page: Page, name: string) => page.getByLabel(name, { exact: true });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const choice = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

test.beforeEach(async ({ page, backend, signIn }) => {
  await skipIntro(page, backend.url);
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

  backend.model.hunt.trackers.splice(0);
  await button(page, 'Filter').click();
  await button(page, 'Dogs').click();
  await expect(page.getByText('You have no dogs yet')).toBeVisible();
});
