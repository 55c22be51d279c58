/** @jest-environment node */
import { type Answer, start } from '../testKit';

/**
 * Accounts of the demo data. The first leads team 601, with Karin and Olle as members; Anna starts
 * with an open invitation to it, and Erik has no tie to it.
 */
const [demo, karin, olle, anna, erik] = [1001, 1002, 1003, 1005, 1006];

type Ground = { id: number; name: string; area: string; subAreas: Ground[] };

/**
 * Entries without a name give undefined instead of failing, which a test below relies on.
 */
const names = (answer: Answer) => (answer.data as { name: string }[]).map(({ name }) => name);

it('says why an invitation does not go out', async () => {
  const { ask } = start();
  const invite = async (email: string, phone: string, teamId: unknown = 601, userId = demo) => {
    // The plus of a number goes in unencoded, as the app sends it, so the case with +46701231002
    // also covers its repair in send.
    const call = `GET team/send-invite?email=${email}&phone=${phone}&teamId=${teamId}`;
    return (await ask(userId, call)).status;
  };
  const cases: [expected: number, ...sent: Parameters<typeof invite>][] = [
    [401, 'nobody', ''],
    [402, '', '0701234567'],
    [403, 'new@example.com', '', 'undefined'],
    [404, 'new@example.com', '', 999],
    [405, 'new@example.com', '', 601, karin],
    [406, 'lars@example.com', ''],
    [407, '', '+46701231002'],
    [408, 'anna@example.com', ''],
    [409, '', ''],
    [200, 'new@example.com', '0701234567'],
    [406, 'new@example.com', ''],
    [200, '', '+46701231006'],
    [408, 'erik@example.com', ''],
    [200, '', '46709998877'],
  ];
  // What was sent stands on both sides, so that a failure shows which case it was.
  for (const [expected, ...sent] of cases)
    expect([sent, await invite(...sent)]).toEqual([sent, expected]);
  // Two invitations from the demo data, then one for each 200 above, in the order of sending.
  // Where email and number were both sent, the email was kept; refused ones left nothing.
  expect(names(await ask(demo, 'GET team/pending/601'))).toEqual([
    'Anna Lind',
    'lars@example.com',
    'new@example.com',
    'Erik Norberg',
    '46709998877',
  ]);
});

it('an invitation reaches the invited one, who joins and leaves; the leader stays', async () => {
  const { ask, told } = start();
  await ask(demo, 'GET team/send-invite?email=erik@example.com&phone=&teamId=601');
  // Emptying the log here lets the next check on told see only what happens afterwards.
  expect(told.splice(0)).toContain(`${erik} getTeamInvites`);
  const [{ id }] = (await ask(erik, 'GET team/invites')).data as { id: number }[];
  // Erik hasn't accepted yet; the open invitation alone lets him see the three members.
  expect(names(await ask(erik, 'GET team/601/users'))).toHaveLength(3);
  // The invitation isn't Olle's. A bad request comes back as a text with 400 in it, not as an
  // object with a status.
  expect(await ask(olle, `PUT team/accept-invite/${id}`)).toMatch(/400/);
  expect(await ask(erik, `PUT team/accept-invite/${id}`)).toMatchObject({ status: 200 });
  expect(told.splice(0)).toEqual(
    expect.arrayContaining([`${demo} getTeamMembers`, `${erik} getTeamMembers`]),
  );
  // A team joined since the start goes to the end of the list.
  expect(names(await ask(erik, 'GET team')).at(-1)).toBe('Orsa hunting team');
  expect((await ask(erik, 'GET team/invites')).data).toEqual([]);

  // A member can't remove another one, and the leader can't remove himself.
  for (const [userId, memberId] of [
    [erik, karin],
    [demo, demo],
  ])
    expect(await ask(userId, `DELETE team/601/user/${memberId}`)).toMatch(/400/);
  for (const [userId, memberId] of [
    [erik, erik],
    [demo, karin],
  ])
    expect(await ask(userId, `DELETE team/601/user/${memberId}`)).toMatchObject({ status: 200 });
  // She is no longer in the team when it is told, so this message has to reach her separately.
  expect(told).toContain(`${karin} getTeams`);
  // Joining by code settles the open invitation from the demo data, hence the empty list in the
  // next check.
  expect(await ask(anna, 'POST team/join/601')).toMatchObject({ status: 200 });
  expect((await ask(anna, 'GET team/invites')).data).toEqual([]);
  expect(await ask(demo, `DELETE team/601/user/${anna}`)).toMatchObject({ status: 200 });
  expect(names(await ask(demo, 'GET team/601/users'))).toEqual(['Demo Hunter', 'Olle Berg']);
  // Removed, and neither guest nor invited, she has lost sight of the team.
  expect(await ask(karin, 'GET team/601/users')).toMatch(/400/);
});

