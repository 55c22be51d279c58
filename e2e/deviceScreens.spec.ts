/*
 * Tests the device list, the collar settings and the profile form against a backend whose trackers
 * can be read and changed directly. The helpers lead from the map to a screen through the drawer
 * or the dog's panel; the tests then act there and compare the screen with the tracker in the
 * model. Refused or held replies separate what the user asked for from what was really saved.
 * Changes to a tracker that the app should find at the start are made before the sign-in.
 */
import type { Page } from '@playwright/test';
import { PNG } from 'pngjs';
import type { Backend } from '../backend/backend';
import { button, expect, holdClock, test, toggle } from './app';
import { holdReply } from './replies';

const [BELLA, TRUCK] = [101, 104];

const box = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * The name matches as a part, so a card is found by its device name up to the comma, whatever
 * details follow.
 */
const card = (page: Page, name: string) => page.getByRole('button', { name: `${name}, ` });

/**
 * Returns the model's own object: later reads see what the app has saved, and writing to it
 * changes the backend. A missing tracker stops the test here with a clear message.
 */
const trackerOf = ({ model }: Backend, id: number) => {
  const found = model.live.trackers.find(tracker => tracker.id === id);
  if (!found) throw new Error(`Tracker ${id} is not out`);
  return found;
};

const openList = async (page: Page) => {
  await page.getByTestId('drawer-open').click();
  await page.getByText('Devices', { exact: true }).click();
};

const openProfile = async (page: Page, name: string) => {
  await openList(page);
  await card(page, name).click();
  await button(page, 'Profile settings').click();
};

/** Opens a dog's settings from its panel, which has to be pulled up. */
const openSettings = async (page: Page, name: string) => {
  await page.getByLabel(name, { exact: true }).click();
  const heading = page.getByRole('heading', { name });
  const link = page.getByText('Settings', { exact: true });
  // The panel may still be moving, so the whole drag is repeated until the link is in view, with
  // the heading measured afresh on each try. The short timeout lets a failed pull be tried again
  // soon, and the ten steps give the page a run of moves instead of one jump.
  await expect(async () => {
    const { x, y } = (await heading.boundingBox()) ?? { x: 0, y: 0 };
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x, y - 300, { steps: 10 });
    await page.mouse.up();
    await expect(link).toBeInViewport({ timeout: 1000 });
  }).toPass();
  await link.click();
};

test('the list tells dogs, shared trackers and vehicles apart, and finds them on the map', async ({
  page,
  signIn,
}) => {
  await signIn();
  await openList(page);
  await expect(card(page, 'Bella')).toContainText('IMEI: 860000000000101');
  await expect(page.getByRole('heading', { name: 'My vehicles' })).toBeVisible();
  await card(page, 'Truck').click();
  await button(page, 'Show on map').click();
  await expect(page.getByRole('heading', { name: 'Truck' })).toBeInViewport();
});

test('the map comes back for a dog that runs on, far from the truck', async ({
  page,
  backend,
  signIn,
}) => {
  const { live } = backend.model;
  const goNorth = (id: number, by: number) => {
    const { latitude = 0, longitude = 0 } = live.actor(id)?.fix ?? {};
    live.place(id, latitude + by, longitude);
  };
  // A tenth of a degree of latitude is about 11 km, so truck and dog cannot share a close view of
  // the map.
  goNorth(TRUCK, 0.1);
  // Whenever the app asks for trails, Bella moves on by 0.0004 degrees, roughly 45 m. Her position
  // thus keeps changing as a result of the app's own requests, and the map must still go to the
  // truck and not stay with her.
  page.on('request', request => {
    if (request.url().includes('/devices-trails')) goNorth(BELLA, 0.0004);
  });
  await signIn();
  for (const name of ['Bella', 'Truck']) {
    await openList(page);
    await card(page, name).click();
    await button(page, 'Show on map').click();
    await expect(page.getByRole('heading', { name })).toBeInViewport();
  }
});

test('each setting of a collar tells whether it got there', async ({ page, backend, signIn }) => {
  const bella = trackerOf(backend, BELLA);
  await signIn();
  await openSettings(page, 'Bella');
  const battery = toggle(page, 'Low battery alarm');
  await battery.click();
  await page.getByText('Low battery alarm was deactivated.').click();
  await battery.click();
  await page.getByText('Low battery alarm was activated.').click();
  await expect(battery).toBeChecked();
  // The alarm is on again here, so this click asks for off. After the refusal the switch has to
  // show on, which is what the collar still has.
  backend.faults.answer(/devices\/alarms/, { body: { status: 500 } }, 1);
  await battery.click();
  await page.getByText('We were unable to perform your request...').click();
  await expect(battery).toBeChecked();

  const smart = toggle(page, 'Smart tracking');
  // An answer with status 202 counts as not delivered: the app reports it and leaves the switch
  // off. The next click is the same request without the fault.
  backend.faults.answer(/devices\/settings/, { body: { status: 202 } }, 1);
  await smart.click();
  await page.getByText('Command could not be sent').click();
  await expect(smart).not.toBeChecked();
  await smart.click();
  await expect(smart).toBeChecked();
  // One switch changes two settings of the collar, the tracking mode and the update interval.
  expect(bella.settings).toMatchObject({ speed_tracking: 1, update_interval: 1 });

  await toggle(page, 'Share Position').click();
  await expect(page.getByText('Stop sharing position?')).toBeVisible();
  await button(page, 'Cancel').click();
  await expect(toggle(page, 'Share Position')).toBeChecked();

  await button(page, 'Reboot').click();
  await button(page, 'Reboot now').click();
  await expect(page.getByText('Warning')).toBeVisible();
  await button(page, 'Ok').click();
  await expect(page.getByText('The command was successfully sent to the device.')).toBeVisible();
});

