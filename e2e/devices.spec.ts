/*
 * Tests the panel that opens when a dog is tapped: its tiles for age, speed and barking, and the
 * commands to the collar. Dog data is placed straight into the live model, and the app has to pick
 * it up. Commands are pressed in the panel and judged by the message, the value the button shows
 * and the requests the page sent. Held replies make it possible to act while a command is still
 * under way.
 */
import type { Page } from '@playwright/test';
import type { Backend } from '../backend/backend';
import { tagsOf } from '../backend/routes/tags';
import { button, expect, marker, test } from './app';
import { holdReply } from './replies';

const BELLA = 101;
const HOUR_SECONDS = 3600;

/**
 * Takes the parent of the label, which holds the value as well.
 */
const tile = (page: Page, label: string) => page.getByText(label, { exact: true }).locator('..');

/** Has Bella run north until `secondsAgo`, when she last reported. */
const report = ({ model }: Backend, secondsAgo: number, knots: number) => {
  const fix = model.live.actor(BELLA)?.fix;
  if (!fix) throw new Error('Bella is not out');
  const time = Date.now() - secondsAgo * 1000;
  // The distance covered in ten seconds: 10 knots give 10 * 1852 * 10 / 3600, about 51 m, or
  // 0.00046 degrees of latitude. The two positions are placed oldest first and ten seconds apart,
  // so the speed can be worked out from them.
  const metres = (knots * 1852 * 10) / 3600;
  model.live.place(BELLA, fix.latitude, fix.longitude, time - 10_000);
  model.live.place(BELLA, fix.latitude + metres / 111_300, fix.longitude, time);
};

const openPanel = async (page: Page) => {
  await marker(page, 'Bella').click();
  await expect(page.getByRole('heading', { name: 'Bella' })).toBeVisible();
};

/** Pulls the panel up to the commands. */
const raisePanel = async (page: Page) => {
  await page.getByRole('heading', { name: 'Bella' }).click();
  await expect(button(page, 'Sound signal')).toBeInViewport();
};

test('a tap on a dog tells how old its position is, how it runs and whether it barks', async ({
  page,
  backend,
  signIn,
}) => {
  await page.clock.install();
  await signIn();
  report(backend, 30, 10);
  backend.model.live.bark(BELLA, 42);
  const now = Date.now();
  // Fixing the time stops the date but not the timers, so the age stays at 30 seconds however long
  // the checks take, yet is still redrawn when the date is set one second on.
  await page.clock.setFixedTime(now);
  await openPanel(page);
  const age = page.getByText(/^\d\dh \d\dm \d\ds$/);
  await expect(age).toHaveText('00h 00m 30s');
  await expect(age.locator('..')).toHaveCSS('background-color', 'rgb(126, 190, 104)');
  await page.clock.setFixedTime(now + 1000);
  await expect(age).toHaveText('00h 00m 31s');
  // 10 knots are 18.52 km/h, shown without decimals.
  await expect(tile(page, 'Speed')).toContainText('18 km/h');
  await expect(tile(page, 'BPM')).toContainText('42');

  backend.model.live.bark(BELLA, null);
  await page.clock.runFor(12_500);
  await expect(tile(page, 'BPM')).toContainText('0');

  report(backend, 2 * HOUR_SECONDS, 0);
  // Read after the report was placed, so the age is at least two full hours and cannot show as
  // 01h. The tile's colour must have changed with it.
  await page.clock.setFixedTime(Date.now());
  await expect(age).toHaveText(/^02h/);
  await expect(age.locator('..')).toHaveCSS('background-color', 'rgb(235, 143, 76)');
});

