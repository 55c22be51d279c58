/*
 * Opens the chat with Karin Holm from the team's contacts, sends her a message and takes
 * screenshots before, just after and about two seconds later. The pictures are compared with
 * nothing, so the test fails only when a step can't be carried out.
 */
import { expect, signInElsewhere, test } from './app';
import { skipIntro } from './storedState';

const shot = (page: any, name: string) => page.screenshot({ path: `/tmp/shots-chat/${name}.png` });

test('look', async ({ page, browser, backend, signIn }) => {
  await skipIntro(page, backend.url);
  await signIn();
  const karins = await signInElsewhere(browser, backend, 'karin@example.com');
  await page.getByTestId('tab-Team').click();
  await page.getByRole('tab', { name: 'Contacts' }).click();
  await page.getByRole('button', { name: 'Karin Holm', exact: true }).last().click();
  await page.getByRole('button', { name: 'Chat', exact: true }).last().click();
  await page.waitForTimeout(3000);
  await shot(page, 'chat1');
  await page.getByPlaceholder('Message...').fill('Hello there');
  await page.getByRole('button', { name: 'Send' }).click();
  await page.waitForTimeout(200);
  await shot(page, 'chat2');
  await page.waitForTimeout(2000);
  await shot(page, 'chat3');
});
