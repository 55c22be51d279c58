import type { Page } from '@playwright/test';
import { threadsOf } from '../backend/families/chat';
import { expect, signInElsewhere, test } from './app';
import { loseReply } from './replies';
import { skipIntro } from './storedState';

// Screens below the open one stay in the page: the last one of a name lies on top.
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

const openChatWith = async (page: Page, name: string) => {
  await page.getByTestId('tab-Team').click();
  await page.getByRole('tab', { name: 'Contacts' }).click();
  await button(page, name).click();
  await button(page, 'Chat').click();
};

const write = async (page: Page, text: string) => {
  await page.getByPlaceholder('Message...').fill(text);
  await button(page, 'Send').click();
};

test.beforeEach(async ({ page, backend }) => {
  await skipIntro(page, backend.url);
});

test('what one writes the other reads at once, and the ticks tell when', async ({
  page,
  browser,
  backend,
  signIn,
}) => {
  await signIn();
  const karins = await signInElsewhere(browser, backend, 'karin@example.com');
  await openChatWith(page, 'Karin Holm');
  await expect(page.getByText('Fresh tracks at the north bog')).toBeVisible();
  await write(page, 'Hello');
  await expect(page.getByText('Hello')).toBeVisible();
  await expect(page.getByLabel('✓', { exact: true })).toHaveCount(1);

  await openChatWith(karins, 'Demo Hunter');
  await expect(karins.getByText('Hello')).toBeVisible();
  await expect(page.getByLabel('✓', { exact: true })).toHaveCount(0);
  await karins.getByPlaceholder('Message...').pressSequentially('On my way');
  await expect(page.getByText('Typing...')).toBeVisible();
  await button(karins, 'Send').click();
  await expect(page.getByText('On my way')).toBeVisible();
  await expect(page.getByText('Typing...')).toHaveCount(0);
});

test('what was written without a connection arrives later, in order and once', async ({
  page,
  context,
  backend,
  signIn,
}) => {
  await signIn();
  await openChatWith(page, 'Karin Holm');
  await expect(page.getByText('Fresh tracks at the north bog')).toBeVisible();
  await loseReply(page, 'chat/user/1002?*');
  await write(page, 'Zero');
  await context.setOffline(true);
  for (const text of ['One', 'Two', 'Three']) await write(page, text);
  await expect(page.getByText('Three')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByLabel('✓', { exact: true })).toHaveCount(4);
  const { messages } = threadsOf(backend.model).find(({ id }) => id === 871) ?? { messages: [] };
  expect(messages.slice(-4).map(({ message }) => message)).toEqual(['Zero', 'One', 'Two', 'Three']);
});
