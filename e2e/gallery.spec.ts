/*
 * Tries the app's controls one by one on the page served under `?gallery`, which needs no sign-in.
 * Each test loads that page afresh, so counters begin at their first values. The page writes out
 * what the controls report, and the tests compare those texts with what the controls themselves
 * show. Positions are read from bounding boxes, both to see where something has moved and to aim
 * the mouse.
 */
import type { Locator } from '@playwright/test';
import { expect, test } from './app';

test.beforeEach(async ({ page, backend }) => {
  await page.goto(`${backend.url}/?gallery`);
});

/**
 * An element without a box gives NaN, and since a comparison with NaN is false, a missing label or
 * field can never pass as a label above its field.
 */
const top = async (element: Locator) => (await element.boundingBox())?.y ?? Number.NaN;

test('fields say what they hold and report what changes', async ({ page }) => {
  const owner = page.getByRole('textbox', { name: 'Owner' });
  const label = page.getByText('Owner', { exact: true });
  const isLabelAbove = async () => (await top(label)) < (await top(owner));
  // The label's place is polled, so one that is still moving gets time to arrive. Empty and
  // without focus, the field has its label no higher than itself.
  await expect.poll(isLabelAbove).toBe(false);
  await owner.fill('Karin');
  await owner.blur();
  await expect.poll(isLabelAbove).toBe(true);
  // `fill` also focuses the field, so the label stays up although the text is gone; only the
  // `blur` that follows lets it down.
  await owner.fill('');
  await expect.poll(isLabelAbove).toBe(true);
  await owner.blur();
  await expect.poll(isLabelAbove).toBe(false);

  const heard = page.getByTestId('heard');
  // The whole text is compared, so a report that came twice or in another order would fail here.
  // Reset is heard as an empty text.
  await expect(heard).toHaveText('Heard: “Karin”');
  await page.getByRole('button', { name: 'Reset' }).click();
  await expect(heard).toHaveText('Heard: “Karin” “”');
  await page.getByPlaceholder('Search hunter...').fill('Olle');
  await expect(heard).toHaveText('Heard: “Karin” “” “Olle”');

  const breed = page.getByRole('button', { name: 'Breed', exact: true });
  await breed.click();
  // A click lands in the middle of an element by default, where the open list may lie; a point
  // near the corner hits the backdrop itself.
  await page.getByTestId('backdrop').click({ position: { x: 20, y: 20 } });
  await expect(page.getByText('Jämthund')).toBeHidden();
  await breed.click();
  await page.getByText('Jämthund').click();
  await expect(page.getByRole('button', { name: 'Breed: Jämthund' })).toBeVisible();

  const more = page.getByRole('button', { name: 'Height: More' });
  const less = page.getByRole('button', { name: 'Height: Less' });
  await less.click();
  await expect(page.getByText('0cm', { exact: true })).toBeVisible();
  // From 0cm three presses end at 4cm, and one press back gives 2cm. With steps of 2 that means
  // the third press adds nothing.
  for (let presses = 0; presses < 3; presses++) await more.click();
  await expect(page.getByText('4cm', { exact: true })).toBeVisible();
  await less.click();
  await expect(page.getByText('2cm', { exact: true })).toBeVisible();
});