test('a slider sends what it was left at, once', async ({ page, backend, signIn }) => {
  const sent: number[] = [];
  page.on('request', request => {
    if (request.url().includes('devices/alarms')) sent.push(request.postDataJSON().value);
  });
  await signIn();
  await openSettings(page, 'Bella');
  await button(page, 'Speed alarm').click();
  const slider = page.getByRole('slider', { name: 'Km/h' });
  await slider.scrollIntoViewIfNeeded();
  const { x, y, width } = (await slider.boundingBox()) ?? { x: 0, y: 0, width: 0 };
  const radius = width / 2 - 28;
  /** A point on the slider, which begins at the lower left (135); its middle is at the top (270). */
  const point = (degrees: number): [number, number] => {
    // On a screen y grows downwards, so angles run clockwise. At 135 degrees the cosine is
    // negative and the sine positive, which is left and low; at 270 the sine is -1, which is the
    // top.
    const turn = (degrees * Math.PI) / 180;
    return [x + width / 2 + radius * Math.cos(turn), y + width / 2 + radius * Math.sin(turn)];
  };
  // Held before the drag, so that the wait before sending passes only when the test moves the
  // clock.
  await holdClock(page);
  await page.mouse.move(...point(135));
  await page.mouse.down();
  for (let degrees = 140; degrees <= 270; degrees += 10) await page.mouse.move(...point(degrees));
  await page.mouse.up();
  const limit = Number(await slider.getAttribute('aria-valuenow'));
  // The middle of the scale should be near 100, but the pointer need not hit it exactly. From here
  // on the value the slider itself reports is the one to compare with.
  expect(Math.abs(limit - 100)).toBeLessThan(10);
  // Nothing may leave during the first 999 ms, and one more millisecond releases the request. The
  // fourteen moves of the drag must end in a single request with the final value.
  await page.clock.runFor(999);
  expect(sent).toEqual([]);
  await page.clock.runFor(1);
  await page.clock.resume();
  await expect(page.getByText('The speed limit was set.')).toBeVisible();
  expect(sent).toEqual([limit]);
  expect(trackerOf(backend, BELLA).settings.speed_limit).toBe(limit);
});

test('a profile is saved, and keeps its photo', async ({ page, backend, signIn }) => {
  const bella = trackerOf(backend, BELLA);
  Object.assign(bella, { photo: 'bella.jpg', icon: '' });
  await signIn();
  // Holding the record lets the breed be typed before the stored values arrive. They must then
  // fill the name without wiping the breed, which is checked in the backend at the end.
  const tellRecord = await holdReply(page, 'devices/101?*');
  await openProfile(page, 'Bella');
  await box(page, 'Breed').fill('Drever');
  tellRecord();
  await expect(box(page, 'Name')).toHaveValue('Bella');
  await box(page, 'Name').fill('');
  await button(page, 'Save').click();
  await expect(page.getByText('Name is required.')).toBeVisible();
  await box(page, 'Name').fill('Bellis');
  await button(page, 'Date of birth: May 1, 2021').click();
  await page.getByLabel('Date', { exact: true }).fill('2021-05-02');
  await button(page, 'Ok').click();
  await button(page, 'Save').click();
  await expect(
    page.getByText("Your changes to the device's profile have been saved"),
  ).toBeVisible();
  await expect(card(page, 'Bellis')).toBeVisible();
  expect(bella).toMatchObject({ name: 'Bellis', photo: 'bella.jpg' });
  expect(bella.settings.detail).toBe('Drever');
  // Compares the start of the stored text, so a shift to the day before or after fails while the
  // time of day is left open.
  expect(bella.settings.birth).toMatch(/^2021-05-02/);
});

test('a new photo that does not get through leaves the avatar, and is offered again', async ({
  page,
  backend,
  signIn,
}) => {
  const bella = trackerOf(backend, BELLA);
  const picture = PNG.sync.write(new PNG({ width: 40, height: 40 }));
  // The fault decides that the upload fails, the hold decides when the app hears of it. In between
  // the name is saved, so the photo must not block the rest of the profile.
  backend.faults.answer(/upload\/photo/, { body: { status: 500 } }, 1);
  const refuse = await holdReply(page, 'upload/photo*');
  await signIn();
  await openProfile(page, 'Bella');
  await button(page, 'Camera').click();
  await button(page, 'Change').click();
  await button(page, 'Camera').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Camera').click();
  await (await chooser).setFiles({ name: 'bella.png', mimeType: 'image/png', buffer: picture });
  await button(page, 'Done').click();
  await button(page, 'Save').click();
  await box(page, 'Name').fill('Bellis');
  await button(page, 'Save').click();
  // Waits until the app's own name has arrived. Changed any earlier, the name from the other phone
  // would be overwritten by that save.
  await expect.poll(() => bella.name).toBe('Bellis');
  // Another phone changes the name while the photo is on its way.
  bella.name = 'Bellissima';
  refuse();
  await page.getByRole('button', { name: /^Not saved yet/ }).click();
  await expect.poll(() => bella.icon).toBe('beagle-red');
  await expect(box(page, 'Name')).toHaveValue('Bellissima');
  await button(page, 'Save').click();
  // The fault was for one upload, so this one succeeds. The name must stay 'Bellissima', which
  // shows that the retry does not send the old form again.
  await expect.poll(() => bella.photo).toBeTruthy();
  expect(bella.name).toBe('Bellissima');
});
