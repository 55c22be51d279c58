import { type BrowserContextOptions, test as base, expect, type Page } from '@playwright/test';
import { type Backend, createBackend } from '../backend/backend';
import type { ScenarioName } from '../backend/scenarios';
import { skipIntro } from './storedState';

type Options = {
  scenario: ScenarioName;
  /** Whether the app has never run on this phone, so that it begins with its introduction. */
  isNewPhone: boolean;
};

type Fixtures = {
  backend: Backend;
  /** Opens the app with whatever the browser has stored. */
  open: (address?: string) => Promise<void>;
  /** Signs in as the demo hunter, past the welcome layer. */
  signIn: (email?: string, address?: string) => Promise<void>;
  /** Signs in somebody else with a phone of his own, and returns its page. */
  signInElsewhere: (email: string, phone?: BrowserContextOptions) => Promise<Page>;
  /** The page's errors. A test fails if any are left at its end. */
  complaints: string[];
  /** Stores what a phone has from earlier use, unless `isNewPhone`. */
  past: undefined;
};

/** Whether an error is only the browser's own message that a connection failed. */
const isExpected = (text: string) => /Failed to load resource|WebSocket connection to/.test(text);

const listen = (page: Page, complaints: string[]) => {
  page.on('pageerror', error => complaints.push(String(error)));
  page.on('console', message => {
    if (message.type() === 'error' && !isExpected(message.text())) complaints.push(message.text());
  });
};

const enter = async (page: Page, email: string) => {
  await page.getByText('Sign in', { exact: true }).click();
  await page.getByPlaceholder('Email').fill(email);
  await page.getByPlaceholder('Password').fill('forest123');
  await page.getByRole('button', { name: 'Login' }).click();
};

export const test = base.extend<Options & Fixtures>({
  scenario: ['still', { option: true }],
  isNewPhone: [false, { option: true }],
  backend: async ({ scenario }, use) => {
    const backend = await createBackend({
      appFolder: process.env.APP_FOLDER || 'build/web',
      scenario,
    });
    await use(backend);
    await backend.stop();
  },
  complaints: [
    async ({ page }, use) => {
      const complaints: string[] = [];
      listen(page, complaints);
      await use(complaints);
      expect(complaints).toEqual([]);
    },
    { auto: true },
  ],
  past: [
    async ({ page, backend, isNewPhone }, use) => {
      if (!isNewPhone) await skipIntro(page, backend.url);
      await use(undefined);
    },
    { auto: true },
  ],
  open: async ({ page, backend }, use) => {
    await use(async (address = backend.url) => {
      await page.goto(address);
    });
  },
  signIn: async ({ page, open }, use) => {
    await use(async (email = 'demo@example.com', address?: string) => {
      await open(address);
      await enter(page, email);
    });
  },
  signInElsewhere: async ({ browser, backend: { url } }, use) => {
    await use(async (email, phone) => {
      const page = await (await browser.newContext(phone)).newPage();
      await skipIntro(page, url);
      await page.goto(url);
      await enter(page, email);
      await expect(page.getByTestId('tab-Team')).toBeVisible();
      return page;
    });
  },
});

const HOUR_MS = 3_600_000;

/**
 * Stops the clock. Until `page.clock.resume()` time passes only as the test says, however slow the machine
 * is.
 */
export const holdClock = async (page: Page) => {
  await page.clock.install({ time: Date.now() - HOUR_MS });
  await page.clock.pauseAt(Date.now());
};

/** Screens below the open one stay in the page: the last button of a name lies on top. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

export const onMap = (page: Page) => page.getByTestId('drawer-open');

export const marker = (page: Page, name: string) => page.getByLabel(name, { exact: true });

export const toggle = (page: Page, name: string) => page.getByRole('switch', { name });

export const goBack = (page: Page) => page.getByTestId('back-button').last().click();

export { expect };
