/*
 * Drives the form for adding a tracker in a browser and checks the outcome both on the page and in
 * the backend's model. Every test starts signed in and on the form; from there add sends a name
 * and an IMEI, and seeAdded confirms the success. Between the two lie plans and payments, which
 * the tests cancel, fail, cut off or reload away to see that a tracker is neither lost nor charged
 * twice. Requests are held or dropped by handlers that have to be in place before the press that
 * sends the request.
 */
import type { Page } from '@playwright/test';
import { subscriptionsOf } from '../backend/routes/dataPlans';
import { storePlansOf } from '../backend/routes/newTrackers';
import { chargesFor } from '../backend/routes/payments';
import { button, expect, test } from './app';
import { barCode } from './barCode';
import { failLate, holdReply } from './replies';

// Trackers still in their boxes, each with another way to its owner.
const [PAID, DOG, VEHICLE, OF_STORE] = [111, 112, 113, 114].map(id => `860000000000${id}`);
/**
 * Each id is appended to twelve fixed digits, so 101 becomes the 15-digit IMEI 860000000000101.
 * All four of these are refused, each with its own message.
 */
const [OWN, UNSUPPORTED, UNKNOWN, ONE_TOO_MANY] = [101, 121, 122, 123].map(
  id => `860000000000${id}`,
);

/**
 * The last wait matters: once the text about the bar code is visible, the callers can fill in the
 * fields without waiting themselves.
 */
const openForm = async (page: Page) => {
  await page.getByTestId('drawer-open').click();
  await page.getByText('Devices', { exact: true }).click();
  await button(page, 'Add new device').click();
  await expect(page.getByText('Scan the Bar code')).toBeVisible();
};

/**
 * Does not wait for an outcome, since that depends on the IMEI: success, a refusal or a choice of
 * plans. As fill replaces what a field holds, it can be called again on a form that is already
 * filled in.
 */
const add = async (page: Page, imei: string) => {
  await page.getByPlaceholder('Name').fill('Freja');
  await page.getByPlaceholder('IMEI').fill(imei);
  await button(page, 'Add device').click();
};

/**
 * The name may be on the page more than once, and a locator with several matches would make the
 * expectation fail, hence last().
 */
const seeAdded = async (page: Page) => {
  await expect(page.getByText('been successfully added!')).toBeVisible();
  await expect(page.getByText('Freja', { exact: true }).last()).toBeVisible();
};

test.use({ scenario: 'demo' });

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await openForm(page);
});

test('a tracker whose service is paid is added at once, and soon walks on the map', async ({
  page,
}) => {
  // Sent empty first: both fields must complain at once, not one after the other.
  await button(page, 'Add device').click();
  await expect(page.getByText('Name is required')).toBeVisible();
  await expect(page.getByText('IMEI is required')).toBeVisible();
  // Spaces and hyphens are allowed in the input. Without them this is 860000000000111, the value
  // of PAID, which the list shows below.
  await add(page, '8600 0000-0000 111');
  await seeAdded(page);
  await button(page, 'Ok').click();
  await expect(page.getByText('Device list')).toBeVisible();
  await expect(page.getByText(`IMEI: ${PAID}`)).toBeVisible();
  await page.goBack();
  await expect(page.getByLabel('Freja', { exact: true })).toBeVisible();
});

test('what is typed arrives where the cursor stands, though the form scrolls meanwhile', async ({
  page,
}) => {
  // The window is this small so that the form has to scroll when a field gets the focus.
  await page.setViewportSize({ width: 320, height: 568 });
  await page.getByPlaceholder('Name').click();
  await page.keyboard.type('Freja');
  await page.keyboard.press('Tab');
  // These are 13 digits, two zeros short of PAID. The delay spreads the keys over time, so that
  // some of them fall into the scrolling.
  await page.keyboard.type('8600000000111', { delay: 30 });
  // One press for each character of '0111', which leaves the cursor between 860000000 and 0111.
  for (const _ of '0111') await page.keyboard.press('ArrowLeft');
  // The space is dropped and the zeros go in at the cursor: 860000000, 00 and 0111 make PAID. If
  // the cursor jumped to the end when the field removes the space, the zeros would land there and
  // the value would differ.
  await page.keyboard.type(' 00');
  await expect(page.getByPlaceholder('IMEI')).toHaveValue(PAID);
});

test('it is told why a tracker can not be added', async ({ page }) => {
  // Waits until the message is gone before it returns, so that the next refusal is not confused
  // with this one.
  const refuse = async (imei: string, reason: string | RegExp) => {
    await add(page, imei);
    await expect(page.getByText(reason)).toBeVisible();
    await page.getByRole('button', { name: 'OK' }).last().click();
    await expect(page.getByText(reason)).toBeHidden();
  };
  await refuse(OWN, 'IMEI is already registered!');
  await refuse(UNSUPPORTED, 'This device is not supported by the Tovisk application.');
  await refuse(UNKNOWN, 'support@example.com');
  await refuse(ONE_TOO_MANY, 'User device limit reached');
  // Only the IMEI is filled in again. The name has to survive the four refusals, or seeAdded would
  // not find Freja.
  await page.getByPlaceholder('IMEI').fill(PAID);
  await button(page, 'Add device').click();
  await seeAdded(page);
});

