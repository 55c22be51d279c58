import type { Page } from '@playwright/test';

/** Holds back the next reply until the returned function is called. */
export const holdReply = async (page: Page, path: string) => {
  let release = () => {};
  const isReleased = new Promise<void>(resolve => {
    release = resolve;
  });
  const hold = async (route: Parameters<Parameters<Page['route']>[1]>[0]) => {
    const response = await route.fetch();
    await isReleased;
    await route.fulfill({ response });
  };
  await page.route(`**/${path}`, hold, { times: 1 });
  return release;
};

/** Loses the next reply: the backend does its work, but the phone never hears of it. */
export const loseReply = (page: Page, path: string) =>
  page.route(
    `**/${path}`,
    async route => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

/**
 * Keeps from the backend all that is sent to `path`. The phone only learns so when the returned function is
 * called.
 */
export const failLate = async (page: Page, path: string) => {
  let fail = () => {};
  const isOver = new Promise<void>(resolve => {
    fail = resolve;
  });
  await page.route(`**/${path}`, async route => {
    if (route.request().method() !== 'POST') return route.fallback();
    await isOver;
    await route.abort();
  });
  return fail;
};
