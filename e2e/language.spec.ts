/*
 * Checks where the app gets its language from: the account's profile at sign-in, the settings
 * stored in the browser at the next start, and a choice made by hand. Profile or stored settings
 * are prepared before the app reads them, and then the visible texts, the stored settings or the
 * backend's account are looked at. The last test needs no account, as it stays on the screens
 * before signing in.
 */
import { button, expect, test } from './app';
import { changeStored, readStored } from './storedState';

test('a Swedish hunter reads Swedish after signing in, and again at the next start', async ({
  page,
  backend,
  signIn,
}) => {
  for (const { profile } of backend.model.accounts) profile.language = 'sv';
  await signIn();
  const team = page.getByRole('button', { name: 'Jaktlag', exact: true });
  await expect(team).toBeVisible();
  // The reload below starts from what is stored, so the test waits until Swedish has got there.
  await expect.poll(() => readStored(page, 'settingsReducer')).toMatchObject({ language: 'sv' });

  await page.reload();
  await expect(team).toBeVisible();
  await page.getByTestId('drawer-open').click();
  await expect(page.getByText('Enheter', { exact: true })).toBeInViewport();
  await page.getByTestId('drawer-close').click();

  // Reloads right after the choice, as nobody waits until it is stored. Once in hundreds of times the browser
  // is quicker than the app, so there may be another try.
  await expect(async () => {
    await page.getByTestId('tab-AppSettings').click();
    // The Swedish name also fits a further try, as a choice that was lost leaves the app in
    // Swedish.
    await page.getByRole('link', { name: 'Språk' }).click();
    await page.getByRole('radio', { name: 'English' }).click();
    await page.reload();
    expect(await readStored(page, 'settingsReducer')).toMatchObject({ language: 'en' });
  }).toPass();
  await expect(button(page, 'Hunting Teams')).toBeVisible();
});

test('a language that is chosen without a signal comes with the next one, to the account too', async ({
  page,
  context,
  backend,
  signIn,
}) => {
  const [{ profile }] = backend.model.accounts;
  profile.language = 'sv';
  await signIn();
  await page.getByTestId('tab-AppSettings').click();
  await page.getByRole('link', { name: 'Språk' }).click();
  await expect(page.locator('html')).toHaveAttribute('lang', 'sv');

  await context.setOffline(true);
  await expect(page.getByTestId('connection-band')).toContainText('Ingen anslutning');
  await page.getByRole('radio', { name: 'Greek' }).click();
  await expect(page.getByRole('radio', { name: 'Greek' })).toBeChecked();
  // Offline the radio already shows Greek while the texts are still Swedish; they change once the
  // connection is back.
  await expect(page.getByText('Språkinställningar').last()).toBeVisible();

  await context.setOffline(false);
  await expect(page.getByText('Ρυθμίσεις γλώσσας').last()).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('lang', 'el');
  // The account hears of the choice later than the screen, hence the polling.
  await expect.poll(() => profile.language).toBe('el');
});

test('long words leave nothing of the sign-in outside a narrow phone', async ({
  page,
  backend,
  open,
}) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await changeStored(page, backend.url, { settingsReducer: { language: 'de' } });
  await open();
  await page.getByRole('link', { name: 'Anmelden' }).click();
  await expect(page.getByText('Passwort vergessen?')).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('Registrieren')).toBeInViewport({ ratio: 1 });
});
