/*
 * Draws, edits and deletes areas on the map: geofences for dogs, and a hunting ground with a
 * forbidden area in it. Corners are tapped, a press on `ring` leads from the closed outline to its
 * form, and the form sends the area to the backend. The unfinished outline and its form are also
 * kept in the browser's storage, which the tests poll before they reload the page.
 * `areasOf(backend.model)` tells what was really saved, and how often.
 */
import type { Page } from '@playwright/test';
import { areasOf } from '../backend/areas';
import type { UserState } from '../src/account/records';
import { readPolygon } from '../src/resources/utils/geometry';
import { button, expect, test } from './app';
import { ring, tap, triangle } from './outline';
import { failLate, loseReply } from './replies';
import { readStored } from './storedState';

const openMenu = async (page: Page, entry: string) => {
  await page.getByTestId('centre-button').click();
  await page.getByText(entry, { exact: true }).click();
};

/**
 * Reads what the browser has stored, not what the screen shows. Storing may lag behind a tap,
 * hence the polling by the callers.
 */
const storedOutline = async (page: Page) =>
  ((await readStored(page, 'userReducer')) as UserState).editingGeoFence;
const storedCorners = async (page: Page) => (await storedOutline(page)).coordinates.length;
const storedForm = async (page: Page) => (await storedOutline(page)).form;

// Every test starts signed in, with the dog on the map.
test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await expect(page.getByLabel('Bella', { exact: true })).toBeVisible();
});

test('fences a dog in; neither a closed app nor a lost answer costs the outline or doubles it', async ({
  page,
  backend,
  open,
}) => {
  // A function, so that each call reads the model anew.
  const drawn = () => areasOf(backend.model).filter(({ name }) => name === 'Field');
  await openMenu(page, 'Geofence');
  await button(page, 'Create').click();
  // Two corners enclose nothing, so the ring that closes the outline appears only with the third.
  await tap(page, triangle.slice(0, 2));
  await expect(ring(page)).toBeHidden();
  await tap(page, triangle.slice(2));
  await expect(ring(page)).toBeVisible();

  // Reloading before the third corner is stored would lose it.
  await expect.poll(() => storedCorners(page)).toBe(3);
  await open();
  await ring(page).click();
  await button(page, 'Create').click();
  await expect(page.getByText('Geofence name is required')).toBeVisible();
  await page.getByPlaceholder('Name').fill('Field');
  await page.getByRole('checkbox', { name: 'Bella' }).click();
  // The tick is the last change made, so the reload waits for it. Bella is stored by her number,
  // 7101.
  await expect.poll(() => storedForm(page)).toMatchObject({ dogs: [7101] });
  await open();
  await ring(page).click();
  await expect(page.getByPlaceholder('Name')).toHaveValue('Field');

  // Sent as an ordinary 200 response whose body says 400, so the page has to look into the body.
  // It is given once and never reaches the backend.
  const refusal = { status: 400, message: 'Data too long' };
  await page.route('**/geofences/create/dog', route => route.fulfill({ json: refusal }), {
    times: 1,
  });
  await button(page, 'Create').click();
  await expect(page.getByText(/exceeds the allowed maximum/)).toBeVisible();
  await button(page, 'Change').click();
  await ring(page).click();
  await expect(page.getByPlaceholder('Name')).toHaveValue('Field');

  await loseReply(page, 'geofences/create/dog');
  await button(page, 'Create').click();
  await expect(page.getByPlaceholder('Name')).toBeHidden();
  // The lost answer belonged to an area that was saved. The form closes after a single press, and
  // no second `Field` may exist.
  expect(drawn()).toHaveLength(1);
  // The form's list `[7101]` is stored as the text `7101`. The alarms are the form's defaults, as
  // the test touches neither.
  expect(drawn()[0].attributes).toMatchObject({ exitAlarm: true, enterAlarm: false, dogs: '7101' });

  await openMenu(page, 'Geofence');
  await button(page, 'Edit').click();
  await button(page, 'Field').click();
  await expect(page.getByRole('checkbox', { name: 'Bella' })).toBeChecked();
});

