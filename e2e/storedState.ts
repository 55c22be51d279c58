import type { Page } from '@playwright/test';

type Step = { key: string; value?: unknown };

/** Reads what the app has stored under a key, after storing `value` there if there is one. */
export const access = (page: Page, step: Step): Promise<unknown> =>
  page.evaluate(
    ({ key, value }) =>
      new Promise((resolve, reject) => {
        const opening = indexedDB.open('tovisk');
        opening.onupgradeneeded = () => opening.result.createObjectStore('records');
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const work = opening.result.transaction('records', 'readwrite');
          if (value !== undefined) work.objectStore('records').put(value, key);
          const reading = work.objectStore('records').get(key);
          work.oncomplete = () => {
            opening.result.close();
            resolve(reading.result);
          };
        };
      }),
    step,
  );

export const readStored = (page: Page, slice: string) => access(page, { key: `root/${slice}` });

/** Closes the app and changes what it has stored of these slices. */
export const changeStored = async (page: Page, address: string, slices: Record<string, object>) => {
  await page.goto(`${address}/media/none`);
  for (const [slice, change] of Object.entries(slices)) {
    const stored = (await readStored(page, slice)) as object | undefined;
    await access(page, { key: `root/${slice}`, value: { ...stored, ...change } });
  }
};

/**
 * Before the app first opens: stores that introduction and greeting have been shown, as on a phone in use.
 */
export const skipIntro = (page: Page, address: string) =>
  changeStored(page, address, {
    introReducer: { alreadyShow: true },
    notificationReducer: { isNotificationWelcome: false },
  });
