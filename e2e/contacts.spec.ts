/*
 * Plays the contact and group screens through from the user's side, often with a second signed-in
 * phone whose actions must show on the first. What the screens say is compared with the contacts
 * and groups the backend model holds. Failing answers are queued on the backend for a given number
 * of requests, while held or lost replies are set on the page, so both must be in place before the
 * click that sends the request. The shared setup stores the address book permission before the
 * sign-in, and the address book test wipes it again.
 */
import type { Page } from '@playwright/test';
import { groupsOf } from '../backend/routes/contactGroups';
import { contactsOf } from '../backend/routes/contacts';
import { button, expect, goBack, test, toggle } from './app';
import { holdReply, loseReply } from './replies';

const openContacts = async (page: Page) => {
  await page.getByTestId('tab-Team').click();
  await page.getByRole('tab', { name: 'Contacts' }).click();
};

test.beforeEach(async ({ page }) => {
  // Local storage belongs to an origin, so the page must already be at the app's address here.
  // Written before the sign-in, the permission is there when the contact screens look for it.
  await page.evaluate(() => localStorage.setItem('addressBook', '{"isAllowed":true}'));
});

test('a request goes from one phone to the other, and is accepted there', async ({
  page,
  backend,
  signIn,
  signInElsewhere,
}) => {
  await signIn();
  const annas = await signInElsewhere('anna@example.com');
  // Both phones have their contacts open before the request is made, so Anna's has to show it
  // without being opened anew.
  await openContacts(annas);
  await openContacts(page);
  await button(page, 'Search for a new contact').click();
  const field = page.getByPlaceholder('Search for a new contact');
  await field.fill('anna@');
  // Two kinds of bad input are told apart: half an address keeps the button disabled, while a
  // number in national form can be submitted and is answered with a message about the country
  // code.
  await expect(button(page, 'Contact search')).toBeDisabled();
  await field.fill('070 123 4567');
  await button(page, 'Contact search').click();
  await expect(page.getByText('Country code is required.')).toBeVisible();
  await field.fill('anna@example.com');
  await button(page, 'Contact search').click();
  await button(page, 'Anna Lind').click();
  await expect(page.getByText('send a contact request to anna@example.com?')).toBeVisible();
  await button(page, 'Yes, send').click();
  await expect(page.getByText('Contact request was sent!')).toBeVisible();
  await button(page, 'Anna Lind, Pending').click();
  await expect(page.getByText("Anna Lind hasn't accepted your request yet")).toBeVisible();
  await expect(button(page, 'Chat')).toBeDisabled();

  // The failure applies to one request, so the second Accept goes through. Its reply is also held
  // until Anna has gone back, which puts the error on a screen she did not send from; the message
  // therefore has to name Demo Hunter and lead back to the requests.
  backend.faults.answer(/contacts\/accept-request/, { body: { status: 500 } }, 1);
  const refuse = await holdReply(annas, 'contacts/accept-request/*');
  await button(annas, 'Contact requests 1').click();
  await button(annas, 'Accept').click();
  await goBack(annas);
  refuse();
  await button(annas, 'Demo Hunter We were unable to perform your request...').click();
  await button(annas, 'Contact requests 1').click();
  await button(annas, 'Accept').click();
  await expect(annas.getByText('No new contact requests')).toBeVisible();
  // This phone still shows Anna's pending contact. The switch and the enabled Chat button must
  // appear there as a result of what Anna did on hers.
  await expect(toggle(page, 'Share my location info')).toBeVisible();
  await expect(button(page, 'Chat')).toBeEnabled();
});

test('who has no account gets an invitation, and what was typed outlives a lost answer', async ({
  page,
  backend,
  signIn,
}) => {
  await signIn();
  await openContacts(page);
  await button(page, 'Search for a new contact').click();
  const field = page.getByPlaceholder('Search for a new contact');
  await field.fill('new@example.com');
  // The body is plain text and not the usual object with a status, so the app must also cope with
  // an answer it cannot read as one.
  backend.faults.answer(/contacts\/search/, { body: 'Bad Gateway' }, 1);
  await button(page, 'Contact search').click();
  await expect(page.getByText('We were unable to perform your request...')).toBeVisible();
  backend.faults.answer(/contacts\/guest/, { body: 'Bad Gateway' }, 1);
  // The single queued failure is used up in the first round, and the second succeeds. The field is
  // not filled again in either, so the search works only if the typed address is still there.
  for (const outcome of ['Invitation has not been sent!', 'The invitation has been sent!']) {
    await button(page, 'Contact search').click();
    await expect(page.getByText("new@example.com isn't a member of Tovisk.")).toBeVisible();
    await button(page, 'Yes, send').click();
    await page.getByText(outcome).click();
  }
  await expect(button(page, 'new@example.com, Pending')).toBeVisible();
  // The array must match in length too, so the failed first attempt may not have left a second
  // guest behind.
  expect(contactsOf(backend.model).guests).toMatchObject([{ contact: 'new@example.com' }]);
});

