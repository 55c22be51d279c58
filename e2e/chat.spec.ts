import type { Locator, Page } from '@playwright/test';
import { threadsOf } from '../backend/routes/chat';
import { findChromium } from '../scripts/findChromium.mjs';
import { button, expect, test } from './app';
import { loseReply } from './replies';

test.use({
  launchOptions: {
    executablePath: findChromium(),
    // A microphone that beeps, and may be used without a question.
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
});

const openChatWith = async (page: Page, name: string) => {
  await page.getByTestId('tab-Team').click();
  await page.getByRole('tab', { name: 'Contacts' }).click();
  await button(page, name).click();
  await button(page, 'Chat').click();
};

/** Presses "Send" twice, as cold fingers do. The microphone then stands in the same place. */
const write = async (page: Page, text: string) => {
  await page.getByPlaceholder('Message...').fill(text);
  await button(page, 'Send').dblclick();
};

test('what one writes the other reads at once, and the ticks tell when', async ({
  page,
  signIn,
  signInElsewhere,
}) => {
  await signIn();
  const karins = await signInElsewhere('karin@example.com');
  await openChatWith(page, 'Karin Holm');
  await expect(page.getByText('Fresh tracks at the north bog')).toBeVisible();
  await write(page, 'Hello');
  await expect(page.getByText('Hello')).toBeVisible();
  await expect(page.getByLabel('✓', { exact: true })).toHaveCount(1);

  await openChatWith(karins, 'Demo Hunter');
  // Looked for in the list alone, as a push message may show the same text.
  await expect(karins.getByTestId('messages').getByText('Hello')).toBeVisible();
  await expect(page.getByLabel('✓', { exact: true })).toHaveCount(0);
  await karins.getByPlaceholder('Message...').pressSequentially('On my way');
  await expect(page.getByText('Typing...')).toBeVisible();
  await button(karins, 'Send').click();
  await expect(page.getByTestId('messages').getByText('On my way')).toBeVisible();
  await expect(page.getByText('Typing...')).toHaveCount(0);
});

test('a first message is seen, and stays when its deletion is refused', async ({
  page,
  backend,
  signIn,
  signInElsewhere,
}) => {
  threadsOf(backend.model)
    .find(({ id }) => id === 871)
    ?.messages.splice(0);
  await signIn();
  await openChatWith(page, 'Karin Holm');
  await write(page, 'Hello');
  await expect(page.getByLabel('✓', { exact: true })).toHaveCount(1);
  await openChatWith(await signInElsewhere('karin@example.com'), 'Demo Hunter');
  await expect(page.getByLabel('✓✓', { exact: true })).toHaveCount(1);

  await page.route('**/chat/user/message/*', route => route.fulfill({ status: 403 }));
  await hold(page, page.getByText('Hello'));
  await button(page, 'Delete').click();
  await button(page, 'Delete').click();
  await expect(page.getByText("Message wasn't deleted")).toBeVisible();
  await expect(page.getByText('Hello')).toBeVisible();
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
  const askedForOlder: string[] = [];
  page.on('request', request => {
    if (request.url().includes('type=old')) askedForOlder.push(request.url());
  });
  await context.setOffline(true);
  for (const text of ['One', 'Two', 'Three']) await write(page, text);
  await expect(page.getByText('Three')).toBeVisible();
  // Older messages are asked for at most once for each new row, not on and on.
  expect(askedForOlder.length).toBeLessThan(6);
  await context.setOffline(false);
  await expect(page.getByLabel('✓', { exact: true })).toHaveCount(4);
  const { messages } = threadsOf(backend.model).find(({ id }) => id === 871) ?? { messages: [] };
  expect(messages.slice(-4).map(({ message }) => message)).toEqual(['Zero', 'One', 'Two', 'Three']);
});

test('the wheel leads back to the first message of a long chat', async ({
  page,
  backend,
  signIn,
}) => {
  const { messages } = threadsOf(backend.model).find(({ id }) => id === 871) ?? { messages: [] };
  const [first, ...others] = messages;
  const talk = Array.from({ length: 120 }, (_, id) => ({ ...first, id: id + 2, message: 'Well' }));
  messages.splice(
    0,
    messages.length,
    { ...first, id: 1, message: 'Who is there?' },
    ...talk,
    ...others,
  );
  await signIn();
  await openChatWith(page, 'Karin Holm');
  await page.getByText('Fresh tracks at the north bog').hover();
  await expect(async () => {
    await page.mouse.wheel(0, -2000);
    await expect(page.getByText('Who is there?')).toBeInViewport({ ratio: 1, timeout: 300 });
  }).toPass();
});

const attach = async (page: Page, file: Parameters<Page['setInputFiles']>[1]) => {
  await button(page, 'File, Picture').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'File').click();
  await (await chooser).setFiles(file);
};

