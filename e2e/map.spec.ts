import type { Locator, Page } from '@playwright/test';
import type { Backend } from '../backend/backend';
import { expect, marker, test } from './app';

const [BELLA, TRUCK] = [101, 104];
const NEAR = 5;
const FAR = 50;
/** The height at which the info panel opens. */
const PANEL = 135;

const middleOf = async (locator: Locator) => {
  const box = await locator.boundingBox();
  return box ? { x: box.x + box.width / 2, y: box.y + box.height / 2 } : { x: NaN, y: NaN };
};

/** Pixels between the dog and the truck, which stands still. */
const gap = async (page: Page) => {
  const [dog, truck] = [
    await middleOf(marker(page, 'Bella')),
    await middleOf(marker(page, 'Truck')),
  ];
  return Math.hypot(dog.x - truck.x, dog.y - truck.y);
};

/** Pixels between the dog and the middle of what its panel leaves free of the map. */
const drift = async (page: Page) => {
  const { x, y } = await middleOf(marker(page, 'Bella'));
  return Math.hypot(x - 195, y - (844 - PANEL) / 2);
};

/** Places Bella so many degrees from the truck. */
const sendBella = ({ model }: Backend, north: number, east = 0) => {
  const fix = model.live.actor(TRUCK)?.fix;
  if (!fix) throw new Error('The truck is not out');
  model.live.place(BELLA, fix.latitude + north, fix.longitude + east);
};

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  // Waits until the map has come closer: from afar, dog and truck stand on one spot.
  await expect.poll(() => gap(page)).toBeGreaterThan(FAR);
});

test('shows who is out, and the dog where it has run', async ({ page, backend }) => {
  for (const name of ['Bella', 'Truck', 'Karin Holm', 'Demo Hunter'])
    await expect(marker(page, name)).toBeInViewport();
  sendBella(backend, 0);
  await expect.poll(() => gap(page)).toBeLessThan(NEAR);
});

test('a dog pulses red while it barks', async ({ page, backend }) => {
  const pulse = marker(page, 'Bella').getByTestId('bark-pulse');
  await expect(pulse).toHaveCount(0);
  backend.model.live.bark(BELLA, 42);
  await expect(pulse).toHaveCount(1);
  backend.model.live.bark(BELLA, null);
  await expect(pulse).toHaveCount(0);
});

test('follows the dog that is tapped until the map is tapped', async ({ page, backend }) => {
  await marker(page, 'Bella').click();
  await expect.poll(() => drift(page)).toBeLessThan(NEAR);
  sendBella(backend, 0.02);
  await expect.poll(() => gap(page)).toBeGreaterThan(200);
  await expect.poll(() => drift(page)).toBeLessThan(NEAR);

  // A double press only zooms: it doesn't end the following.
  await page.mouse.dblclick(300, 200);
  await expect.poll(() => drift(page)).toBeGreaterThan(FAR);
  sendBella(backend, 0.021);
  await expect.poll(() => drift(page)).toBeLessThan(NEAR);

  await page.mouse.click(300, 200);
  let north = 0.021;
  const sendAndLook = () => {
    north += 0.001;
    sendBella(backend, north);
    return drift(page);
  };
  await expect.poll(sendAndLook).toBeGreaterThan(FAR);
});

test('the keyboard reaches a head at the edge and leaves all heads in place', async ({
  page,
  backend,
}) => {
  const truck = await middleOf(marker(page, 'Truck'));
  sendBella(backend, 0, 0.034);
  await expect.poll(async () => (await middleOf(marker(page, 'Bella'))).x).toBeGreaterThan(423);
  await marker(page, 'Bella').focus();
  expect(await middleOf(marker(page, 'Truck'))).toEqual(truck);
});

test('the ground comes though its code is lost at first', async ({ page }) => {
  await page.route(/maplibre-gl/, route => route.abort(), { times: 2 });
  await page.reload();
  await expect(page.locator('canvas')).toBeVisible();
});

test('the dogs move again by themselves after a lost connection', async ({ page, backend }) => {
  await backend.stop();
  await backend.start();
  // The dog has to move before the next refresh that needs no socket.
  const sendAndLook = () => {
    sendBella(backend, 0);
    return gap(page);
  };
  await expect.poll(sendAndLook, { timeout: 20000 }).toBeLessThan(NEAR);
});
