/*
 * Sets tags on the map and checks what arrives at the backend. A tag is made in two steps, first
 * its place and type, then its details, and the app keeps the unfinished tag in its stored
 * tagReducer, where the tests can read it. Tests that look at the backend note the number of tags
 * beforehand and compare only those added since. The others press, move or cut off the app midway
 * and see whether place and text survive.
 */
import type { Page } from '@playwright/test';
import { tagsOf } from '../backend/routes/tags';
import type { TagState } from '../src/annotations/records';
import { button, expect, test } from './app';
import { readStored } from './storedState';

const beginTag = async (page: Page) => {
  await page.getByTestId('centre-button').click();
  await page.getByText('Tag', { exact: true }).click();
  await expect(page.getByTestId('new-tag-shape')).toBeVisible();
};

const beginDetails = async (page: Page) => {
  await beginTag(page);
  await button(page, 'Next').click();
};

test.beforeEach(async ({ signIn }) => {
  await signIn();
});

test('a hunter marks where his tower stands', async ({ page, backend }) => {
  // slice(before) later leaves only what this test has added, whatever tags were there at the
  // start.
  const before = tagsOf(backend.model).length;
  await beginTag(page);
  await expect(button(page, 'Hunting tower')).toBeVisible();
  const latitude = page.getByPlaceholder('Latitude');
  // A latitude ends at 90 degrees, so 95 has to block the next step.
  await latitude.fill('95');
  await expect(page.getByText('Enter valid coordinates')).toBeVisible();
  await expect(button(page, 'Next')).toBeDisabled();
  await latitude.fill('61.3125');
  await button(page, 'Next').click();

  await expect(page.getByTestId('new-tag-shape')).toBeHidden();
  await expect(page.getByPlaceholder('Tag label')).toBeVisible();
  const pins = page.getByLabel('Hunting tower', { exact: true });
  // No label is typed, so the tag takes the name of its type, Hunting tower.
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toBeHidden();
  // Exactly one: the pin must not appear a second time when the saved tag comes back from the
  // backend.
  await expect(pins).toHaveCount(1);
  const added = tagsOf(backend.model).slice(before);
  expect(added).toMatchObject([{ name: 'Hunting tower', latitude: 61.3125, images: [] }]);
});

test('neither a moved map nor a touched dog takes the aim off the chosen place', async ({
  page,
  backend,
}) => {
  const before = tagsOf(backend.model).length;
  await expect(page.getByLabel('Bella', { exact: true })).toBeVisible();
  await beginDetails(page);
  await page.getByPlaceholder('Tag label').fill('Den');
  // Once the name is stored, the place belonging to the same tag can be read as well.
  await expect
    .poll(() => readStored(page, 'tagReducer'))
    .toMatchObject({ newTag: { name: 'Den' } });
  const { newTag } = (await readStored(page, 'tagReducer')) as TagState;
  // Four digits mean a difference below 0.00005 degrees, which leaves room for rounding by the
  // map.
  const near = (degrees: unknown) => expect.closeTo(Number(degrees), 4);
  const place = { latitude: near(newTag?.latitude), longitude: near(newTag?.longitude) };

  await page.mouse.move(200, 150);
  await page.mouse.down();
  await page.mouse.move(120, 250, { steps: 5 });
  await page.mouse.up();
  // Proves that the drag has really moved the map. Otherwise the return to the place below would
  // show nothing.
  await expect
    .poll(() => readStored(page, 'mapReducer'))
    .not.toMatchObject({ region: { latitude: place.latitude } });
  await button(page, 'Back').click();
  await expect.poll(() => readStored(page, 'mapReducer')).toMatchObject({ region: place });

  // Touching the dog would leave the unfinished tag, so the app asks first, and Stay has to keep
  // the aim as well.
  await page.getByLabel('Bella', { exact: true }).click();
  await page.getByText('Stay', { exact: true }).click();
  await button(page, 'Next').click();
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toBeHidden();
  expect(tagsOf(backend.model).slice(before)).toMatchObject([{ name: 'Den', ...place }]);
});