test("a dog's plan is chosen, and the card is left for the second year", async ({
  page,
  backend,
}) => {
  await add(page, DOG);
  await expect(page.getByText('399 Kr/year')).toBeVisible();
  await expect(page.getByText('Bark detector with bark counter')).toBeVisible();
  await button(page, 'Next').click();
  // The first payment is cancelled on purpose. The plans must still be there afterwards, so that a
  // second attempt can start from them.
  await button(page, 'Cancel').click();
  await expect(page.getByText('Canceled')).toBeVisible();
  await button(page, 'Ok').click();
  await button(page, 'Next').click();
  await button(page, 'Pay').click();
  await seeAdded(page);
  // Two payments were begun and one was finished, so exactly one subscription may exist.
  expect(subscriptionsOf(backend.model).filter(({ imei }) => imei === DOG)).toHaveLength(1);
  // Going back doesn't lead to the plans again.
  await page.goBack();
  await expect(page.getByTestId('drawer-open')).toBeVisible();
});

test('who goes back while his tracker is added finds it in the list, and no form for it', async ({
  page,
}) => {
  await add(page, DOG);
  await button(page, 'Next').click();
  // The backend still gets the request and creates the tracker; only its answer is kept from the
  // page until release is called.
  const release = await holdReply(page, 'devices/create*');
  // The wait starts before the press, because the request could otherwise be gone before anybody
  // listens. Awaiting it makes sure that Back is pressed while the tracker is being created, not
  // before.
  const creating = page.waitForRequest('**/devices/create*');
  await button(page, 'Pay').click();
  await creating;
  await button(page, 'Back').click();
  await expect(page.getByPlaceholder('IMEI')).toHaveValue(DOG);
  release();
  // The message appears although the user has left the plans, and pressing it leads to the list.
  await page.getByText('been successfully added!').click();
  await expect(page.getByText(`IMEI: ${DOG}`)).toBeVisible();
  await expect(page.getByPlaceholder('IMEI')).toBeHidden();
});

test("a vehicle's plan is paid once, though the app is closed in the middle of it", async ({
  page,
  context,
  backend,
}) => {
  // Listening has to begin before the press that opens the chooser, or the event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Choose a picture of the code').click();
  await (await chooser).setFiles(barCode(VEHICLE));
  await expect(page.getByPlaceholder('IMEI')).toHaveValue(VEHICLE);
  // The picture fills in a name as well. Its number 0113 equals the last four digits of the IMEI.
  await expect(page.getByPlaceholder('Name')).toHaveValue('Korvalun Kallo #0113');
  await page.getByPlaceholder('Name').fill('Freja');
  await button(page, 'Add device').click();
  await page.getByRole('radio', { name: '49 Kr/month' }).click();
  await button(page, 'Next').click();
  await button(page, 'Fail').click();
  // A refused card must not end the purchase: Next leads to a new payment for the same plan.
  await expect(page.getByText('The card was refused.')).toBeVisible();
  await button(page, 'Ok').click();
  await button(page, 'Next').click();
  await expect(button(page, 'Pay')).toBeVisible();
  // Without a signal nobody knows that he has not paid, so he can choose anew only once it is back.
  await context.setOffline(true);
  await button(page, 'Cancel').click();
  await button(page, 'Ok').click();
  const yearly = page.getByRole('radio', { name: '469 Kr/year' });
  // While the cancellation is unconfirmed, the user can go on with the plan he has begun, but not
  // switch to the other one.
  await expect(button(page, 'Next')).toBeEnabled();
  await expect(yearly).toBeDisabled();
  await context.setOffline(false);
  // Playwright waits with the click until the radio button is enabled, which happens after the
  // connection is back.
  await yearly.click();
  await button(page, 'Next').click();
  await expect(button(page, 'Pay')).toBeVisible();
  // Nothing was paid, so the user may choose a plan anew, and is not reminded.
  const asked = page.waitForResponse('**/stripe-cancel-payment');
  await page.reload();
  await asked;
  await openForm(page);
  await expect(page.getByText('Not saved yet')).toBeHidden();
  await add(page, VEHICLE);
  await page.getByRole('radio', { name: '49 Kr/month' }).click();
  await button(page, 'Next').click();
  await expect(page.getByText('49 Kr/month', { exact: true }).last()).toBeVisible();
  // The plan is paid, but the answer never arrives.
  await page.route('**/outside/payments/*', route => void route.fetch(), { times: 1 });
  await button(page, 'Pay').click();
  // The reload has to wait for the charge, or the app could be closed before anything was paid.
  await expect.poll(() => chargesFor(backend.model, VEHICLE)).toBe(1);
  await page.reload();
  await page.getByRole('button', { name: /^Not saved yet/ }).click();
  // Only the paid plan is offered now. Next therefore leads straight to the added tracker, without
  // another Pay.
  await expect(page.getByRole('radio')).toHaveCount(1);
  await button(page, 'Next').click();
  await seeAdded(page);
  expect(chargesFor(backend.model, VEHICLE)).toBe(1);
  // The user's own name wins over the one from the picture, while the model is kept without the
  // number.
  expect(backend.model.live.trackers.find(({ uniqueId }) => uniqueId === VEHICLE)).toMatchObject({
    name: 'Freja',
    model: 'Korvalun Kallo',
  });
});