test('a command says whether the collar got it', async ({ page, backend, signIn }) => {
  const withdrawn: string[] = [];
  page.on('request', request => {
    if (request.url().includes('devices/remove-command')) withdrawn.push(request.url());
  });
  await signIn();
  await openPanel(page);
  await raisePanel(page);
  await button(page, 'Update interval: 5s').click();
  await button(page, '30s').click();
  await expect(page.getByText('The command was successfully sent to the device.')).toBeVisible();
  await expect(button(page, 'Update interval: 30s')).toBeVisible();

  backend.faults.answer(/devices\/settings/, { body: { status: 202 } }, 1);
  await button(page, '1min').click();
  await expect(page.getByText('Command could not be sent')).toBeVisible();
  await expect(button(page, 'Update interval: 30s')).toBeVisible();
  // The interval that did not get through is also withdrawn, once, so that it cannot reach the
  // collar later. The button goes back to 30s, the last value that was delivered.
  expect(withdrawn).toHaveLength(1);

  // All requests are dropped, as browsers try again by themselves.
  backend.faults.drop(/devices\/settings/);
  await button(page, '1min').click();
  await expect(page.getByText('We were unable to perform your request...')).toBeVisible();
  await expect(button(page, 'Update interval: 30s')).toBeVisible();
});

test('what is under way is neither sent twice nor lost, and ends nothing else', async ({
  page,
  signIn,
}) => {
  const sent: string[] = [];
  page.on('request', request => {
    if (!request.url().includes('devices/settings')) return;
    const { setting, value } = request.postDataJSON();
    // Commands that carry an inner value are noted by it, as with 'heartbeat'; others by the name
    // of the setting.
    sent.push(value.value ?? setting);
  });
  await signIn();
  await openPanel(page);
  await raisePanel(page);
  const answer = await holdReply(page, 'devices/settings/101');
  await button(page, 'Vibration').click();
  await button(page, 'Heartbeat').click();
  await button(page, 'Accent').click();
  // Two signals are pressed while the first reply is held: both must go out, in order and once.
  await expect.poll(() => sent).toEqual(['heartbeat', 'accent']);
  answer();
  await button(page, 'Vibration').click();

  const beep = await holdReply(page, 'devices/settings/101');
  await button(page, 'Sound signal').click();
  await button(page, 'Yes, send').click();
  await button(page, 'Close').click();
  await button(page, 'Sound signal').click();
  // Closing the dialog does not end the command, so the reopened one must still refuse a second
  // send until the reply comes.
  await expect(button(page, 'Yes, send')).toBeDisabled();
  beep();
  await expect(button(page, 'Yes, send')).toBeEnabled();
  await button(page, 'Close').click();

  const drop = await holdReply(page, 'pois');
  await button(page, 'Drop tag').click();
  // The event goes straight to the marker, without the check a normal click makes that nothing
  // covers it.
  await marker(page, 'Karin Holm').dispatchEvent('click');
  await expect(page.getByRole('heading', { name: 'Karin Holm' })).toBeVisible();
  drop();
  await expect(page.getByText('Tag was created successful')).toBeVisible();
  // The late reply belongs to Bella's tag and must not close the panel opened since. With her own
  // panel still open, the next test expects it to close.
  await expect(page.getByRole('heading', { name: 'Karin Holm' })).toBeInViewport();
});

test('a dog is called by its collar, released and marked', async ({ page, backend, signIn }) => {
  await signIn();
  await openPanel(page);
  await raisePanel(page);
  await button(page, 'Sound signal').click();
  await button(page, 'Yes, send').click();
  await expect(marker(page, 'Bella').getByTestId('bark-pulse')).toHaveCount(1);
  await button(page, 'Yes, send again').waitFor();
  await button(page, 'Close').click();

  await button(page, 'Release me').click();
  await expect(button(page, 'End release')).toBeVisible();

  await button(page, 'Drop tag').click();
  await expect(page.getByText('Tag was created successful')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Bella' })).toBeHidden();
  // Read after the tag is made, so the latitudes agree only if Bella has not moved in between.
  const fix = backend.model.live.actor(BELLA)?.fix;
  expect(tagsOf(backend.model).at(-1)).toMatchObject({
    type: 'general',
    latitude: fix?.latitude,
  });
});