test('friends in the address book are invited, and a wrong number is put right first', async ({
  page,
  backend,
  signIn,
}) => {
  // Undoes the shared setup, so that the app asks for permission. It has to come before the
  // sign-in.
  await page.evaluate(() => localStorage.clear());
  await signIn();
  await openContacts(page);
  await button(page, 'Search for a new contact').click();
  await button(page, "Don't allow").click();
  await expect(page.getByText('Could not access phone contacts')).toBeVisible();
  await button(page, 'Go to settings').click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await goBack(page);
  await button(page, 'Search for a new contact').click();
  await button(page, 'Allow').click();

  await expect(page.getByText('Members of Tovisk')).toBeVisible();
  await button(page, 'Anna').click();
  await expect(page.getByText('send a contact request to Anna')).toBeVisible();
  await button(page, 'Yes, send').click();
  await expect(page.getByText('Contact request was sent!')).toBeVisible();

  await button(page, 'Lars Wik').click();
  await expect(page.getByText('should include the country code')).toBeVisible();
  // The stored number lacks a country code, which blocks sending until it is corrected. Spaces and
  // dashes may be typed: '+46 70-555 01 02' reaches the backend as '+46705550102'.
  await expect(button(page, 'Yes, send')).toBeDisabled();
  await page.getByRole('textbox', { name: 'Update phone number' }).fill('+46 70-555 01 02');
  backend.faults.answer(/contacts\/guest/, { body: 'Bad Gateway' }, 1);
  await button(page, 'Yes, send').click();
  await page.getByText('Invitation has not been sent!').click();
  // Sent again without typing, so the dialog must have kept the corrected number through the
  // failure.
  await button(page, 'Yes, send').click();
  await expect(page.getByText('The invitation has been sent!')).toBeVisible();
  expect(contactsOf(backend.model).guests).toMatchObject([{ contact: '+46705550102' }]);
  await button(page, 'Lars Wik, Pending').click();
  await expect(page.getByText('You already invited this user')).toBeVisible();
});

test('"off" means off: a contact sees and commands only what he may', async ({
  page,
  backend,
  signIn,
  signInElsewhere,
}) => {
  // This is the tracker object of the running backend, so reading its admins later shows the state
  // at that moment.
  const bella = backend.model.live.trackers.find(({ name }) => name === 'Bella');
  await signIn();
  const karins = await signInElsewhere('karin@example.com');
  await expect(karins.getByLabel('Bella', { exact: true })).toBeVisible();
  await openContacts(page);
  await button(page, 'Karin Holm').click();

  // Full access puts Karin, account 1002, among Bella's admins. Switching off the dogs' location
  // further down has to take that away again, or she could still command a dog she no longer sees.
  await toggle(page, 'Allow full access').click();
  await expect(toggle(page, 'Allow full access')).toBeChecked();
  expect(bella?.admins).toContain(1002);
  // With the reply held, the switch stays in its waiting state long enough to be checked.
  // Otherwise it could be enabled again before the check looks.
  const answer = await holdReply(page, 'contacts/share/1002');
  const dogs = toggle(page, 'Share my dogs location info');
  await dogs.click();
  await expect(dogs).toBeDisabled();
  answer();
  await expect(dogs).not.toBeChecked();
  expect(bella?.admins).not.toContain(1002);
  await expect(karins.getByLabel('Bella', { exact: true })).toHaveCount(0);

  backend.faults.answer(/contacts\/share/, { body: { status: 500 } }, 1);
  // The switch is off by now, so this click asks for on. The refused request must leave it off.
  await dogs.click();
  await expect(page.getByText('We were unable to perform your request...')).toBeVisible();
  await expect(dogs).not.toBeChecked();
});

