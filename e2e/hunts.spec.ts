/*
 * Covers hunts that are under way: a leader starts and ends one, a hunter works through the check
 * list, and others join by code or number. The tests act on the screens and then look at the
 * backend's model or the app's stored state, since a screen alone does not show whether a change
 * was kept. Pages of several users share one backend, which lets one user's step show up as a call
 * on another's page.
 */
import type { Page } from '@playwright/test';
import { huntsOf } from '../backend/routes/hunts';
import { button, expect, goBack, test } from './app';
import { loseReply } from './replies';
import { readStored } from './storedState';

/**
 * A finished item is an image whose name ends in a tick. The name is matched as a part, so longer
 * names that contain it count too.
 */
const mark = (page: Page, name: string) => page.getByRole('img', { name: `${name} ✓` });

const openHunts = async (page: Page, view: string) => {
  await page.getByTestId('tab-HuntsScreen').click();
  await page.getByRole('tab', { name: view }).click();
};

/**
 * The numbers of hunts in the backend's data; the last one is also typed in by hand as a code.
 */
const [KOPPANGEN, LONG_LAKE, BEAR_MOUNTAIN] = [901, 902, 903];

test('a leader starts his hunt and ends it, and the others are called to the map', async ({
  page,
  backend,
  signIn,
  signInElsewhere,
}) => {
  await signIn();
  const karins = await signInElsewhere('karin@example.com');
  // The call to the hunt has to show above whatever lies on Karin's map.
  await karins.getByTestId('centre-button').click();
  await karins.getByRole('menuitem', { name: 'Geofence' }).click();
  await expect(karins.getByRole('heading', { name: 'Create geofence' })).toBeVisible();
  // On so small a screen the list has little room, so finding Long lake in view later says more
  // than it would on a large one.
  await page.setViewportSize({ width: 320, height: 568 });
  await openHunts(page, 'Planned');
  await button(page, 'Start hunt').click();
  await expect(page.getByText('Long lake is about to start.')).toBeVisible();
  // The answer gets lost in the forest, but the hunt has begun.
  await loseReply(page, `hunts/start/${LONG_LAKE}*`);
  await button(page, 'Start hunt').click();
  await page.getByRole('switch', { name: 'Background tracking' }).click();
  await expect(mark(page, 'Background tracking')).toBeVisible();

  // Karin's page has done nothing but open a geofence; the call must reach it and show above that.
  await expect(karins.getByText('Orsa hunting team started the hunt')).toBeVisible();
  await button(karins, 'Show on map').click();
  await expect(karins.getByText('started the hunt')).toBeHidden();
  await expect(button(karins, 'Orsa hunting team')).toBeVisible();

  await goBack(page);
  await expect(page.getByText('Ongoing')).toHaveCount(2);
  await expect(page.getByRole('heading', { name: 'Long lake' })).toBeInViewport();
  // Ending fails once. The hunt then still runs, so tracking has to stay on until the second try
  // succeeds.
  backend.faults.answer(/^hunts\/end/, { body: { status: 500 } }, 1);
  // Reads the stored state anew on each call, so it can be polled while the app is still saving.
  const isTracked = async () =>
    ((await readStored(page, 'userReducer')) as { backgroundGeoLocationActive: boolean })
      .backgroundGeoLocationActive;
  await button(page, 'End hunt').click();
  await button(page, 'Confirm').click();
  await page.getByText('Something went wrong').click();
  expect(await isTracked()).toBe(true);
  await button(page, 'End hunt').click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('Disable background tracking')).toBeVisible();
  await button(page, 'Cancel').click();
  // Tracking is switched off with the end of the hunt; leaving the dialog through Cancel does not
  // keep it on.
  await expect.poll(isTracked).toBe(false);
  await page.getByRole('tab', { name: 'Finished' }).click();
  await expect(page.getByRole('heading', { name: 'Long lake' })).toHaveCount(2);
});

