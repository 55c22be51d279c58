import type { Page } from '@playwright/test';
import { tagsOf } from '../backend/families/tags';
import { expect, test } from './app';
import { readStored, skipIntro } from './storedState';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

const beginTag = async (page: Page) => {
  await page.getByTestId('centre-button').click();
  await page.getByText('Tag', { exact: true }).click();
  await expect(page.getByTestId('tag-aim')).toBeVisible();
};

const beginDetails = async (page: Page) => {
  await beginTag(page);
  await button(page, 'Next').click();
};

test.beforeEach(async ({ page, backend, signIn }) => {
  await skipIntro(page, backend.url);
  await signIn();
});

test('a hunter marks where his tower stands', async ({ page, backend }) => {
  const before = tagsOf(backend.model).length;
  await beginTag(page);
  await expect(button(page, 'Hunting tower')).toBeVisible();
  const latitude = page.getByPlaceholder('Latitude');
  await latitude.fill('95');
  await expect(page.getByText('Enter valid coordinates')).toBeVisible();
  await expect(button(page, 'Next')).toBeDisabled();
  await latitude.fill('61.3125');
  await button(page, 'Next').click();

  await expect(page.getByTestId('tag-aim')).toBeHidden();
  await expect(page.getByPlaceholder('Tag label')).toBeVisible();
  const pins = page.getByLabel('Hunting tower', { exact: true });
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toBeHidden();
  await expect(pins).toHaveCount(1);
  const added = tagsOf(backend.model).slice(before);
  expect(added).toMatchObject([{ name: 'Hunting tower', latitude: 61.3125, images: [] }]);
});

test('what was typed is only given up by who says so', async ({ page }) => {
  await beginDetails(page);
  const label = page.getByPlaceholder('Tag label');
  await label.fill('Fox den');
  const leave = async () => {
    await label.blur();
    await page.keyboard.press('Escape');
  };

  await leave();
  await expect(page.getByText('Discard changes?', { exact: true })).toBeVisible();
  await page.getByText('Stay', { exact: true }).click();
  await expect(label).toBeInViewport();
  await leave();
  await page.getByTestId('backdrop').click({ position: { x: 5, y: 5 } });
  await expect(label).toBeInViewport();
  await expect(label).toHaveValue('Fox den');

  await leave();
  await page.getByText('Discard', { exact: true }).click();
  await expect(label).toBeHidden();
  await beginDetails(page);
  await expect(label).toHaveValue('');
});

test('a tag and its photo outlast a lost connection and the end of the app', async ({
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

  await page.route('**/pois?aws=1', route => route.abort(), { times: 1 });
  await button(page, 'Save').click();
  await expect(page.getByText("We couldn't create a new tag")).toBeVisible();
  await expect(page.getByPlaceholder('Tag label')).toHaveValue('Wild boar');

  // The app ends while it sends.
  await page.route('**/pois?aws=1', () => undefined, { times: 1 });
  await button(page, 'Save').click();
  await expect.poll(() => readStored(page, 'tagReducer')).toMatchObject({ unsentTags: [{}] });
  await page.reload();
  await expect(page.getByPlaceholder('Tag label')).toHaveValue('Wild boar');
  await button(page, 'Save').click();
  await expect(page.getByLabel('Wild boar', { exact: true })).toHaveCount(1);
  const [{ images }] = tagsOf(backend.model).slice(before);
  expect(backend.model.media.get(`uploads/poi/${images[0].file}`)?.type).toBe('image/jpeg');
});