test('a tag stands where it was aimed, though the map is still moving', async ({ page }) => {
  await beginTag(page);
  const latitude = page.getByPlaceholder('Latitude');
  // The field is empty until the map has given its centre. Read too early, it would count as 0,
  // and the difference at the end would be large in any case.
  await expect(latitude).not.toHaveValue('');
  const before = Number(await latitude.inputValue());
  await page.mouse.move(200, 150);
  await page.mouse.down();
  // Pulling the map down moves its centre north, so the latitude grows.
  await page.mouse.move(200, 300, { steps: 5 });
  // Pressed by key because the mouse still holds the map.
  await button(page, 'Next').press('Enter');
  await expect(page.getByPlaceholder('Tag label')).toBeVisible();
  await page.mouse.up();
  await expect
    .poll(async () => {
      const stored = (await readStored(page, 'tagReducer')) as TagState | undefined;
      // As long as no tag is stored this is NaN, which is not greater than anything, so the poll
      // goes on.
      return Number(stored?.newTag?.latitude) - before;
    })
    .toBeGreaterThan(0.001);
});

test('what was typed is only given up by who says so', async ({ page }) => {
  await beginDetails(page);
  const label = page.getByPlaceholder('Tag label');
  await label.fill('Fox den');
  // The field gives up the focus first, so that Escape is meant for the page and not for the
  // input.
  const leave = async () => {
    await label.blur();
    await page.keyboard.press('Escape');
  };

  await leave();
  await expect(page.getByText('Discard changes?', { exact: true })).toBeVisible();
  await page.getByText('Stay', { exact: true }).click();
  await expect(label).toBeInViewport();
  await leave();
  // A press beside the question, in the corner of the backdrop, counts as staying.
  await page.getByTestId('backdrop').click({ position: { x: 5, y: 5 } });
  await expect(label).toBeInViewport();
  await expect(label).toHaveValue('Fox den');

  await leave();
  await page.getByText('Discard', { exact: true }).click();
  await expect(label).toBeHidden();
  await beginDetails(page);
  // Discarding has to remove the stored tag as well, or its text would come back here.
  await expect(label).toHaveValue('');

  // The app also asks about a tag with nothing typed, once it was to be saved.
  await page.route('**/pois?aws=1', route => route.abort(), { times: 1 });
  await button(page, 'Save').click();
  await expect(page.getByText("We couldn't create a new tag")).toBeVisible();
  await page.getByLabel('Bella', { exact: true }).click();
  await page.getByText('Stay', { exact: true }).click();
  await button(page, 'Save').click();
  // The failed attempt must not leave a pin of its own beside the saved one.
  await expect(page.getByLabel('Hunting tower', { exact: true })).toHaveCount(1);
});

test('a tag and its photo outlast another type, a lost connection and the end of the app', async ({
  page,
  backend,
}) => {
  const before = tagsOf(backend.model).length;
  await beginDetails(page);
  await page.getByPlaceholder('Tag label').fill('Wild boar');
  await button(page, 'Show more').click();
  await button(page, 'Add photo').click();
  await page.getByRole('checkbox', { name: 'Photo 1' }).click();
  await button(page, 'Save').click();
  await button(page, 'Hunting tower').click();
  // The type changes after the label was typed, and the label has to remain Wild boar.
  await button(page, 'Den').click();

  await page.route('**/pois?aws=1', route => route.abort(), { times: 1 });
  await button(page, 'Save').click();
  await expect(page.getByText("We couldn't create a new tag")).toBeVisible();
  await expect(page.getByPlaceholder('Tag label')).toHaveValue('Wild boar');
  await page.reload();
  await expect(page.getByPlaceholder('Tag label')).toHaveValue('Wild boar');

  // The app ends while it sends the tag.
  await page.route('**/pois?aws=1', () => undefined, { times: 1 });
  await button(page, 'Save').click();
  // Exactly one tag has to be recorded as unsent before the app is closed, since the restart
  // depends on it.
  await expect.poll(() => readStored(page, 'tagReducer')).toMatchObject({ unsentTags: [{}] });
  await page.reload();
  await expect(page.getByPlaceholder('Tag label')).toHaveValue('Wild boar');
  await button(page, 'Save').click();
  await expect(page.getByLabel('Wild boar', { exact: true })).toHaveCount(1);
  const [{ images }] = tagsOf(backend.model).slice(before);
  // The tag names its photo by file. If the upload were missing there would be no type to compare,
  // and the check would fail.
  expect(backend.model.media.get(`uploads/poi/${images[0].file}`)?.type).toBe('image/jpeg');
});
