import type { Browser, Page } from '@playwright/test';
import type { Backend } from '../../backend/backend';
import { skipIntro } from '../../e2e/storedState';

/** A map whose markers can be told to follow the backend's latest reply. */
export type BenchedMap = {
  page: Page;
  marker?: string;
  /** Has the map fetch the latest reply; settles when it has come. */
  refresh: () => Promise<unknown>;
};

export const openPage = async (browser: Browser, address = 'about:blank') => {
  // A context of its own gives the page a process of its own.
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
  });
  // The helper by which this program's functions keep their names is missing in pages.
  await context.addInitScript('globalThis.__name = value => value');
  const page = await context.newPage();
  await page.goto(address);
  return page;
};

/** The app on its map, for the demo user. */
export const openApp = async (browser: Browser, { url }: Backend, marker: string) => {
  const page = await openPage(browser);
  await skipIntro(page, url);
  await page.goto(url);
  await page.getByText('Sign in', { exact: true }).click();
  await page.getByPlaceholder('Email').fill('demo@example.com');
  await page.getByPlaceholder('Password').fill('forest123');
  await page.getByRole('button', { name: 'Login' }).click();
  await page.locator(marker).first().waitFor();
  // Waits until the camera has come to rest and all is stored.
  await page.waitForTimeout(3000);
  return page;
};

export const openAppMap = async (browser: Browser, backend: Backend): Promise<BenchedMap> => {
  const marker = '[aria-label^="Member"]';
  const page = await openApp(browser, backend, marker);
  // The demo hunter walks by the clock. Here he stands still: his steps are no work of a refresh.
  await page.evaluate(() => {
    const time = Date.now();
    Date.now = () => time;
  });
  return {
    page,
    marker,
    refresh: async () => {
      const reply = page.waitForEvent('requestfinished', request =>
        request.url().includes('devices-trails'),
      );
      backend.model.tell({ event: 'positions' });
      await reply;
    },
  };
};

/** The HTML in the app's markers, and the CSS by which it is drawn. */
export const looksOf = (page: Page, marker: string) =>
  page.evaluate(
    selector => ({
      heads: [...document.querySelectorAll(selector)].map(({ innerHTML }) =>
        innerHTML.replaceAll('src="/', `src="${location.origin}/`),
      ),
      styles: [...document.styleSheets].flatMap(({ cssRules }) =>
        [...cssRules].map(({ cssText }) => cssText),
      ),
    }),
    marker,
  );

/** The map service alone, with markers that look like the app's. */
export const openBareMap = async (
  browser: Browser,
  { url }: Backend,
  app: BenchedMap,
): Promise<BenchedMap> => {
  const looks = await looksOf(app.page, String(app.marker));
  const page = await openPage(browser, `${url}/map.html`);
  await page.evaluate(given => window.openBareMap(given), looks);
  return {
    page,
    marker: '.maplibregl-marker',
    refresh: () => page.evaluate(() => window.refreshBareMap()),
  };
};
