import { button, expect, test } from './app';
import { readStored, skipIntro } from './storedState';

test('a Swedish hunter reads Swedish after signing in, and again at the next start', async ({
  page,
  backend,
  signIn,
}) => {
  for (const { profile } of backend.model.accounts) profile.language = 'sv';
  await skipIntro(page, backend.url);
  await signIn();
  const team = page.getByRole('button', { name: 'Jaktlag', exact: true });
  await expect(team).toBeVisible();
  await expect.poll(() => readStored(page, 'settingsReducer')).toMatchObject({ language: 'sv' });

  await page.reload();
  await expect(team).toBeVisible();
  await page.getByTestId('drawer-open').click();
  await expect(page.getByText('Enheter', { exact: true })).toBeInViewport();
  await page.getByTestId('drawer-close').click();

  await page.getByTestId('tab-AppSettings').click();
  await page.getByRole('link', { name: 'Språk' }).click();
  await page.getByRole('radio', { name: 'English' }).click();
  // Nobody waits until a choice is stored.
  await page.reload();
  await expect(button(page, 'Hunting Teams')).toBeVisible();
});
