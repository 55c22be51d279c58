/*
 * Drives the account screens in a browser: sign-up, profile, passwords, deletion of the account
 * and hunting licences. The tests act through labels and visible texts, then read `backend.model`
 * to see what was really stored. `backend.faults.answer` makes the backend itself give a prepared
 * answer a set number of times, while `holdReply` and `loseReply` catch requests of the page and
 * must be called before the press that sends them. The steps within a test build on each other, so
 * their order matters.
 */
import type { Page } from '@playwright/test';
import { PNG } from 'pngjs';
import { licencesOf } from '../backend/routes/licences';
import { recoveryCodesOf } from '../backend/routes/passwords';
import { button, expect, goBack, holdClock, onMap, test } from './app';
import { holdReply, loseReply } from './replies';

/**
 * Must differ from `forest123`, with which `enter` in e2e/app.ts signs in: only then does a login
 * with it prove that a password was replaced.
 */
const PASSWORD = 'Forest-12';

// Screens below the open one stay in the page, but only the open one has roles.
const box = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/**
 * Keys are whole labels, star included, because `box` matches exactly: `Password` would not find
 * `Password *`. `fill` replaces what a field held.
 */
const fillIn = async (page: Page, values: Record<string, string>) => {
  for (const [name, value] of Object.entries(values)) await box(page, name).fill(value);
};

/**
 * Types the password alone, so the address must already stand in the form. Returns only once the
 * map's drawer button is there, which `openProfile` needs.
 */
const login = async (page: Page, password: string) => {
  await box(page, 'Password').fill(password);
  await button(page, 'Login').click();
  await expect(onMap(page)).toBeVisible();
};

/**
 * Finds the entry by the name of the demo account, so it works only from the map and until a test
 * has saved another first name.
 */
const openProfile = async (page: Page) => {
  await onMap(page).click();
  await page.getByText('Demo Hunter').click();
};

/**
 * Encoded in memory, so that the uploads get a real PNG without a file on disk.
 */
const picture = () => PNG.sync.write(new PNG({ width: 40, height: 40 }));
const photo = { name: 'paper.png', mimeType: 'image/png', buffer: picture() };

test('a hunter signs up, corrects what is wrong and signs in', async ({ page, open, backend }) => {
  await open();
  await page.getByText('Get started').click();
  await expect(button(page, 'Select Country: Sweden')).toBeVisible();
  await button(page, 'Submit').click();
  for (const text of [
    'First name is required',
    'Last name is required',
    'Please enter a valid email address',
    'Phone number is not valid',
    'Your password must be at least 8 characters long',
  ])
    await expect(page.getByText(text)).toBeVisible();

  await button(page, 'Select Country: Sweden').click();
  await page.getByText('All countries').click();
  await box(page, 'Search country').fill('norw');
  await button(page, 'Norway').click();
  // Choosing a country writes its calling code into the phone field. The number filled in below
  // therefore repeats `+47`, as `fill` replaces the code too.
  await expect(box(page, 'Phone number *')).toHaveValue('+47');
  await fillIn(page, {
    'First name *': 'Tuva',
    'Last name *': 'Lund',
    'Address *': 'Skogveien 1',
    'ZIP-code *': '0150',
    'City *': 'Oslo',
    'E-mail address *': 'demo@example.com',
    'Phone number *': '+4740612345',
    'Password *': PASSWORD,
  });
  // The address is the one `signIn` uses by default, so an account has it already.
  await button(page, 'Submit').click();
  await expect(page.getByText('An account using that email already exists')).toBeVisible();

  await box(page, 'E-mail address *').fill('tuva@gmial.com');
  await button(page, 'Submit').click();
  await expect(page.getByText("We couldn't verify the email address")).toBeVisible();
  await button(page, 'Go back').click();
  await expect(page.getByText('Did you mean tuva@gmail.com?')).toBeVisible();
  await box(page, 'E-mail address *').fill('tuva@gmail.com');
  await button(page, 'Submit').click();
  await expect(page.getByText('Thank you!')).toBeVisible();
  // The two name fields are stored as one text, and Norway as `NO`. `at(-1)` is the account added
  // last.
  expect(backend.model.accounts.at(-1)?.profile).toMatchObject({
    name: 'Tuva Lund',
    country: 'NO',
  });

  await button(page, 'Continue').click();
  // Sign-up hands the address on to the login form; `login` relies on that.
  await expect(box(page, 'Email')).toHaveValue('tuva@gmail.com');
  await login(page, PASSWORD);
});

