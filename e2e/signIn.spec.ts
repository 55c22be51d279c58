/*
 * Follows a phone from its first start to later restarts, through refusals, damaged records, a
 * crash and a lost connection. signInForGood brings most tests to the same point, with the
 * introduction skipped and the user stored; a reload then plays the restart. Since the app signs
 * in by itself while it starts, faults have to be set before the reload. Where the splash screen
 * or its repeated attempts matter, the page's clock is held and moved on by hand.
 */
import type { Page } from '@playwright/test';
import { expect, holdClock, onMap, test } from './app';
import { holdReply } from './replies';
import { changeStored, readStored, skipIntro } from './storedState';

test.use({ isNewPhone: true });

const email = (page: Page) => page.getByPlaceholder('Email');
const password = (page: Page) => page.getByPlaceholder('Password');
const loginButton = (page: Page) => page.getByRole('button', { name: 'Login' });
const welcome = (page: Page) => page.getByText('Get started');
const openForm = (page: Page) => page.getByText('Sign in', { exact: true }).click();

/**
 * The default password is the one the accounts here are let in with, so only a test of a wrong one
 * has to name it.
 */
const fillIn = async (page: Page, address: string, secret = 'forest123') => {
  await email(page).fill(address);
  await password(page).fill(secret);
  await loginButton(page).click();
};

/** The bodies of the sign-in requests that the page sends from now on. */
const watchLogins = (page: Page) => {
  // The list is returned at once and grows with later requests. Callers have to start watching
  // before the press or reload they want to count.
  const bodies: string[] = [];
  page.on('request', request => {
    if (request.url().endsWith('/users/login')) bodies.push(request.postData() ?? '');
  });
  return bodies;
};

const signInForGood = async (page: Page, address: string) => {
  // Has to happen before the app is first opened, which would otherwise show greeting and
  // introduction.
  await skipIntro(page, address);
  await page.goto(address);
  await openForm(page);
  await fillIn(page, 'demo@example.com');
  await expect(email(page)).toBeHidden();
  // The user is stored by now: whoever closes the app at once stays signed in.
  expect(await readStored(page, 'userReducer')).toMatchObject({ data: { id: 1001 } });
  await expect(onMap(page)).toBeVisible();
};

test('the first start greets, refuses in words and lets in', async ({ page, open, backend }) => {
  // Watching starts before the app is opened, so a sign-in nobody asked for would be counted too.
  const logins = watchLogins(page);
  // With the clock held, the splash screen can't pass before it has been seen. The two seconds are
  // then skipped by hand.
  await holdClock(page);
  await open();
  await expect(page.getByTestId('splash')).toBeVisible();
  await expect(welcome(page)).toBeHidden();
  await page.clock.fastForward(2000);
  await page.clock.resume();
  await expect(welcome(page)).toBeVisible();
  await expect(page.getByText('Already have an account?')).toBeVisible();
  await openForm(page);
  await expect(loginButton(page)).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(welcome(page)).toBeVisible();
  await openForm(page);

  const invalid = page.getByText('Invalid username or password');
  // With empty fields the app refuses by itself, so no request may go out.
  await loginButton(page).click();
  await expect(invalid).toBeVisible();
  expect(logins).toHaveLength(0);

  await fillIn(page, 'unverified@example.com');
  await expect(page.getByText(/you need to verify your email address/)).toBeVisible();
  await expect(invalid).toBeHidden();

  await fillIn(page, 'demo@example.com', 'wrong');
  await expect(invalid).toBeVisible();
  // The unverified account and the wrong password make two; the empty form has sent nothing.
  expect(logins).toHaveLength(2);

  backend.faults.refuseNextLogin('badRequest');
  await loginButton(page).click();
  // The click also takes the message away, so that it does not stand in for the next refusal.
  await page.getByText("We couldn't log you in").click();
  // A failure whose body is plain text and not JSON has to end in the same message. It applies to
  // one answer only.
  backend.faults.answer(/^users\/login$/, { status: 500, body: 'Bad day' }, 1);
  // Waits for the new refusal, as the last message may still be on its way out.
  const refusal = page.waitForResponse('**/users/login');
  await loginButton(page).click();
  await refusal;
  await expect(page.getByText("We couldn't log you in")).toBeVisible();

  const letIn = await holdReply(page, 'users/login');
  await fillIn(page, 'demo@example.com');
  // The form can't be left now: nobody is signed in behind his back.
  await page.getByText('Sign Up').click();
  await expect(loginButton(page)).toBeVisible();
  letIn();
  await expect(loginButton(page)).toBeHidden();
  // Details of the device go along with a sign-in through the form; a restart leaves them out, as
  // the next test shows.
  expect(logins.at(-1)).toContain('"totalMemory"');
  // The introduction comes before the first map.
  await expect(onMap(page)).toBeHidden();
});

test('a restart signs in again without a question', async ({ page, backend }) => {
  await signInForGood(page, backend.url);
  // Started only after the first sign-in, so the single request counted below is the one of the
  // restart.
  const logins = watchLogins(page);
  await page.reload();
  await expect(onMap(page)).toBeVisible();
  expect(logins).toHaveLength(1);
  expect(logins[0]).toContain('forest123');
  expect(logins[0]).not.toContain('device_info');
});

