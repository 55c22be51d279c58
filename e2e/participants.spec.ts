/*
 * Takes a team leader through inviting hunters: searching by address, picking from the address
 * book and from another team, then sending and reading the results. Several requests are made to
 * fail on the way, so that the error texts and the recovery from them are tried in the same run.
 * At the end the backend's list of invitations is compared with what the app reported.
 */
import type { Page } from '@playwright/test';
import { teamInvitesOf } from '../backend/routes/teamInvites';
import { button, expect, test } from './app';

const box = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

test('a leader invites whom he finds, and is told who was reached', async ({
  page,
  backend,
  signIn,
}) => {
  // Has to be there before signing in, so that the app finds the address book allowed when it
  // starts.
  await page.evaluate(() => localStorage.setItem('addressBook', '{"isAllowed":true}'));
  await signIn();
  await page.getByTestId('tab-Team').click();
  await page.getByRole('button', { name: /^Orsa hunting team/ }).click();
  backend.faults.answer(/^team\/602\/users/, { body: { status: 500 } }, 1);
  await button(page, 'Invite hunters').click();

  const field = page.getByPlaceholder('Invite via e-mail or phone number...');
  const search = async (address: string) => {
    await field.fill(address);
    await button(page, 'Contact search').click();
  };
  await field.fill('new');
  await expect(button(page, 'Contact search')).toBeDisabled();
  await search('karin@example.com');
  await expect(page.getByText('Already a member')).toBeVisible();
  await search('anna@example.com');
  await expect(page.getByText('Invitation already sent')).toBeVisible();
  // A body that isn't JSON, for one call: the same search succeeds when the button is pressed
  // again.
  backend.faults.answer(/users\/search/, { body: 'Bad Gateway' }, 1);
  await search('new@example.com');
  await expect(page.getByText('We were unable to perform your request...')).toBeVisible();
  await button(page, 'Contact search').click();
  const question = page.getByLabel('Share the app with a friend?');
  await expect(question).toContainText("new@example.com isn't using Tovisk.");
  await question.getByRole('button', { name: 'Send' }).click();
  await expect(box(page, 'new@example.com')).toBeChecked();

  await box(page, 'Åsa Ek').click();
  await box(page, 'Lars Wik').click();
  await button(page, 'Ok').click();
  // Lars Wik can't be invited without a number, so his box is checked only after one has been
  // saved.
  await page.getByPlaceholder('Update phone number').fill('+46705550102');
  await button(page, 'Save').click();
  await expect(box(page, 'Lars Wik')).toBeChecked();

  // This team's members could not be read at first.
  await expect(box(page, 'Koppången moose team')).toBeVisible();
  // Only Åsa's invitation is cut off, so one failure has to stand beside two that went out.
  await page.route(/send-invite\?email=asa/, route => route.abort());
  await button(page, 'Send').click();
  const results = page.getByLabel('Invitation sent');
  await expect(results).toContainText(/Invitation sent.*new@example.com.*\+46705550102.*Unable/);
  await expect(results).toContainText("asa.ek@example.comWe couldn't sent an invitation");
  await button(page, 'Ok').click();
  await expect(page.getByText('Pending invitation')).toBeVisible();
  await expect(page.getByText('+46705550102')).toBeVisible();
  const invited = teamInvitesOf(backend.model).map(({ contact }) => contact);
  // The two may arrive in either order, so they are sorted; the plus sign comes before letters.
  expect(invited.slice(-2).sort()).toEqual(['+46705550102', 'new@example.com']);
});
