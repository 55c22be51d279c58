import { areasOf } from '../backend/areas';
import { teamInvitesOf } from '../backend/routes/teamInvites';
import { teamsOf } from '../backend/routes/teams';
import { button, expect, test } from './app';
import { ring, tap, triangle } from './outline';
import { loseReply } from './replies';

test('a team is created once, with the ground drawn for it and its hunters, whatever gets lost', async ({
  page,
  backend,
  signIn,
}) => {
  await signIn();
  await expect(page.getByLabel('Bella', { exact: true })).toBeVisible();
  await button(page, 'Hunting Teams').click();
  await button(page, 'Create new team').click();
  await button(page, 'Create team').click();
  await expect(page.getByText('Your new team needs a name')).toBeVisible();

  await page.getByPlaceholder('Team name').fill('Forest five');
  await button(page, 'Invite hunters').click();
  await button(page, 'Allow').click();
  for (const name of ['Olle Berg', 'Anna Lind'])
    await page.getByRole('checkbox', { name }).first().click();
  await button(page, 'Select').click();

  const draw = async () => {
    await button(page, 'Select hunting ground').click();
    await button(page, 'Create hunting ground').click();
    await expect(button(page, 'Undo')).toBeVisible();
  };
  // The form is there again, however the map is left.
  await draw();
  await page.keyboard.press('Escape');
  await draw();
  await button(page, 'Hunting Teams').click();
  await button(page, 'Create new team').click();
  await expect(page.getByPlaceholder('Team name')).toHaveValue('Forest five');
  await draw();
  await tap(page, triangle);
  await ring(page).click();
  await page.getByPlaceholder('Name').fill('Fox hill');
  await button(page, 'Create').click();
  await expect(button(page, 'Fox hill')).toBeVisible();
  await expect(page.getByPlaceholder('Team name')).toHaveValue('Forest five');

  await loseReply(page, 'team');
  await page.route('**/team/connect/**', route => route.abort(), { times: 1 });
  await button(page, 'Create team').dblclick();
  await expect(page.getByText('Invitation sent')).toBeVisible();
  await button(page, 'Ok').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await button(page, 'Create team').click();

  await expect(button(page, 'Forest five')).toBeVisible();
  const created = teamsOf(backend.model).filter(({ name }) => name === 'Forest five');
  expect(created).toHaveLength(1);
  const [{ id }] = created;
  expect(areasOf(backend.model).find(({ name }) => name === 'Fox hill')?.team_id).toBe(id);
  expect(teamInvitesOf(backend.model).filter(({ team_id }) => team_id === id)).toHaveLength(2);
});