it('only the leader takes back an invitation, renames the team and deletes it', async () => {
  const { ask, told } = start();
  // Karin is a member of team 601, which isn't enough for these calls.
  for (const call of ['DELETE team/invite/652', 'DELETE team/email-invite/653', 'DELETE team/601'])
    expect(await ask(karin, call)).toMatch(/400/);
  // The reply lists the invitations that the leader himself has received. Those carry team_name
  // and no name, so a single undefined stands for one remaining invitation.
  expect(names(await ask(demo, 'DELETE team/invite/652'))).toEqual([undefined]);
  expect(told.splice(0)).toContain(`${anna} getTeamInvites`);
  await ask(demo, 'DELETE team/email-invite/653');
  expect((await ask(demo, 'GET team/pending/601')).data).toEqual([]);
  await ask(demo, 'PUT team/601', { form: { name: 'Late team' } });
  expect(names(await ask(karin, 'GET team'))[0]).toBe('Late team');
  expect(names(await ask(demo, 'DELETE team/601'))).not.toContain('Late team');
  expect(told).toContain(`${karin} getTeams`);
});

it('a team gets a copy of a ground with all that lies in it, and tags from its members alone', async () => {
  const { ask, told } = start();
  // This route answers with the bare array instead of wrapping it in data, hence the cast.
  const own = (await ask(demo, 'GET geofences?teamId=0')) as never as Ground[];
  const [{ name, area, subAreas }] = own;
  // The ids name the parts inside the ground that are to be copied along.
  const subAreasIds = JSON.stringify(subAreas.map(({ id }) => id));
  const form = { name, coordinates: area, color: '#000000', teamId: '605', subAreasIds };
  expect(await ask(karin, 'POST geofences/create', { form })).toMatchObject({ status: 403 });
  expect(await ask(demo, 'POST geofences/create', { form })).toMatchObject({ status: 200 });
  const [copy] = (await ask(demo, 'GET geofences?teamId=605')) as never as Ground[];
  expect(copy).toMatchObject({ area, subAreas: subAreas.map(part => ({ name: part.name })) });
  // The leader's own grounds are as before: the team got a copy, nothing was moved.
  expect(await ask(demo, 'GET geofences?teamId=0')).toEqual(own);

  const found = await ask(demo, `GET pois?area=${encodeURIComponent(area)}`);
  expect(names(found)).toEqual(expect.arrayContaining(['7', 'Moose bull']));
  expect(names(found)).not.toContain('Badgers');
  const poi = JSON.stringify((found.data as object[])[1]);
  const send = (userId: number, more = {}) =>
    ask(userId, 'POST pois', { form: { poi, teamId: '601', ...more } });
  expect(await send(erik)).toEqual({ status: 403 });
  // Cleared in place, because told must remain the array that the backend writes to.
  told.length = 0;
  for (const check of [{}, { check: 'true' }])
    expect(await send(karin, check)).toMatchObject({ status: 200, data: { user_id: karin } });
  // Two requests got the same answer, with and without check, yet the members were told just once.
  expect(told).toEqual([demo, karin, olle].map(id => `${id} getPois`));
  expect(names(await ask(olle, 'GET pois?teamId=601'))).toEqual([
    'Lake tower',
    'Birch stand',
    '12',
  ]);
  // For an outsider, reading gives an empty list, whereas adding a tag gave 403.
  expect((await ask(erik, 'GET pois?teamId=601')).data).toEqual([]);
});

it('a ground stays while a hunt is ahead; a member ends only his own part in it', async () => {
  const { ask, told } = start();
  const cancel = async (userId: number, query = '') =>
    ask(userId, `DELETE hunts/cancel/team/601${query}`);
  const hunters = async () => names(await ask(demo, 'GET hunts/users/902'));
  // The ground is refused as long as hunt 902 lies ahead; the same call succeeds at the end of the
  // test.
  expect(await ask(demo, 'DELETE geofences/705')).toMatchObject({ status: 403 });
  // Without a userId the call means the whole hunt, which Karin can't cancel. With her own id it
  // takes only her out.
  expect(await cancel(karin)).toMatch(/400/);
  expect(await hunters()).toEqual(['Demo Hunter', 'Karin Holm']);
  expect(await cancel(karin, `?userId=${karin}`)).toMatchObject({ status: 200 });
  expect(await hunters()).toEqual(['Demo Hunter']);
  await cancel(demo);
  expect(await ask(demo, 'DELETE geofences/705')).toMatchObject({ status: 200 });
  expect(told).toContain(`${karin} getHunts`);
});

it('whoever joins a hunt is a guest of its team until the hunt is over', async () => {
  const { ask, told } = start();
  const shared = async () => names(await ask(anna, 'GET team/shared'));
  const join = async (call: string) => (await ask(anna, `POST ${call}?userId=${anna}`)).status;
  // The elements are awaited from left to right, so the third call repeats the second and gets
  // 403.
  expect([await join('hunt/902'), await join('hunt/903'), await join('hunt/903')]).toEqual([
    404, 200, 403,
  ]);
  // Having joined through the other route doesn't count here: the first call still gets 200, and
  // its repeat gets 403.
  expect([await join('hunts/join/903'), await join('hunts/join/903')]).toEqual([200, 403]);
  expect(await shared()).toEqual(['Bear week']);
  // Cancelling the hunts of team 603 ends Anna's time as a guest, so the team leaves her shared
  // list.
  await ask(erik, 'DELETE hunts/cancel/team/603');
  expect(await shared()).toEqual([]);
  expect(told).toContain(`${anna} resetPublicHunt`);
});