test('signing up on a weak signal loses nothing that was typed', async ({
  page,
  open,
  backend,
}) => {
  // Set before `open`, so that the country lookup can't be answered too early. The returned
  // function lets the answer go.
  const tellCountry = await holdReply(page, 'outside/ipgeo?*');
  await open();
  await page.getByText('Get started').click();
  const phone = box(page, 'Phone number *');
  await phone.fill('070 123 45 67');
  // The country arrives only now, after the number was typed. It may set the country button but
  // must not write a calling code over `070 123 45 67`.
  tellCountry();
  await expect(button(page, 'Select Country: Sweden')).toBeVisible();
  await expect(phone).toHaveValue('070 123 45 67');

  await fillIn(page, {
    'First name *': 'Tuva',
    'Last name *': 'Lund',
    'Address *': 'Skogsvägen 2',
    'ZIP-code *': '794 31',
    'City *': 'Orsa',
    'E-mail address *': 'tuva@example.com',
    'Phone number *': '+46701239998',
    'Password *': PASSWORD,
  });
  // The last argument limits the fault to one request, so the next submit is handled as usual.
  backend.faults.answer(/^users\/register$/, { status: 500, body: 'Bad day' }, 1);
  // Holding the refusal keeps the form in the state of being sent, long enough to see that its
  // fields are locked.
  const refuse = await holdReply(page, 'users/register');
  await button(page, 'Submit').click();
  await expect(phone).not.toBeEditable();
  refuse();
  await page.getByText('Something went wrong').click();
  await expect(phone).toHaveValue('+46701239998');
  await loseReply(page, 'users/register');
  await button(page, 'Submit').click();
  await page.getByText('Something went wrong').click();
  // The first try made the account, though its answer was lost: it is his own.
  await button(page, 'Submit').click();
  // The address is taken by now, yet `already exists` would be the wrong answer to somebody who
  // only repeats his own sign-up.
  await expect(page.getByText('Thank you!')).toBeVisible();
});

test('the profile asks before it forgets changes, and saves them with a photo', async ({
  page,
  signIn,
  backend,
}) => {
  // A reference into the model, not a copy: the page loads the city set below at sign-in, and the
  // last checks read the saved profile through the same object.
  const [demo] = backend.model.accounts;
  // Older accounts hold what the form would not take today.
  demo.profile.city = 'Tromsø';
  await signIn();
  await openProfile(page);
  await box(page, 'First name *').fill('Dana');
  await goBack(page);
  await expect(page.getByText('Save changes?')).toBeVisible();
  await button(page, 'Discard').click();

  await openProfile(page);
  // `Discard` must have dropped `Dana`, so the form shows the stored name again.
  await expect(box(page, 'First name *')).toHaveValue('Demo');
  await fillIn(page, { 'First name *': 'Dana', 'Phone number *': '+46701231002' });
  await button(page, 'Save').click();
  await expect(
    page.getByText('That phone number is registered to an existing account'),
  ).toBeVisible();

  await box(page, 'Phone number *').fill('+46701239999');
  await button(page, 'Camera').click();
  await button(page, 'Change').click();
  await button(page, 'Camera').click();
  // The wait starts before the press and is awaited after it, since a chooser that opened during
  // the click could otherwise be missed.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Camera').click();
  await (await chooser).setFiles(photo);
  await button(page, 'Done').click();
  await button(page, 'Save').click();
  await goBack(page);
  // Held so that the form can be watched while it is being saved; `save` lets the answer go.
  const save = await holdReply(page, 'users/update');
  await button(page, 'Save').last().click();
  await expect(box(page, 'First name *')).not.toBeEditable();
  // The form is being saved already, so there is nothing to ask.
  await goBack(page);
  await expect(page.getByText('Save changes?')).toBeHidden();
  save();
  await expect(page.getByText('Your profile changes have been saved')).toBeVisible();
  await onMap(page).click();
  // The drawer has to show the new name without a reload.
  await expect(page.getByText('Dana Hunter')).toBeInViewport();
  expect(demo.profile).toMatchObject({ phone: '+46701239999', city: 'Tromsø', icon: 'undefined' });
  // The profile keeps only the file's name; the picture itself lies in the media under the full
  // path.
  expect(backend.model.media.has(`uploads/user/photo/${demo.profile.photo}`)).toBe(true);
});