test('switches wait for their answer, rows fold, open and count ticks', async ({ page }) => {
  const refusing = page.getByRole('switch', { name: 'Refuses every change' });
  await refusing.click();
  await expect(refusing).not.toBeChecked();

  const slow = page.getByRole('switch', { name: 'Waits for its answer' });
  await slow.focus();
  await page.keyboard.press('Space');
  // Until the answer comes, the switch is locked and still shows its old state; it turns only once
  // the change is confirmed.
  await expect(slow).toBeDisabled();
  await expect(slow).not.toBeChecked();
  await page.getByRole('button', { name: 'Answer' }).click();
  await expect(slow).toBeChecked();
  await expect(slow).toBeEnabled();

  const standing = page.getByRole('switch', { name: 'Standing' });
  await standing.click();
  await expect(standing).toBeChecked();
  // Pressed on its name.
  const alarms = page.getByRole('button', { name: 'Alarms', exact: true });
  await alarms.click({ position: { x: 25, y: 25 } });
  await expect(standing).toBeHidden();

  await page.getByRole('checkbox', { name: 'Karin Berg' }).click();
  await page.getByRole('checkbox', { name: 'Ylva Ek' }).click();
  // One click takes Karin out of the report and one puts Ylva in, while Olle, whose box is not
  // touched, stays.
  await expect(page.getByTestId('ticked')).toHaveText('Reported: Olle Lind, Ylva Ek');

  const front = page.getByText('Opened 0, removed 0 times');
  await front.hover();
  await page.mouse.down();
  // The moves are split into steps so that the row gets a run of move events, as from a real drag,
  // and not one jump. The row goes left, and as the text still says `Opened 0` afterwards, the
  // drag did not count as a press.
  await page.mouse.move(200, await top(front), { steps: 5 });
  await page.mouse.move(20, await top(front), { steps: 5 });
  await page.mouse.up();
  await page.getByText('Remove', { exact: true }).click();
  await expect(page.getByText('Opened 0, removed 1 times')).toBeVisible();
});

test('avatars turn by mouse and by keys, and the hidden action shows before it is pressed', async ({
  page,
}) => {
  const avatars = page.getByRole('slider', { name: 'Picture' }).first();
  await avatars.hover();
  await page.mouse.down();
  await page.mouse.move(20, (await top(avatars)) + 60, { steps: 5 });
  await page.mouse.up();
  await expect(avatars).toHaveAttribute('aria-valuetext', 'husky');
  await avatars.focus();
  // The keys follow the drag on the same slider, and Select takes the picture it stands on after
  // both: from husky, two presses to the left end at skull.
  for (const key of ['ArrowLeft', 'ArrowLeft']) await page.keyboard.press(key);
  await page.getByRole('button', { name: 'Select' }).first().click();
  await expect(page.getByText('Chosen: skull')).toBeVisible();

  const front = page.getByText('Opened 0, removed 0 times');
  const left = async () => (await front.boundingBox())?.x ?? Number.NaN;
  const closed = await left();
  await page.getByRole('button', { name: 'Remove', exact: true }).focus();
  // Focus alone slides the row 70 pixels to the left, so whoever uses the keyboard sees the Remove
  // button before Enter presses it.
  await expect.poll(left).toBe(closed - 70);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Opened 0, removed 1 times')).toBeVisible();
});

test('pages are leafed through by mouse, by dots and by the app, and still take presses', async ({
  page,
}) => {
  const lists = page.getByRole('region', { name: 'Lists and pages' });
  const first = lists.getByRole('button', { name: 'Northern grounds' });
  const told = lists.getByTestId('leafed');
  await first.click();
  await expect(told).toHaveText('Page 1, pressed 1 times');

  // A drag that begins and ends on a button presses nothing.
  await first.hover();
  await page.mouse.down();
  // The positions count from the button's own corner, wherever the page has moved it, so the
  // pointer stays on the button throughout the drag.
  for (const x of [140, 80, 10]) await first.hover({ position: { x, y: 10 } });
  await page.mouse.up();
  await expect(told).toHaveText('Page 2, pressed 1 times');
  await lists.getByRole('button', { name: 'Around the lake' }).click();
  await expect(told).toHaveText('Page 2, pressed 2 times');

  await lists.getByRole('tab', { name: 'Old mill' }).click();
  await expect(told).toHaveText('Page 3, pressed 2 times');
  // Back leads from page 3 straight to page 1, and neither the dots nor Back add to the count of
  // presses.
  await lists.getByRole('button', { name: 'Back' }).click();
  await expect(told).toHaveText('Page 1, pressed 2 times');
});