const hold = async (page: Page, message: Locator) => {
  const box = await message.boundingBox();
  if (!box) throw new Error('The message is not to be seen');
  await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2);
  await page.mouse.down();
  await expect(button(page, 'Cancel')).toBeVisible();
  await page.mouse.up();
};

for (const reducedMotion of ['reduce', 'no-preference'] as const)
  test.describe(() => {
    test.use({ contextOptions: { reducedMotion } });

    test(`photos closed above a keyboard leave the form free once it is gone: ${reducedMotion}`, async ({
      page,
      signIn,
    }) => {
      await signIn();
      await openChatWith(page, 'Karin Holm');
      await button(page, 'File, Picture').click();
      await button(page, 'Picture').click();
      await page.setViewportSize({ width: 390, height: 500 });
      await expect(button(page, 'Picture 1')).toBeInViewport();
      await page.getByPlaceholder('Message...').click();
      // With movements, the photos are still sliding away when the page grows.
      await page.setViewportSize({ width: 390, height: 844 });
      await expect(button(page, 'Picture 1')).toHaveCount(0);
      await button(page, 'File, Picture').click({ timeout: 10_000 });
    });
  });

test('a photo, a document, a film and a voice message arrive, and open there', async ({
  page,
  signIn,
  signInElsewhere,
}) => {
  await signIn();
  await openChatWith(page, 'Karin Holm');
  await button(page, 'File, Picture').click();
  await button(page, 'Picture').click();
  await button(page, 'Picture 1').click();
  await expect(page.getByRole('button', { name: /^Remove: photo/ })).toBeVisible();
  const plan = { name: 'plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
  await attach(page, plan);
  await attach(page, { ...plan, name: 'copy.pdf' });
  await attach(page, 'assets/background.mp4');
  await expect(page.getByRole('button', { name: /^Remove/ })).toHaveCount(4);
  await button(page, 'Send').click();
  await expect(page.getByRole('button', { name: /^Remove/ })).toHaveCount(0);
  await button(page, 'Record a voice message').click();
  await button(page, 'Stop recording').click();
  await button(page, 'Send').click();
  await expect(button(page, 'Record a voice message')).toBeVisible();

  const karins = await signInElsewhere('karin@example.com');
  await openChatWith(karins, 'Demo Hunter');
  await button(karins, 'Picture').click();
  await expect(karins.getByRole('dialog', { name: 'Picture' }).locator('img')).toBeVisible();
  await button(karins, 'Close').click();
  const opened = karins.context().waitForEvent('page');
  await button(karins, 'File').click();
  await (await opened).close();
  // A web page among the files is downloaded: opened, it would run as a part of the app, in the reader's
  // name.
  await karins.route(/\.pdf$/, route => route.fulfill({ contentType: 'text/html', body: 'Trap' }));
  const trap = karins.waitForEvent('download');
  await button(karins, 'File').click();
  await trap;
  // The list stands upside down: the voice message, which came last, is the first in the page.
  const voice = karins.waitForResponse(/chat\/user\/[^/]+\.mp4$/);
  await karins.getByRole('button', { name: 'Play', exact: true }).first().click();
  expect((await voice).ok()).toBe(true);
  await button(karins, 'Play').click();
  await expect(karins.locator('video')).toBeVisible();
  await button(karins, 'Close').click();
  await hold(karins, button(karins, 'Picture'));
  const saved = karins.waitForEvent('download');
  await button(karins, 'Save').click();
  expect((await saved).suggestedFilename()).toMatch(/\.jpg$/);
  await expect(karins.getByText('File was saved')).toBeVisible();
});

test('a microphone that starts late does not listen to who has left', async ({ page, signIn }) => {
  await page.addInitScript(() => {
    const { mediaDevices } = navigator;
    const ask = mediaDevices.getUserMedia.bind(mediaDevices);
    let asked = 0;
    mediaDevices.getUserMedia = async wanted => {
      const stream = await ask(wanted);
      // The first request only finds out whether the microphone may be used.
      asked += 1;
      if (asked === 1) return stream;
      await new Promise<void>(answer => Object.assign(window, { stream, answer }));
      return stream;
    };
  });
  const isListening = () =>
    page.evaluate(() => (<{ stream?: MediaStream }>window).stream?.getTracks()[0].readyState);
  await signIn();
  await page.getByTestId('tab-ChatList').click();
  await button(page, 'Cabin dinner').click();
  await button(page, 'Record a voice message').click();
  await expect.poll(isListening).toBe('live');
  await button(page, 'Edit').click();
  await expect(button(page, 'Add users')).toBeVisible();
  await page.evaluate(() => (<{ answer?: () => void }>window).answer?.());
  await expect.poll(isListening).toBe('ended');
});

test('a group is made, renamed, joined and deleted', async ({ page, signIn, signInElsewhere }) => {
  await signIn();
  const karins = await signInElsewhere('karin@example.com');
  for (const one of [page, karins]) {
    await one.getByTestId('tab-ChatList').click();
    await one.getByRole('tab', { name: 'Group Chat' }).click();
  }
  await button(page, 'Create new group chat').click();
  await page.getByPlaceholder('Name').fill('Moose soup');
  await page.getByRole('checkbox', { name: 'Karin Holm' }).click();
  await loseReply(page, 'chat/group');
  await button(page, 'Create new group chat').click();
  await button(page, 'Moose soup').click();
  await button(page, 'Edit').click();
  await page.getByRole('textbox', { name: 'Name' }).fill('Elk soup');
  await expect(page.getByText('Name changed')).toBeVisible();
  await button(page, 'Add users').click();
  await page.getByRole('checkbox', { name: 'Olle Berg' }).click();
  await button(page, 'Add users').click();
  await expect(page.getByText('Olle Berg').last()).toBeVisible();

  await button(karins, 'Elk soup').click();
  await expect(button(karins, 'Edit')).toBeVisible();
  await button(page, 'Remove: Karin Holm').press('Enter');
  await button(page, 'Remove').click();
  await expect(karins.getByText('You are no longer in this group')).toBeVisible();
  await expect(button(karins, 'Cabin dinner')).toBeVisible();
  await expect(karins.getByText('Elk soup')).toHaveCount(0);

  await button(page, 'Add users').click();
  await page.getByRole('checkbox', { name: 'Karin Holm' }).click();
  await button(page, 'Add users').click();
  await button(karins, 'Elk soup').click();
  await button(karins, 'Edit').click();
  await button(karins, 'Leave').click();
  await button(karins, 'Leave').click();
  await expect(button(karins, 'Cabin dinner')).toBeVisible();
  await expect(karins.getByText('Elk soup')).toHaveCount(0);
  await button(page, 'Delete').click();
  await button(page, 'Delete').click();
  await expect(button(page, 'Cabin dinner')).toBeVisible();
  await expect(page.getByText('Elk soup')).toHaveCount(0);
});
