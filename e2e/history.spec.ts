/*
 * Plays back a dog's past hunt and checks that its times, figures and route belong to the chosen
 * span. The clock stands at 26 October 2026, and before each test the history of Bella is opened
 * on that empty day and taken back two days to a prepared hunt. The route's times are UTC, those
 * of releases are Swedish, and the screen shows Helsinki time, so each expected time has been
 * converted.
 */
import type { Page } from '@playwright/test';
import { button, expect, test } from './app';

// A time zone other than the backend's and Stockholm's, so that a mix-up shows.
test.use({ timezoneId: 'Europe/Helsinki' });

/**
 * Goes from the label to its parent, whose text is the value followed directly by the label, as in
 * `42Bark frequency`.
 */
const tile = (page: Page, label: string) => page.getByText(label, { exact: true }).locator('..');

const nothing = (page: Page) =>
  page.getByText('No data available.\nPlease try a different time span.');

/** A point of Bella's route: she runs north for half an hour and barks at the end. */
const north = (minutes: number, attributes: object | string) => ({
  id: 900 + minutes,
  latitude: 61.3 + minutes / 5000,
  longitude: 14.6,
  speed: 10,
  servertime: `2026-10-24 06:${minutes}:00`,
  address: null,
  attributes,
});
/**
 * Attributes come both as an object and as JSON text, and the app has to read either. Minutes need
 * two digits, because `north` writes them into the time without padding.
 */
const hunt = {
  route: [north(10, {}), north(25, '{"bark":false}'), north(40, '{"barkCount":3}')],
  totalDistance: 12_432,
  bpm: 42,
  barkingTime: 735,
  barkingTrails: [],
};

test.beforeEach(async ({ page, backend, signIn }) => {
  // Since the hunt the clocks have been put back.
  await page.clock.install({ time: new Date('2026-10-26T10:00:00Z') });
  await signIn();
  await page.getByLabel('Bella', { exact: true }).click();
  await page.getByRole('heading', { name: 'Bella' }).click();
  await button(page, 'History').click();
  await expect(button(page, /^Oct 26, 2026/)).toContainText('Bella');
  await expect(nothing(page)).toBeVisible();

  // Set only after the empty day has been seen. From here on every request for this dog's history
  // gets the same hunt, whatever its span, until the faults are cleared.
  backend.faults.answer(/^history\/device\/101$/, { body: { status: 200, data: hunt } });
  await button(page, 'Previous day').click();
  await button(page, 'Previous day').click();
  await expect(button(page, /^Oct 24, 2026/)).toBeVisible();
});

test('a past hunt is played back like a film', async ({ page }) => {
  // 06:10 UTC is 09:10 in Helsinki, as summer time still held on the 24th; the offset of the 26th
  // would give 08:10. 735 seconds make 00:12:15, and a speed of 10 becomes 19 km/h, as 10 knots
  // are 18.52.
  for (const [label, value] of Object.entries({
    'Position time': '09:10',
    Distance: '12.4 km',
    'Bark time': '00:12:15',
    'Bark frequency': '42',
    'Top speed': '19 km/h',
    'Average speed': '19 km/h',
  }))
    await expect(tile(page, label)).toHaveText(value + label);

  const pulse = page.getByTestId('bark-pulse');
  await expect(pulse).toHaveCount(0);
  await button(page, 'Speed (1x)').click();
  await page.getByRole('radio', { name: '8x' }).click();
  await button(page, 'Play').click();
  await expect(tile(page, 'Position time')).toContainText('09:40');
  // Measures from the top of the pulse to the foot of the finish pin. A missing box gives NaN,
  // which is not below 30, so the poll goes on until both are drawn.
  const gap = async () => {
    const [dog, pin] = [await pulse.boundingBox(), await button(page, '09:40').boundingBox()];
    return Math.abs(Number(dog?.y) - Number(pin?.y) - Number(pin?.height));
  };
  await expect.poll(gap).toBeLessThan(30);
  await expect(button(page, 'Play')).toBeVisible();
});

test('the map has the route of the chosen time or none', async ({ page, backend }) => {
  const [start, finish] = [button(page, '09:10'), button(page, '09:40')];
  await expect(start).toBeVisible();
  backend.faults.clear();
  backend.faults.drop(/^history/);
  await button(page, /^Oct 24, 2026/).click();
  await button(page, 'Start date and time: Oct 24, 2026').click();
  // The wait begins before the press, or a request that fails at once would be missed. After the
  // failure the old route stays, whereas an empty day removes it.
  const lost = page.waitForEvent('requestfailed', request => request.url().includes('history/'));
  await button(page, 'Ok').click();
  await lost;
  await expect(page.getByRole('progressbar')).toBeHidden();
  await expect(start).toBeVisible();

  await button(page, 'Next day').click();
  await expect(nothing(page)).toBeVisible();
  await expect(finish).toBeHidden();

  backend.faults.clear();
  // The first release has a start that cannot be read, so its button shows only the end.
  const releases = [
    { id: 4, started_at: 'yesterday', ended_at: '2026-10-24 08:00:00' },
    { id: 5, started_at: '2026-10-24 08:05:00', ended_at: '2026-10-24 09:41:00' },
  ];
  backend.faults.answer(/^devices\/releases/, { body: { status: 200, data: releases } });
  await button(page, 'Previous day').click();
  await button(page, /^Release #1\s*-09:00$/).click();
  await expect(button(page, /^Oct 24, 2026/)).toBeVisible();
  // 08:05 in Sweden is 06:05 UTC and 09:05 in Helsinki: the request has the one, the button the
  // other.
  const asked = page.waitForRequest(request =>
    request.url().includes('from=2026-10-24T06:05:00.000Z&to=2026-10-24T07:41:00.000Z'),
  );
  await button(page, /^Release #2\s*09:05-10:41$/).click();
  await asked;

  await page.getByRole('button', { name: 'Close', exact: true, disabled: false }).click();
  await expect(page.getByLabel('Bella', { exact: true })).toBeVisible();
});