test('damaged records do not stop the start', async ({ page, backend }) => {
  await signInForGood(page, backend.url);
  // Every named list gets three useless entries: lists('notifications') gives { notifications:
  // [null, {}, 'damaged'] }.
  const lists = (...members: string[]) =>
    Object.fromEntries(members.map(member => [member, [null, {}, 'damaged']]));
  // changeStored leaves the app before it writes, so the running app can't store its own state
  // over the damage. A latitude of 900 lies far outside the range of 90 degrees either way.
  await changeStored(page, backend.url, {
    mapReducer: { region: { latitude: 900, longitude: 15, latitudeDelta: 1, longitudeDelta: 1 } },
    teamReducer: lists('teams', 'sharedTeams', 'invites'),
    userReducer: lists('pois', 'geofences', 'dogsGeofences'),
    notificationReducer: lists('notifications'),
    chatReducer: lists('messagesSummary'),
  });
  await page.goto(backend.url);
  await expect(onMap(page)).toBeVisible();
  // The map must not only appear but also show a usable region, or Bella would be out of view.
  await expect(page.getByLabel('Bella', { exact: true })).toBeInViewport();
});

test('a start after a crash does without what may have caused it', async ({ page, backend }) => {
  await signInForGood(page, backend.url);
  // Raises the event that a browser sends for an uncaught error, without breaking any code of the
  // app.
  await page.evaluate(() =>
    window.dispatchEvent(new ErrorEvent('error', { error: new Error('Nobody foresaw this') })),
  );
  await expect(page.getByText('Something went wrong')).toBeVisible();
  // The comparison covers the whole value: after the crash nothing but the id is left of the
  // user's data. The restart has to manage with that.
  expect(await readStored(page, 'userReducer')).toHaveProperty('data', { id: 1001 });
  await page.reload();
  await expect(onMap(page)).toBeVisible();
});

test('a refused restart leads to the form, which remembers what it was told to', async ({
  page,
  backend,
}) => {
  await signInForGood(page, backend.url);
  backend.faults.refuseNextLogin('unauthorized');
  await page.reload();
  await openForm(page);
  await expect(email(page)).toHaveValue('demo@example.com');
  // The address is remembered in any case, the password only after 'Remember me' has been ticked,
  // as the second half shows.
  await expect(password(page)).toHaveValue('');

  await page.getByRole('checkbox', { name: 'Remember me' }).click();
  await fillIn(page, 'karin@example.com');
  await expect(onMap(page)).toBeVisible();
  // Waits until the choice is stored, because the reload below could otherwise come too early for
  // it.
  await expect.poll(() => readStored(page, 'userReducer')).toMatchObject({ rememberMe: '1' });
  backend.faults.refuseNextLogin('unauthorized');
  await page.reload();
  await openForm(page);
  await expect(password(page)).toHaveValue('forest123');
  await expect(email(page)).toHaveValue('karin@example.com');
});

test('what is being typed is not overwritten by what is remembered', async ({ page, open }) => {
  await page.clock.install();
  await open();
  await page.clock.runFor(2000);
  await openForm(page);
  await page.getByRole('checkbox', { name: 'Remember me' }).click();
  await fillIn(page, 'unverified@example.com');
  await expect(page.getByText(/you need to verify your email address/)).toBeVisible();

  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  // From here on the page's time stands still, so whatever the form does after a delay waits for
  // runFor.
  await page.clock.pauseAt(Date.now() + 3600000);
  await openForm(page);
  await email(page).fill('olle@example.com');
  // Gives the form a second to fill in what it remembers. By then another address has been typed,
  // which has to stay.
  await page.clock.runFor(1000);
  await expect(email(page)).toHaveValue('olle@example.com');
  // The remembered password belongs to the other address, so it may not be put beside this one
  // either.
  await expect(password(page)).toHaveValue('');
});

test.describe('without a connection at start', () => {
  for (const button of ['retry', 'Cancel']) {
    test(`asks after the fourth attempt: ${button}`, async ({ page, backend }) => {
      await signInForGood(page, backend.url);
      // The app reports each failed attempt to the backend's log, and that is how attempts are
      // counted. Only the path of the sign-in is dropped, so these reports still arrive.
      const failures = () =>
        backend.model.logs.filter(({ body }) => body.method === 'reLogin SplashScreen error');
      backend.faults.drop(/^users\/login$/);
      await holdClock(page);
      await page.reload();
      const question = page.getByRole('alertdialog', { name: 'Network error' });
      for (const attempt of [1, 2, 3, 4]) {
        await expect.poll(() => failures().length).toBe(attempt);
        // Attempts 1 to 3 have to pass silently, and the question may come only with the fourth.
        await expect(question).toBeVisible({ visible: attempt === 4 });
        // Skips the pause before the next attempt, so the test does not have to wait for it.
        await page.clock.fastForward(5000);
      }
      await expect(question).toContainText('your network connection is experiencing difficulties');
      // The connection has to work again before the answer is given, since retry signs in at once.
      backend.faults.clear();
      await page.clock.resume();
      await question.getByText(button).click();
      // The account is still known after giving up: no way in asks for the password.
      if (button === 'Cancel') {
        await page.getByText('Get started').click();
        await page.getByRole('link', { name: 'Sign in' }).click();
      }
      await expect(onMap(page)).toBeVisible();
    });
  }
});

test('the introduction is led through by mouse and by its dots', async ({ page, signIn }) => {
  await signIn();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('heading', { name: 'Physical activity' })).toBeVisible();
  // The button of the previous page may still be in the document, so the last one is meant.
  await page.getByRole('button', { name: 'Continue' }).last().click();
  const slides = page.getByTestId('intro-slides');
  await expect(page.getByText('Live tracking')).toBeInViewport();
  // Puts the mouse on the slides, so that the press below takes hold of them. Pulling to the left
  // brings the next slide.
  await slides.hover();
  await page.mouse.down();
  await page.mouse.move(40, 400, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText('Create hunting grounds')).toBeInViewport();
  // The dots are tabs named after their slides, and this one jumps to the last slide without
  // passing the others.
  await page.getByRole('tab', { name: "Let's get started" }).click();
  await page.getByText('let’s go!').click();
  await expect(onMap(page)).toBeVisible();
});