test('the check list gets phone and dog ready, and its hunt onto the map', async ({
  page,
  backend,
  signIn,
}) => {
  const { model, faults } = backend;
  const demo = model.accounts.find(({ id }) => id === 1001);
  // Set before signing in, so that the check list opens with work to do: the position is not
  // shared and the hunt messages are blocked.
  Object.assign(demo?.profile ?? {}, {
    sharingPosition: false,
    block_notifications:
      'INFO,HUNT_STATUS,PLANNED_HUNT_CANCELLED,PLANNED_HUNT_INVITATION,PLANNED_HUNT_UPDATE,HUNT_SHARING',
  });
  const hunt = huntsOf(model).find(({ id }) => id === KOPPANGEN);
  // Emptied so that the last check can only be met by this user choosing the hunt during the test.
  if (hunt) hunt.choserIds = [];
  await signIn();
  await expect(page.getByText('Koppången moose team started the hunt')).toBeVisible();
  await button(page, 'View checklist').click();

  const sharing = page.getByRole('switch', { name: 'Share your position' });
  faults.answer(/^sharing\/user\/start/, { body: { status: 500 } }, 1);
  await sharing.click();
  // After the failed start the switch must be free again, because the loop below begins by
  // pressing the same one.
  await expect(sharing).toBeEnabled();
  for (const name of ['Share your position', 'Bella', 'Hunt updates'])
    await page.getByRole('switch', { name }).click();
  // A switch gives way to a tick once its item is done, so only the one that was not pressed
  // remains.
  await expect(page.getByRole('switch')).toHaveCount(1);
  await expect(mark(page, 'Bella')).toHaveCount(2);
  // Turning on hunt updates takes the five hunt entries out of the blocked list and leaves `INFO`,
  // which has nothing to do with hunts.
  await expect
    .poll(() => demo?.profile)
    .toMatchObject({
      sharingPosition: true,
      block_notifications: 'INFO',
    });

  await goBack(page);
  await expect(button(page, 'Koppången moose team')).toBeVisible();
  await expect(page.getByText('started the hunt')).toBeHidden();
  // Going back to the map also chooses the hunt there, and the backend notes this user's number,
  // 1001.
  await expect.poll(() => hunt?.choserIds).toEqual([1001]);
});

test('others join a hunt by its code or its number', async ({
  page,
  backend,
  signIn,
  signInElsewhere,
}) => {
  // Asks the backend's model, not the screen. For an unknown hunt it gives undefined, which fails
  // the check for `true` without throwing.
  const isIn = (huntId: number, userId: number) =>
    huntsOf(backend.model)
      .find(({ id }) => id === huntId)
      ?.people.some(({ user_id }) => user_id === userId);
  await signIn();
  await openHunts(page, 'Planned');
  await button(page, 'QR').click();
  // The picture of the code on the leader's screen is itself the file that Anna uploads, so the
  // app has to read a code it has drawn, and no camera is needed.
  const code = await page.getByRole('img', { name: 'Join hunt as participant' }).screenshot();

  const annas = await signInElsewhere('anna@example.com');
  await annas.getByTestId('tab-HuntsScreen').click();
  await button(annas, 'QR').click();
  // The wait is begun before the click and awaited after it: awaited first, it would hang, and
  // begun later, it could miss the chooser.
  const chooser = annas.waitForEvent('filechooser');
  await button(annas, 'Choose a picture of the code').click();
  await (await chooser).setFiles({ name: 'code.png', mimeType: 'image/png', buffer: code });
  await annas.getByText('You joined the hunt').click();
  expect(isIn(LONG_LAKE, 1005)).toBe(true);

  await button(annas, 'QR').click();
  // The bare number of the hunt, `903`, is accepted in place of a scanned code.
  await annas.getByRole('textbox', { name: 'Hunt code' }).fill(String(BEAR_MOUNTAIN));
  await button(annas, 'Join').click();
  await expect(annas.getByText('You successfully joined this hunt')).toBeVisible();
  expect(isIn(BEAR_MOUNTAIN, 1005)).toBe(true);
  await goBack(annas);
  // One step back is enough to leave the list of hunts, whose Plan hunt button is then gone.
  await expect(button(annas, 'Plan hunt')).toBeHidden();
});