test('a forgotten password is replaced with a mailed code', async ({ page, open, backend }) => {
  await open();
  await page.getByText('Sign in', { exact: true }).click();
  await box(page, 'Email').fill('demo@example.com');
  await page.getByText('Forgot password?').click();
  await expect(box(page, 'Email')).toHaveValue('demo@example.com');
  // Must come before the submit that starts the countdown, or a slow machine could miss `00:10`.
  await holdClock(page);
  await button(page, 'Submit').click();

  await expect(page.getByText('A recovery code has been sent to your e-mail!')).toBeVisible();
  await expect(page.getByText('You can resend code in 00:10')).toBeVisible();
  const firstCode = recoveryCodesOf(backend.model).get(1001);
  // Ten steps of 1000 ms take the countdown from 00:10 to its end and let the page respond between
  // the seconds.
  for (let second = 0; second < 10; second++) await page.clock.runFor(1000);
  await page.clock.resume();
  await page.getByText('Send again').click();
  // The click doesn't wait for the backend, so the test polls until the code of account 1001 has
  // changed. Only then may the new code be read.
  await expect.poll(() => recoveryCodesOf(backend.model).get(1001)).not.toBe(firstCode);

  const code = String(recoveryCodesOf(backend.model).get(1001));
  // Refused for its small letters. The real code is typed afterwards into the same field.
  await box(page, 'Recovery Code').fill('abc123');
  await button(page, 'Submit').click();
  await expect(page.getByText('May only contain capital letters and numbers')).toBeVisible();
  await box(page, 'Recovery Code').fill(code);
  await button(page, 'Submit').click();
  await fillIn(page, { 'New password': PASSWORD, 'Confirm Password': PASSWORD });
  await loseReply(page, 'users/reset-password/*');
  await button(page, 'Reset password').click();
  await page.getByText('Something went wrong').click();
  // The first try has used up the code, though its answer was lost.
  await button(page, 'Reset password').click();
  await expect(page.getByText('Your password has been successfully updated!')).toBeVisible();
  await button(page, 'Sign in').click();
  await box(page, 'Email').fill('demo@example.com');
  // Proves that the backend took the new password, not only that the page said so.
  await login(page, PASSWORD);
});

test('a new password holds at the next start; the account goes with it', async ({
  page,
  signIn,
  backend,
}) => {
  await signIn();
  await openProfile(page);
  await button(page, 'Change password').click();
  await fillIn(page, { 'Password *': PASSWORD, 'Confirm Password *': 'Forest-13' });
  await expect(page.getByText("Passwords don't match")).toBeVisible();
  await box(page, 'Confirm Password *').press('Enter');
  // Enter submits the form although the passwords differ. The logs are searched as text, so it
  // doesn't matter how deep the entry lies.
  await expect.poll(() => JSON.stringify(backend.model.logs)).toContain('"activityId":40');
  await box(page, 'Confirm Password *').fill(PASSWORD);
  await loseReply(page, 'users/change-password');
  await button(page, 'Save').click();
  // Here nobody presses `Save` again: despite the lost answer the page must arrive at the success
  // message by itself.
  await expect(page.getByText('Your password has been changed')).toBeVisible();
  // With its sessions closed and the page reloaded, the app must sign in from what it has stored.
  // The profile opens below only if that includes the new password.
  backend.model.sessions.closeAll();
  await page.reload();

  await openProfile(page);
  await button(page, 'Delete account').click();
  await button(page, 'Delete').click();
  // `forest123` was right until the change above, so it must now fail like any other wrong
  // password.
  for (const wrong of ['forest', 'forest123']) {
    await box(page, 'Enter your password').fill(wrong);
    await button(page, 'Delete account').click();
    await expect(page.getByText('Wrong password')).toBeVisible();
  }
  expect(backend.model.accounts[0].id).toBe(1001);
  await box(page, 'Enter your password').fill(PASSWORD);
  await loseReply(page, 'users/trash/account');
  await button(page, 'Delete account').click();
  await page.getByText('There was a problem while deleting your account').click();
  // The account went with the first try, whose answer was lost. The second must still lead to the
  // start screen instead of failing for good.
  await button(page, 'Delete account').click();
  await expect(page.getByText('Get started')).toBeVisible();
  // Looks through all accounts, since another one may have moved up to the first place.
  expect(backend.model.accounts.some(({ id }) => id === 1001)).toBe(false);
});