test('a contact and a group close when they are gone, and a new name shows', async ({
  page,
  signIn,
  signInElsewhere,
}) => {
  await signIn();
  const karins = await signInElsewhere('karin@example.com');
  await openContacts(page);
  await button(page, 'Karin Holm').click();
  await openContacts(karins);
  await button(karins, 'Demo Hunter').click();
  await button(karins, 'Delete contact').click();
  await button(karins, 'Remove').click();
  // Karin removed the contact on her own phone, where this user is called Demo Hunter. The open
  // screen here has to notice that by itself.
  await page.getByText('Contact not found').click();

  await page.getByRole('tab', { name: 'Groups' }).click();
  await button(page, /^Morning round/).click();
  await karins.getByRole('tab', { name: 'Groups' }).click();
  await button(karins, /^Morning round/).click();
  await karins.getByRole('textbox', { name: 'Group name' }).fill('Evening round');
  // Karin presses no save button, so typing the name is enough to send it to the other members.
  // The name may stand in more than one place, hence the last match.
  await expect(page.getByText('Evening round').last()).toBeVisible();
  await button(karins, 'Delete group').click();
  await button(karins, 'Delete').click();
  await expect(page.getByText('You are no longer in this group')).toBeVisible();
  await expect(button(page, 'Create new group')).toBeVisible();
});

test('a code shown on one phone is read by the other', async ({
  page,
  signIn,
  signInElsewhere,
}) => {
  await signIn();
  const annas = await signInElsewhere('anna@example.com');
  await annas.getByTestId('drawer-open').click();
  await annas.getByText('Anna Lind').first().click();
  await button(annas, 'QR').click();
  const code = await annas.getByRole('img', { name: 'My QR code' }).screenshot();

  const scan = async (buffer: Buffer) => {
    // The wait is started but not awaited before the click: awaited here it would block, as the
    // click is what opens the chooser, and started later it could miss the event.
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Choose a picture of the code').click();
    await (await chooser).setFiles({ name: 'code.png', mimeType: 'image/png', buffer });
  };
  const openScanner = async () => {
    await page.getByTestId('centre-button').click();
    await page.getByText('Scanner', { exact: true }).click();
  };
  await openScanner();
  await scan(code);
  await expect(page.getByText('Added user to contacts')).toBeVisible();
  await expect(button(page, 'Anna Lind')).toBeVisible();
  await goBack(page);
  await openScanner();
  // The same picture is scanned twice, and the second time must report the existing contact
  // instead of adding Anna again.
  await scan(code);
  await expect(page.getByText('User is already a contact')).toBeVisible();
});

test('a group is made, renamed, filled and deleted by its owner', async ({
  page,
  backend,
  signIn,
}) => {
  await signIn();
  await page.getByTestId('tab-Team').click();
  await page.getByRole('tab', { name: 'Groups' }).click();
  await button(page, 'Create new group').click();
  await button(page, 'Create').click();
  await expect(page.getByText('Your new group needs a name')).toBeVisible();
  await page.getByPlaceholder('Group name').fill('Moose week');
  await page.getByRole('checkbox', { name: 'Karin Holm' }).click();
  await loseReply(page, 'contacts/group/create');
  await button(page, 'Create').click();
  // The group was made, though the answer was lost.
  await page.getByRole('button', { name: /^Moose week/ }).click();
  // The new name is also saved when the screen is left at once.
  await page.getByRole('textbox', { name: 'Group name' }).fill('Elk week');
  await goBack(page);
  await page.getByRole('button', { name: /^Elk week/ }).click();
  await button(page, 'Add contacts').click();
  await page.getByRole('checkbox', { name: 'Olle Berg' }).click();
  await button(page, 'Add contacts').click();
  await expect(button(page, 'Olle Berg')).toBeVisible();
  const group = groupsOf(backend.model).at(-1);
  // Karin (1002) was ticked when the group was made and Olle (1003) added later, so both ways of
  // adding must have reached the backend, under the new name.
  expect(group).toMatchObject({ name: 'Elk week', memberIds: [1002, 1003] });
  await button(page, 'Delete group').click();
  await button(page, 'Delete').click();
  await expect(page.getByText('Your group Elk week was successfully deleted.')).toBeVisible();
  // toContain compares by identity, so this looks for the very group object read above, not for
  // one with the same content.
  expect(groupsOf(backend.model)).not.toContain(group);
});