test('an area that fails to be saved after its form was left comes back, whatever was begun since', async ({
  page,
  backend,
  open,
}) => {
  const begin = async () => {
    await openMenu(page, 'Geofence');
    await button(page, 'Create').click();
  };
  await begin();
  await tap(page, triangle);
  await ring(page).click();
  await page.getByPlaceholder('Name').fill('Field');
  // Set before `Create`, so the request stays open until `fail` is called. Meanwhile the form is
  // left and another outline begun.
  const fail = await failLate(page, 'geofences/create/dog');
  await button(page, 'Create').click();
  await button(page, 'Back').click();
  await begin();
  await tap(page, triangle.slice(0, 2));
  await expect.poll(() => storedCorners(page)).toBe(2);

  fail();
  const offer = page.getByRole('button', { name: /^Not saved yet/ });
  await expect(offer).toBeVisible();
  // Dispatched rather than thrown: the app's handler hears of it, but it is no uncaught error that
  // `complaints` would record.
  await page.evaluate(() =>
    window.dispatchEvent(new ErrorEvent('error', { error: new Error('Nobody foresaw this') })),
  );
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await open();
  await offer.click();
  await expect(page.getByPlaceholder('Name')).toHaveValue('Field');
  // Removes the failing route, so that the next `Create` reaches the backend.
  await page.unroute('**/geofences/create/dog');
  await button(page, 'Create').click();
  await expect(page.getByPlaceholder('Name')).toBeHidden();
  expect(areasOf(backend.model).filter(({ name }) => name === 'Field')).toHaveLength(1);
  // Saving the recovered area must leave the newer outline alone, with its two corners.
  expect(await storedCorners(page)).toBe(2);
});

test('a hunting ground gets another outline and a forbidden area, and goes with all that is in it', async ({
  page,
  backend,
}) => {
  const ground = () => areasOf(backend.model).find(({ name }) => name === 'North ground');
  const before = readPolygon(ground()?.area ?? '').length;
  await openMenu(page, 'Hunting ground');
  await button(page, 'North ground').click();
  await expect(page.getByText('Update hunting ground')).toBeVisible();
  await button(page, 'Edit').click();

  // While an outline is edited, each press of this button takes one corner away instead of opening
  // the menu. Two presses give `before - 2`.
  await page.getByTestId('centre-button').click();
  await page.getByTestId('centre-button').click();
  await button(page, 'Save').click();
  await button(page, 'Save').click();
  await expect(page.getByPlaceholder('Name')).toBeHidden();
  expect(readPolygon(ground()?.area ?? '')).toHaveLength(before - 2);

  await openMenu(page, 'Hunting ground');
  await button(page, 'North ground').click();
  await button(page, 'Add: Forbidden areas').click();
  await tap(page, triangle);
  await ring(page).click();
  await expect(page.getByText('Create forbidden area')).toBeVisible();
  await page.getByPlaceholder('Name').fill('Bog');
  await button(page, 'Create').click();
  await expect(page.getByText('Update hunting ground')).toBeVisible();
  await expect(button(page, 'Bog')).toBeVisible();

  // Stands in for the backend's refusal once; the deletion after it is carried out.
  const hunted = { status: 403, message: 'Planned hunts' };
  await page.route('**/geofences/*', route => route.fulfill({ json: hunted }), { times: 1 });
  await button(page, 'Delete').click();
  await button(page, 'Delete').click();
  await expect(page.getByText('There are active hunts')).toBeVisible();
  await button(page, 'Delete').click();
  await expect(page.getByText(/All {2}forbidden areas and sub areas/)).toBeVisible();
  await button(page, 'Delete').click();
  await expect(page.getByPlaceholder('Name')).toBeHidden();
  // Only the dog's geofence may be left without a team: `Bog` has to go together with its ground.
  const own = areasOf(backend.model).filter(({ team_id }) => team_id === 0);
  expect(own.map(({ kind }) => kind)).toEqual(['dog']);
});

test("the dogs' geofences come when they are to be shown, and after a lost answer by themselves", async ({
  page,
}) => {
  const layer = page.getByRole('checkbox', { name: 'Geofence' });
  await button(page, 'Filter').click();
  await layer.click();
  await expect(layer).not.toBeChecked();
  await page.route('**/geofences/dogs', route => route.abort(), { times: 1 });
  // The aborted request brings no response, so this wait can end only through a second request,
  // which the page must make unasked.
  const answer = page.waitForResponse('**/geofences/dogs');
  await layer.click();
  await answer;
});
