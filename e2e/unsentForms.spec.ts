import type { Page } from '@playwright/test';
import { huntsOf } from '../backend/routes/hunts';
import { teamsOf } from '../backend/routes/teams';
import { button, expect, test } from './app';
import { failLate, holdReply } from './replies';

const DAY_MS = 86_400_000;

test('a team that was left while it saved is offered again, also after a restart', async ({
  page,
  backend,
  signIn,
  open,
}) => {
  await signIn();
  await button(page, 'Hunting Teams').click();
  await button(page, 'Create new team').click();
  await page.getByPlaceholder('Team name').fill('Forest five');
  await button(page, 'Invite hunters').click();
  await button(page, 'Allow').click();
  await page.getByRole('checkbox', { name: 'Olle Berg' }).first().click();
  await button(page, 'Select').click();

  const fail = await failLate(page, 'team');
  await button(page, 'Create team').click();
  await button(page, 'Back').click();
  await expect(button(page, 'Create new team')).toBeVisible();
  fail();
  await page.getByRole('button', { name: /^Not saved yet/ }).click();
  await expect(page.getByPlaceholder('Team name')).toHaveValue('Forest five');

  await open();
  await expect(page.getByRole('button', { name: /^Not saved yet/ })).toBeVisible();
  await page.getByRole('button', { name: /^Not saved yet/ }).press('Enter');
  await expect(page.getByText('Olle Berg')).toBeVisible();
  await page.unroute('**/team');
  await button(page, 'Create team').click();
  await expect(page.getByText('Invitation sent')).toBeVisible();
  expect(teamsOf(backend.model).filter(({ name }) => name === 'Forest five')).toHaveLength(1);
});

test('a hunt that was not saved comes back in its own form, while another one is managed', async ({
  page,
  backend,
  signIn,
}) => {
  const description = page.getByRole('textbox', { name: 'Description' });
  const offer = page.getByRole('button', { name: /^Not saved yet/ });
  await signIn();
  await page.getByTestId('tab-HuntsScreen').click();
  await page.getByRole('tab', { name: 'Planned' }).click();
  await button(page, 'Plan hunt').click();
  await button(page, 'Select hunting ground').click();
  await button(page, 'Koppången').click();
  await description.fill('New');
  const fail = await failLate(page, 'hunts');
  await button(page, 'Save').click();
  await button(page, 'Back').click();

  await button(page, 'Manage').click();
  await expect(page.getByText('Karin Holm')).toBeVisible();
  await description.fill('Changed');
  // Days later the planned hunt should be over.
  const later = new Date(Date.now() + 4 * DAY_MS).toISOString().slice(0, 10);
  await page.clock.setSystemTime(`${later}T12:00:00Z`);
  fail();
  await offer.click();
  await expect(page.getByText('Discard changes?')).toBeVisible();
  await button(page, 'Discard').click();
  await expect(description).toHaveValue('New');
  await expect(page.getByText('Karin Holm')).toBeHidden();
  await expect(page.getByRole('button', { name: 'Cancel hunt' })).toBeHidden();
  await page.unroute('**/hunts');
  await button(page, 'Save').click();
  await expect(button(page, 'Plan hunt')).toBeVisible();
  const start = expect.stringContaining(later);
  const saved = { description: 'New', name: 'Koppången', start };
  expect(huntsOf(backend.model).at(-1)).toMatchObject(saved);
});

for (const { name, open, field, list } of [
  {
    name: 'a hunt',
    open: async (page: Page) => {
      await page.getByTestId('tab-HuntsScreen').click();
      await page.getByRole('tab', { name: 'Planned' }).click();
      await button(page, 'Manage').click();
    },
    field: 'Description',
    list: 'hunts?*',
  },
  {
    name: 'a tracker',
    open: async (page: Page) => {
      await page.getByTestId('drawer-open').click();
      await page.getByText('Devices', { exact: true }).click();
      await page.getByRole('button', { name: 'Bella, ' }).click();
      await button(page, 'Profile settings').click();
    },
    field: 'Breed',
    list: 'devices/devices-trails?*',
  },
])
  test(`unsaved changes of ${name} outlive a crash and a refused start, which leaves no lists`, async ({
    page,
    backend,
    signIn,
    complaints,
  }) => {
    const box = page.getByRole('textbox', { name: field });
    await signIn();
    await open(page);
    await box.fill('Changed');
    backend.faults.drop(/^(hunts|devices)\/\d+$/);
    await button(page, 'Save').click();
    await expect(page.getByRole('alert')).toBeVisible();
    await page.evaluate(() => {
      setTimeout(() => {
        throw new Error('Crash');
      });
    });
    await expect(page.getByText('Oops!')).toBeVisible();
    expect(complaints.splice(0)).toEqual(['Error: Crash']);
    backend.faults.refuseNextLogin('unauthorized');
    await page.reload();
    await expect(page.getByText('Sign in', { exact: true })).toBeVisible();

    const tellList = await holdReply(page, list);
    await signIn();
    await page.getByRole('button', { name: /^Not saved yet/ }).click();
    await expect(page.getByTestId('back-button')).toBeVisible();
    tellList();
    await expect(box).toHaveValue('Changed');
  });