test('a hunting licence is kept, shown and deleted', async ({ page, signIn, backend }) => {
  // Two answers say 200 but bring no list, which the page has to bear. The pattern ends at
  // `licences`, so deletions, which have a longer path, are untouched.
  backend.faults.answer(/^users\/licences$/, { body: { status: 200 } }, 2);
  await signIn();
  await onMap(page).click();
  await page.getByText('Licenses', { exact: true }).click();
  const choosePhoto = async () => {
    await button(page, 'Add a new license').click();
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Gallery').click();
    await (await chooser).setFiles(photo);
  };
  await choosePhoto();

  const name = box(page, 'Please enter license label');
  // Four characters with the spaces but two without: the name is trimmed before its length is
  // measured against 3.
  await name.fill(' ab ');
  await button(page, 'Save').click();
  await expect(page.getByText('Name length must be at least 3 characters')).toBeVisible();
  await name.fill('Rifle');
  backend.faults.answer(/upload\/licence/, { status: 500, body: 'No room' }, 1);
  await button(page, 'Save').click();
  // The message can be pressed, so it doesn't lie under the dialog's shade.
  await page.getByText("We couldn't save the file").click();
  await expect(name).toHaveValue('Rifle');
  // The upload gets through and only its answer is lost. One press must be enough, without a
  // second copy.
  await loseReply(page, 'users/upload/licence?*');
  await button(page, 'Save').click();
  await expect(page.getByText('The file was saved successfully')).toBeVisible();
  await expect(name).toBeHidden();

  // Nobody has to wait at the dialog until a slow upload has ended.
  await choosePhoto();
  await name.fill('Moose');
  const endUpload = await holdReply(page, 'users/upload/licence?*');
  await button(page, 'Save').click();
  await expect(page.getByRole('progressbar').getByText('%')).toBeVisible();
  await button(page, 'Close').click();
  await expect(name).toBeHidden();
  endUpload();
  await expect(page.getByText('The file was saved successfully')).toBeVisible();
  await expect(button(page, 'Delete: Moose')).toBeVisible();
  // One `Rifle` and one `Moose`: neither the failed upload nor the lost answer left an extra
  // licence.
  expect(licencesOf(backend.model.accounts[0]).size).toBe(2);

  await page.getByText('Rifle').click();
  await expect(page.locator('img[src*="uploads/user/licence/"]')).toBeVisible();
  await button(page, 'Close').click();
  // The first press opens the question and the second confirms it. Names match exactly, so
  // `Delete` doesn't find `Delete: Rifle`.
  const remove = async () => {
    await button(page, 'Delete: Rifle').click();
    await button(page, 'Delete').click();
  };
  await loseReply(page, 'users/licences/*');
  await remove();
  await page.getByText("We couldn't delete the file").click();
  const answer = await holdReply(page, 'users/licences/*');
  // The licence is already gone from the backend, yet still listed after the lost answer. Deleting
  // it again must count as success.
  await remove();
  await expect(button(page, 'Delete: Rifle')).toBeDisabled();
  answer();
  await expect(page.getByText('The file was deleted successfully')).toBeVisible();
  await expect(page.getByText('Rifle')).toBeHidden();
  expect(licencesOf(backend.model.accounts[0]).size).toBe(1);
});
