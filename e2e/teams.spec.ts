import type { Page } from '@playwright/test';
import { areasOf } from '../backend/families/geofences';
import { teamInvitesOf } from '../backend/families/teamInvites';
import { teamsOf } from '../backend/families/teams';
import { expect, signInElsewhere, test } from './app';
import { ring, tap, triangle } from './outline';
import { skipIntro } from './storedState';

// Screens below the open one stay in the page: the last button of a name lies on top.
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

test.beforeEach(async ({ page, backend, signIn }) => {
  await skipIntro(page, backend.url);
  await page.evaluate(() => localStorage.setItem('addressBook', '{"isAllowed":true}'));
  await signIn();
});

test('a team is founded with its ground and hunters; what fails is told and made up for', async ({
  page,
  browser,
  backend,
}) => {
  const eriks = await signInElsewhere(browser, backend, 'erik@example.com');
  await eriks.getByTestId('tab-Team').click();
  const founded = () => teamsOf(backend.model).filter(({ name }) => name === 'Elk week');
  const before = teamsOf(backend.model).length;
  await page.getByTestId('tab-Team').click();
  await button(page, 'Create new team').click();
  await button(page, 'Create team').click();
  await expect(page.getByText('Your new team needs a name')).toBeVisible();
  expect(teamsOf(backend.model)).toHaveLength(before);

  await page.getByPlaceholder('Team name').fill('Elk week');
  await button(page, 'Invite hunters').click();
  await page.getByRole('checkbox', { name: 'Erik Norberg' }).click();
  const field = page.getByPlaceholder('Invite via e-mail or phone number...');
  await field.fill('new@example.com');
  await button(page, 'Search').click();
  await expect(page.getByText(/new@example.com isn't using Tovisk/)).toBeVisible();
  await button(page, 'Send').click();
  await button(page, 'Select').click();

  await button(page, 'Select hunting ground').click();
  await button(page, 'Create hunting ground').click();
  await tap(page, triangle);
  await ring(page).click();
  await page.getByPlaceholder('Name').fill('Elk forest');
  await button(page, 'Create').click();
  await expect(page.getByPlaceholder('Team name')).toHaveValue('Elk week');
  await expect(button(page, 'Elk forest')).toBeVisible();

  backend.faults.answer(/team\/connect/, { body: 'Bad Gateway' }, 1);
  await button(page, 'Create team').click();
  await expect(page.getByText('Invitation sent')).toBeVisible();
  await button(page, 'Ok').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await button(page, 'Create team').click();
  await expect(button(page, 'Elk week')).toBeVisible();
  const [{ id }] = founded();
  expect(founded()).toHaveLength(1);
  expect(areasOf(backend.model).filter(({ team_id }) => team_id === id)).toMatchObject([
    { name: 'Elk forest' },
  ]);
  const invited = teamInvitesOf(backend.model).filter(({ team_id }) => team_id === id);
  expect(invited).toMatchObject([{ contact: 'erik@example.com' }, { contact: 'new@example.com' }]);
  await expect(button(eriks, 'Invitations 1')).toBeVisible();
});

test('a leader deletes his team', async ({ page, backend }) => {
  await page.getByTestId('tab-Team').click();
  await button(page, /^Young dogs/).click();
  await button(page, 'Delete').click();
  await expect(page.getByText('Delete team?')).toBeVisible();
  await button(page, 'Delete').click();
  await expect(page.getByText('Your team Young dogs was successfully deleted')).toBeVisible();
  await expect(button(page, /^Young dogs/)).toHaveCount(0);
  expect(teamsOf(backend.model).map(({ name }) => name)).not.toContain('Young dogs');
});
