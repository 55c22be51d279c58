/*
 * Checks in a browser how the app copes when the network, the server or a piece of its code is out
 * of reach. Faults are set on the browser context, on page routes or on the backend fixture and
 * then lifted, and the app has to recover by itself, as no test reloads the page. The last test
 * puts a second server between app and backend.
 */
import { createBackend } from '../backend/backend';
import { expect, holdClock, test } from './app';
import { skipIntro } from './storedState';

test('a band tells of the lost connection until it is back', async ({ page, open, context }) => {
  await open();
  await expect(page.getByText('Get started')).toBeVisible();
  const band = page.getByTestId('connection-band');
  await expect(band).toBeHidden();

  await context.setOffline(true);
  // The anchored pattern accepts the text without dots, the next check the text with three, so the
  // two pass in turn if the text changes while the band is up.
  await expect(band).toHaveText(/^No connection$/);
  await expect(band).toHaveText('No connection...');
  const foot = (await band.boundingBox())?.y ?? 0;
  const button = await page.getByRole('button', { name: 'Get started' }).boundingBox();
  // A missing box fails the test too: without the band foot is 0, and without the button the value
  // is null, which toBeLessThan rejects.
  expect(button && button.y + button.height).toBeLessThan(foot);

  await context.setOffline(false);
  await expect(band).toBeHidden();
});

test('the band also tells of a server that is gone', async ({ page, open, backend }) => {
  await holdClock(page);
  await open();
  const band = page.getByTestId('connection-band');
  await expect(page.getByTestId('splash')).toBeVisible();
  await expect(band).toBeHidden();

  await backend.stop();
  await page.clock.fastForward(30_000);
  await expect(band).toBeVisible();

  await backend.start();
  await page.clock.fastForward(5000);
  await expect(band).toBeHidden();
});

test('a screen whose code does not come opens as soon as it does', async ({ page, open }) => {
  const code = /RegisterScreen.*\.js/;
  await page.route(code, route => route.abort());
  await open();
  await page.getByText('Get started').click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  // Nothing is clicked after this, so the app itself has to ask for the code again.
  await page.unroute(code);
  await expect(page.getByPlaceholder('First name *')).toBeVisible();
});

test('the icons are there before the signal can be lost', async ({ page, open }) => {
  const fonts = ['Ionicons', 'MaterialCommunityIcons', 'SimpleLineIcons'];
  // The waits start before the app opens, since a response that came earlier would be missed.
  const loaded = fonts.map(name => page.waitForResponse(new RegExp(name)));
  await open();
  await Promise.all(loaded);
});

test('a sheet whose code does not come is closed as any other', async ({ page, signIn }) => {
  const code = /(HunterInfo|NewTagBottomSheet).*\.js/;
  await page.route(code, route => route.abort());
  await signIn();
  const [bella, settings] = [
    page.getByLabel('Bella', { exact: true }),
    page.getByText('Satellite'),
  ];
  const panel = page.getByRole('heading', { name: 'Bella' });
  await bella.click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await page.getByRole('button', { name: 'Map settings' }).click();
  await expect(settings).toBeVisible();

  // Bella's sheet was replaced while its code was still loading, so the late code must not bring
  // it back over the map settings.
  await page.unroute(code);
  await expect(page.getByRole('progressbar')).toBeHidden();
  await expect(panel).toBeHidden();
  await expect(settings).toBeVisible();
  await bella.click();
  await expect(panel).toBeInViewport();
});

test('a backend at another address is reached through the server of the app', async ({
  page,
  backend,
  signIn,
}) => {
  const server = await createBackend({
    appFolder: process.env.APP_FOLDER || 'build/web',
    scenario: 'still',
    services: {
      BASE_URL: `${backend.url}/`,
      NODEJS_URL: `${backend.url.replace('http', 'ws')}/socket`,
    },
  });
  // Only the other backend knows the account: this one has none.
  server.model.accounts.length = 0;
  await skipIntro(page, server.url);
  await signIn('karin@example.com', server.url);
  const bella = page.getByLabel('Bella', { exact: true });
  await expect(bella).toBeVisible();
  // The bark happens on the other backend, so the pulse shows that live messages get through as
  // well as the sign-in.
  backend.model.live.bark(101, 42);
  await expect(bella.getByTestId('bark-pulse')).toHaveCount(1);
  await server.stop();
});