test('a paid tracker waits for its owner, though somebody else has used the phone meanwhile', async ({
  page,
  backend,
  signIn,
}) => {
  // Needs a screen that shows the button for the settings, which is why the test goes back to the
  // map first.
  const signOut = async () => {
    await button(page, 'App Settings').click();
    await button(page, 'Logout').click();
  };
  await add(page, VEHICLE);
  await button(page, 'Next').click();
  // The returned function is not called, so the creation hangs without reaching the backend while
  // the payment itself goes through.
  await failLate(page, 'devices/create*');
  await button(page, 'Pay').click();
  await expect.poll(() => chargesFor(backend.model, VEHICLE)).toBe(1);
  // Three steps back, one for each screen named; the names serve only to count.
  for (const _ of ['plans', 'form', 'list']) await button(page, 'Back').click();
  await signOut();
  await signIn('karin@example.com');
  // Waits until the other user is really in. On the sign-in form the reminder would be absent in
  // any case.
  await expect(page.getByTestId('drawer-open')).toBeVisible();
  await expect(page.getByText('Not saved yet')).toBeHidden();
  await signOut();
  // The pattern has to equal the one that failLate has registered, including the leading stars. It
  // is removed before the owner returns, so that his tracker can be created this time.
  await page.unroute('**/devices/create*');
  await signIn();
  await page.getByRole('button', { name: /^Not saved yet/ }).click();
  await button(page, 'Next').click();
  await seeAdded(page);
  expect(chargesFor(backend.model, VEHICLE)).toBe(1);
});

test("a plan from the phone's store finds its tracker, though the app is closed before it is recorded", async ({
  page,
  backend,
}) => {
  await add(page, OF_STORE);
  await button(page, 'Next').click();
  await button(page, 'Cancel').click();
  await expect(button(page, 'Next')).toBeEnabled();
  await button(page, 'Next').click();
  // The purchase in the store succeeds, but the request that records it is lost. The anchors limit
  // the fault to that one path.
  backend.faults.drop(/^subscription$/);
  await button(page, 'Pay').click();
  await expect(page.getByText('Something went wrong...')).toBeVisible();
  await page.reload();
  backend.faults.clear();
  const [buyer] = backend.model.accounts;
  // The app records the purchase after the restart by itself, before any form is opened.
  await expect.poll(() => storePlansOf(buyer)).toHaveLength(1);
  await openForm(page);
  // Nothing is typed here: the form has kept name and IMEI through the reload. The following Next
  // adds the tracker without a second Pay.
  await button(page, 'Add device').click();
  await button(page, 'Next').click();
  await seeAdded(page);
  // The stored plan now belongs to the new tracker, whose id 114 is also the end of its IMEI.
  await expect.poll(() => storePlansOf(buyer)).toMatchObject([{ deviceId: 114 }]);

  await button(page, 'Ok').click();
  await page.goBack();
  await page.getByTestId('drawer-open').click();
  await page.getByText('Subscriptions', { exact: true }).click();
  await expect(page.getByText(/^ID: browser-/)).toBeVisible();
  await page.getByText(`IMEI: ${OWN}`).click();
  // The receipt opens in a window of its own, so the wait for it begins before the press.
  const receipt = page.waitForEvent('popup');
  await page.getByText('Show receipt').click();
  await expect((await receipt).getByText(/paid/)).toBeVisible();
  await page.getByText('Cancel subscription').click();
  await expect(page.getByText('Do you want to do that?')).toBeVisible();
});

test('watches are announced, and the newsletter tells when they come', async ({ page }) => {
  // The form was opened from the device list, so one step back leads there.
  await button(page, 'Back').click();
  await page.getByText('Connect Garmin dog collar devices').click();
  await expect(page.getByText('Coming soon')).toBeVisible();
  await expect(page.getByText('Device list')).toBeVisible();
  await button(page, 'Subscribe').click();
  await expect(page.getByText('Subscribed to newsletter')).toBeVisible();
});
