import type { Page } from '@playwright/test';

/** Corners on a part of the map where nobody stands. */
export const triangle = [
  [60, 160],
  [200, 150],
  [130, 230],
] as const;

export const tap = async (page: Page, places: readonly (readonly [number, number])[]) => {
  for (const [x, y] of places) await page.touchscreen.tap(x, y);
};

/** The outline's first corner, once the outline can be closed there. */
export const ring = (page: Page) => page.getByRole('button', { name: 'Close the outline' });
