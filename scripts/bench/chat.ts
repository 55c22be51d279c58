/*
 * Gives the app and a bare list the same 10,000 messages and counts the frames each shows while it
 * scrolls. The reply is built once and set on both backends before either page opens. The two
 * pages then stay open through all rounds and are scrolled in turn, so neither draws against the
 * other.
 */
import type { Browser, Page } from '@playwright/test';
import type { Backend } from '../../backend/backend';
import { openApp, openPage } from './maps';
import { framesPerSecond, medians } from './measure';

const MESSAGES = 10_000;
const [DEMO, KARIN] = [1001, 1002];

const talk = () => {
  // Newest first: age 0 is message 10000, from `KARIN` with no tail, and age 10 has ten tails, so
  // heights differ from row to row.
  const messages = Array.from({ length: MESSAGES }, (_, age) => ({
    id: MESSAGES - age,
    user_id: age % 3 ? DEMO : KARIN,
    name: 'Karin Holm',
    message: `Message ${MESSAGES - age} ${'and more of it '.repeat(age % 11)}`,
    file: null,
    seen: '1',
    seen_mine: true,
    created: '2026-12-24 18:00:00',
  }));
  return { status: 200, data: { messages, info: { name: 'Karin Holm' } } };
};

/** Points for each frame: a quick flick of the thumb. */
const PACE = 40;

const scroll = async (page: Page) => {
  await page.evaluate(pace => {
    const list = document.querySelector('[data-testid="messages"]');
    const end = performance.now() + 2000;
    const step = () => {
      list?.scrollBy(0, pace);
      if (performance.now() < end) requestAnimationFrame(step);
    };
    // The flick runs on by itself for two seconds, longer than the frames are counted.
    step();
  }, PACE);
  const frames = await framesPerSecond({ page, refresh: async () => undefined });
  // Lets the flick run out before the other page is measured.
  await page.waitForTimeout(2000);
  return frames;
};

/** A conversation of many years, in the app and in a list of its framework alone. */
export const benchChat = async (browser: Browser, backend: Backend, bareBackend: Backend) => {
  const headers = { 'content-type': 'application/json' };
  const reply = { headers, body: Buffer.from(JSON.stringify(talk())) };
  for (const { faults } of [backend, bareBackend]) {
    faults.clear();
    faults.answer(/^chat\/user-v2\/|^reply$/, reply);
  }
  const app = await openApp(browser, backend, '[aria-label="Bella"]');
  await app.getByTestId('tab-ChatList').click();
  await app.getByRole('button', { name: 'Karin Holm', exact: true }).last().click();
  const bare = await openPage(browser, `${bareBackend.url}/list.html`);
  for (const page of [app, bare]) await page.getByText(`Message ${MESSAGES}`).waitFor();
  const figures = await medians(async () => ({
    app: await scroll(app),
    bare: await scroll(bare),
  }));
  for (const page of [app, bare]) await page.context().close();
  return figures;
};
