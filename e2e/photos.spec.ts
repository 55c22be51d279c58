/*
 * Chooses a photo for the profile, crops it and checks the pixels that come out. The test picture
 * has a red, a green and a blue square side by side, so the colour of the result tells which part
 * the crop has taken. Signing in and walking to the photo page come before each test. The picture
 * is then read back from the page by drawing it on a canvas, as its blob address says nothing
 * about its content.
 */
import type { FileChooser, Locator, Page } from '@playwright/test';
import { PNG } from 'pngjs';
import { expect, goBack, test } from './app';

const RED = [255, 0, 0];
const GREEN = [0, 255, 0];
const BLUE = [0, 0, 255];

/** A picture of three squares side by side, each in another colour. */
const stripes = () => {
  const [width, height] = [600, 200];
  const picture = new PNG({ width, height });
  for (let pixel = 0; pixel < width * height; pixel++) {
    // A stripe is as wide as the picture is high: column 250 gives 250 / 200, rounded down to 1,
    // which is green.
    const stripe = [RED, GREEN, BLUE][Math.floor((pixel % width) / height)];
    picture.data.set([...stripe, 255], pixel * 4);
  }
  return PNG.sync.write(picture);
};

const pressCamera = async (page: Page): Promise<FileChooser> => {
  // The wait begins before the press, or the event could come before anybody listens.
  const asked = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Camera' }).click();
  return asked;
};

const chooseStripes = async (page: Page) => {
  const dialog = await pressCamera(page);
  await dialog.setFiles({ name: 'dog.png', mimeType: 'image/png', buffer: stripes() });
};

/** A picture's size, and its colours at both ends and in the middle. */
const look = async (picture: Locator) => {
  // A new picture shows beside the earlier one until it is drawn.
  await expect(picture).toHaveCount(1);
  return picture.evaluate(async (image: HTMLImageElement) => {
    await image.decode();
    const { naturalWidth: width, naturalHeight: height } = image;
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
    pen.drawImage(image, 0, 0);
    const colourAt = (x: number) => [...pen.getImageData(x, height / 2, 1, 1).data.slice(0, 3)];
    // Lossy compression shifts colours a little, so each part goes to the nearer end: 250 becomes
    // 255 and 4 becomes 0.
    const pure = (part: number) => (part > 127 ? 255 : 0);
    // For a width of 500 the colours are taken at 9, 250 and 491; the 9 pixels keep clear of the
    // very edge.
    return { width, height, colours: [9, width / 2, width - 9].map(x => colourAt(x).map(pure)) };
  });
};

/**
 * The crop takes one square, so both ends and the middle share its colour. A crop that lay across
 * two stripes would show two.
 */
const cropped = (colour: number[]) => ({
  width: 500,
  height: 500,
  colours: [colour, colour, colour],
});

test.beforeEach(async ({ page, signIn }) => {
  await signIn();
  await page.getByTestId('drawer-open').click();
  await page.getByText('Demo Hunter').click();
  await page.getByRole('button', { name: 'Camera' }).click();
  await page.getByText('Change', { exact: true }).click();
  await page.getByRole('button', { name: 'Camera' }).click();
  await expect(page.getByText('Select photo')).toBeVisible();
});

test('a picture is moved behind the round frame, cropped and handed back', async ({ page }) => {
  await chooseStripes(page);
  await expect(page.getByRole('button', { name: 'Done' })).toBeEnabled();
  // Dragged farther than the picture reaches, which then comes back to its edge.
  for (let drag = 0; drag < 2; drag++) {
    await page.mouse.move(60, 420);
    await page.mouse.down();
    await page.mouse.move(380, 420, { steps: 8 });
    await page.mouse.up();
  }
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByRole('button', { name: 'Save' }).click();

  await expect(page.getByText('Profile Settings')).toBeVisible();
  // Dragging to the right brings the left end of the picture into the frame, which is red.
  expect(await look(page.locator('img[src^="blob:"]'))).toEqual(cropped(RED));
});

test('who leaves the file dialog or the crop keeps the earlier picture, or an uncropped JPEG', async ({
  page,
}) => {
  const chosen = page.getByTestId('chosen-photo').locator('img');
  await chooseStripes(page);
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByTestId('crop-stage')).toBeHidden();
  // Nothing was dragged, so the crop has taken the middle square.
  expect(await look(chosen)).toEqual(cropped(GREEN));

  const dialog = await pressCamera(page);
  // Stands for closing the file dialog without a choice, which the browser reports with this
  // event.
  await dialog.element().dispatchEvent('cancel');
  await page.getByRole('button', { name: 'Edit' }).click();
  await expect(page.getByTestId('crop-stage')).toBeVisible();
  await goBack(page);
  await expect(page.getByTestId('crop-stage')).toBeHidden();
  expect(await look(chosen)).toEqual(cropped(GREEN));

  await chooseStripes(page);
  await expect(page.getByTestId('crop-stage')).toBeVisible();
  await goBack(page);
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Profile Settings')).toBeVisible();
  const type = await page
    .locator('img[src^="blob:"]')
    .evaluate(async (image: HTMLImageElement) => (await (await fetch(image.src)).blob()).type);
  // The chosen file was a PNG and its crop was left, so the JPEG shows that an uncropped picture
  // is converted too.
  expect(type).toBe('image/jpeg');
});
