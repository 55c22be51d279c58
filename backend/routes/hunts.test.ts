/** @jest-environment node */
import { start } from '../testKit';

const [demo, karin, olle, anna] = [1001, 1002, 1003, 1005];

/**
 * The date lies far ahead because inviting to a hunt that isn't ahead gives 404.
 */
const form = {
  ...{ name: 'Long lake', description: '', team_id: '601', public: '0' },
  start: 'Sat, 12 Oct 2030 06:00:00 GMT',
  end: 'Sat, 12 Oct 2030 12:00:00 GMT',
};

type Row = { id: number; name: string; start: string; hunt_id: number };

/**
 * Each test calls this for itself and so works on a hunt that the demo user has just planned.
 */
const setUp = async () => {
  const kit = start();
  const list = async (userId: number, path: string) =>
    (await kit.ask(userId, `GET ${path}`)).data as Row[];
  const { id } = (await kit.ask(demo, 'POST hunts', { form })).data as Row;
  return { ...kit, list, id };
};

it('leads a hunt from its plan to its end', async () => {
  const { ask, list, id, told } = await setUp();
  // The ground 705 isn't in the form; the backend takes it from team 601. The GMT time comes back
  // as text without a zone.
  expect((await list(demo, 'hunts')).find(hunt => hunt.id === id)).toMatchObject({
    start: '2030-10-12 06:00:00',
    ongoing: 0,
    geofence_id: 705,
  });
  await ask(demo, `POST hunts/send-invite/${anna}/${id}`);
  // The reply to sending doesn't carry the invitation's id, so it is read from Anna's own list.
  const [invite] = await list(anna, 'hunts/invites');
  expect(told).toContain(`${anna} getHuntInvites`);
  await ask(anna, `PUT hunts/accept-invite/${invite.id}`);
  expect((await list(demo, `hunts/users/${id}`)).map(({ name }) => name)).toEqual([
    'Demo Hunter',
    'Anna Lind',
  ]);
  // Anna isn't in this team, but sees its ground while she takes part in its hunt.
  expect((await list(anna, 'team/shared')).map(team => team.id)).toContain(601);

  // Karin didn't plan this hunt. Her attempt comes first, because the success after it shows that
  // she hasn't started it.
  expect((await ask(karin, `POST hunts/start/${id}`)).status).not.toBe(200);
  expect((await ask(demo, `POST hunts/start/${id}`)).status).toBe(200);
  // The demo user started the hunt and has nothing to confirm, while Anna is asked until she has
  // answered.
  expect(await list(demo, 'hunt/team/check')).toEqual([]);
  expect(await list(anna, 'hunt/team/check')).toEqual([{ hunt_id: id, team_id: 601 }]);
  await ask(anna, `PUT hunt/team/check/${id}`);
  expect(await list(anna, 'hunt/team/check')).toEqual([]);

  expect((await ask(demo, `POST hunts/end/${id}`)).status).toBe(200);
  expect((await list(anna, 'team/shared')).map(team => team.id)).not.toContain(601);
});

it('says why nobody was invited', async () => {
  const { ask, id } = await setUp();
  const invite = async (path: string, userId = demo) =>
    (await ask(userId, `POST hunts/${path}`)).status;
  const guest = (query: string) => `send-guest-invite/${id}?${query}`;
  // The order matters, as the cases share one hunt: 408 and 406 need the successful invitation
  // before them. Olle's address gives 408 because it is matched to his account. In the phone
  // numbers %2B stands for a plus sign, which would be read as a space if sent bare.
  const cases: [expected: number, ...sent: Parameters<typeof invite>][] = [
    [405, `send-invite/${olle}/${id}`, karin],
    [404, `send-invite/${olle}/999`],
    [407, `send-invite/${demo}/${id}`],
    [200, `send-invite/${olle}/${id}`],
    [408, `send-invite/${olle}/${id}`],
    [408, guest('email=olle@example.com')],
    [401, guest('email=nobody')],
    [402, guest('phone=0701234567')],
    [200, guest('phone=%2B46709998877')],
    [406, guest('phone=%2B46709998877')],
  ];
  // What was sent stands on both sides, so a failure shows which case it was.
  for (const [expected, ...sent] of cases)
    expect([sent, await invite(...sent)]).toEqual([sent, expected]);
});

it('takes a hunt from the list of who has left it, also when he stays in the team', async () => {
  const { ask, list } = await setUp();
  const ids = async () => (await list(karin, 'hunts')).map(({ id }) => id);
  // Checked before leaving too, since otherwise a hunt that was never listed would pass the last
  // line.
  expect(await ids()).toContain(902);
  await ask(karin, 'PUT hunts/leave/902');
  expect(await ids()).not.toContain(902);
});
