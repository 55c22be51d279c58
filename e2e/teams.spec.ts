import type { Page } from '@playwright/test';
import { areasOf } from '../backend/areas';
import { tagsOf } from '../backend/routes/tags';
import { teamsOf } from '../backend/routes/teams';
import { button, expect, goBack, test } from './app';

const openTeam = async (page: Page, name: string) => {
  await page.getByTestId('tab-Team').click();
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
};

test('a leader deletes his team, and hears when it is still there', async ({
  page,
  backend,
  signIn,
}) => {
  await signIn();
  const isThere = () => teamsOf(backend.model).some(({ name }) => name === 'Young dogs');
  backend.faults.answer(/^team\/605$/, { body: 'Bad Gateway' }, 1);
  for (const outcome of [/couldn't delete your team Young dogs/, /Young dogs was successfully/]) {
    await openTeam(page, 'Young dogs');
    await button(page, 'Delete').click();
    await expect(page.getByText('Delete team?')).toBeVisible();
    expect(isThere()).toBe(true);
    await button(page, 'Delete').click();
    await page.getByText(outcome).click();
    await goBack(page);
  }
  expect(isThere()).toBe(false);
});

test('an invitation goes from one phone to the other, and who joins sees his new team', async ({
  page,
  signIn,
  signInElsewhere,
}) => {
  await signIn();
  await page.getByTestId('tab-Team').click();
  await expect(button(page, 'Invitations 1')).toBeVisible();
  const eriks = await signInElsewhere('erik@example.com');
  await openTeam(eriks, 'Bear week');
  await button(eriks, 'Invite hunters').click();
  await button(eriks, 'Allow').click();
  await eriks.getByPlaceholder('Invite via e-mail or phone number...').fill('demo@example.com');
  await button(eriks, 'Contact search').click();
  await expect(eriks.getByRole('checkbox', { name: 'Demo Hunter' })).toBeChecked();
  await button(eriks, 'Send').click();
  await expect(eriks.getByText('Invitation sent')).toBeVisible();
  await button(eriks, 'Ok').click();
  await expect(eriks.getByText('Pending invitation')).toBeVisible();

  await button(page, 'Invitations 2').click();
  await expect(page.getByText('Members: Olle Berg, Erik Norberg')).toHaveCount(2);
  await page.getByRole('button', { name: 'Ignore' }).first().click();
  await expect(page.getByRole('button', { name: 'Join' })).toHaveCount(1);
  await button(page, 'Join').click();
  await expect(button(page, 'Leave hunting team')).toBeVisible();
  await expect(page.getByText('Bear mountain')).toBeVisible();
  await expect(eriks.getByText('Pending invitation')).toBeHidden();
  await expect(button(eriks, 'Demo Hunter')).toBeVisible();
  await goBack(page);
  await expect(page.getByText('Invitation list is empty')).toBeVisible();
  await goBack(page);
  await goBack(page);
  await expect(button(page, 'Bear week')).toBeVisible();
});

const corners = (name: string, ...places: [latitude: number, longitude: number][]) =>
  places.map(([lat, lon]) => `<${name} lat="${lat}" lon="${lon}"/>`).join('');

const gpx = `<?xml version="1.0"?><gpx version="1.1" xmlns="http://www.topografix.com/GPX/1/1">
  <wpt lat="61.305" lon="14.53"><name>Hunting tower 9</name></wpt>
  <rte><name>Farm, no hunting</name>${corners('rtept', [61.306, 14.51], [61.31, 14.51], [61.31, 14.52])}</rte>
  <trk><name>Crane bog</name><trkseg>${corners('trkpt', [61.3, 14.5], [61.3, 14.56], [61.32, 14.56], [61.32, 14.5], [61.3, 14.5])}</trkseg></trk>
</gpx>`;

test('a GPX file gives a team its ground, with what lies in it', async ({
  page,
  backend,
  signIn,
}) => {
  await signIn();
  await openTeam(page, 'Young dogs');
  const choose = async (name: string, content: string) => {
    await button(page, 'Select hunting ground').click();
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Import hunting grounds').click();
    await (await chooser).setFiles({ name, mimeType: '', buffer: Buffer.from(content) });
  };
  await choose('ground.kml', gpx);
  await page.getByText('Wrong file format').click();
  await choose('ground.gpx', gpx.slice(0, -10));
  await page.getByText("We couldn't import data from your file").click();
  await choose('ground.gpx', gpx);
  const summary = page.getByLabel('The following data was imported:');
  await expect(summary).toContainText(/'Crane bog'.*1 forbidden areas.*1 tags/);
  await button(page, 'Ok').click();
  await expect(button(page, 'Young dogs')).toBeVisible();
  await expect(page.getByLabel('Hunting tower 9', { exact: true })).toBeVisible();
  const isTeams = ({ team_id }: { team_id: number }) => team_id === 605;
  expect(areasOf(backend.model).filter(isTeams)).toMatchObject([
    { name: 'Crane bog', description: '' },
    { name: 'Farm, no hunting', description: 'forbidden_area' },
  ]);
  expect(tagsOf(backend.model).filter(isTeams)).toMatchObject([{ type: 'hunting_tower' }]);
});

test('a team that is closed elsewhere lets nobody stand before it', async ({
  page,
  backend,
  signIn,
}) => {
  const close = (name: string) => {
    const teams = teamsOf(backend.model);
    teams.splice(
      teams.findIndex(team => team.name === name),
      1,
    );
  };
  await signIn();
  await page.getByTestId('tab-Team').click();
  await button(page, 'Invitations 1').click();
  await expect(page.getByText('Grouse friends')).toBeVisible();
  await page.route(/accept-invite/, route => {
    close('Grouse friends');
    return route.continue();
  });
  await button(page, 'Join').click();
  await page.getByText('This no longer counts').click();
  await expect(page.getByText('Invitation list is empty')).toBeVisible();
  await goBack(page);

  await page.getByRole('button', { name: /^Koppången/ }).click();
  await expect(button(page, 'Leave hunting team')).toBeVisible();
  close('Koppången moose team');
  backend.model.tell({ action: 'getTeams' }, 1001);
  await page.getByText("We're unable to find the specified team.").click();
  await expect(button(page, 'Create new team')).toBeVisible();
  await expect(page.getByText('Koppången moose team')).toBeHidden();

  await goBack(page);
  await page.getByTestId('tab-ChatList').click();
  await button(page, /^Orsa/).click();
  await expect(page.getByTestId('messages').getByText('Me, if nobody minds')).toBeVisible();
  close('Orsa hunting team');
  backend.model.tell({ action: 'getTeams' }, 1001);
  await page.getByText("We're unable to find the specified team.").click();
  await expect(page.getByPlaceholder('Message...')).toHaveCount(0);
});
