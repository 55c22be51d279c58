/** @jest-environment node */
import { type Answer, start } from '../testKit';
import { toPlace } from '../world/spot';

const [DEMO, KARIN, ANNA] = [1001, 1002, 1005];
const BELLA = 101;

/**
 * The data is nested: the outer one belongs to every row, the inner one holds the details that
 * only some types have.
 */
type Shown = {
  id: number;
  type: string;
  title?: string;
  body: string;
  data: { data?: { title?: string; inviteId?: number; requestId?: number } };
};

/**
 * Starts the kit and swaps the model's push for one that notes token and type, such as "phone
 * ALARM_BARK". Tests can then compare exactly which phones were reached, how often and in what
 * order.
 */
const begin = () => {
  const kit = start();
  const pushed: string[] = [];
  kit.model.push = ({ data }, token) => pushed.push(`${token} ${data?.type}`);
  // The token goes into both the form and the body, so the same helper serves for setting and for
  // deleting it.
  const tell = (userId: number, call: string, token: string) =>
    kit.ask(userId, call, { form: { token }, body: { token } });
  const list = async (userId = DEMO): Promise<Shown[]> =>
    ((await kit.ask(userId, 'GET user/notifications')) as Answer).data;
  const block = (value: string) =>
    kit.ask(DEMO, 'PUT users/update-setting', { body: { setting: 'block_notifications', value } });
  // The two calls together make one bark: the tests expect a single notification from each use of
  // this helper.
  const bark = () => {
    kit.model.live.bark(BELLA, null);
    kit.model.live.bark(BELLA, 60);
  };
  return { ...kit, pushed, tell, list, block, bark };
};

it('a bark reaches each phone of the dog’s owner, unless he has switched barking off', async () => {
  const { pushed, tell, list, block, bark } = begin();
  await tell(DEMO, 'POST users/set-device-token', 'phone');
  await tell(DEMO, 'POST users/set-device-token', 'browser');
  await tell(KARIN, 'POST users/set-device-token', 'karins');
  bark();
  // Two phones get a push, but the list below gains only one row, since rows are kept by user and
  // pushes go out by token. Karin's phone stays silent, as the dog isn't hers.
  expect(pushed).toEqual(['phone ALARM_BARK', 'browser ALARM_BARK']);
  expect(await list()).toMatchObject([
    { type: 'GENERAL', title: 'Dog barks' },
    { type: 'WELCOME' },
  ]);

  // The kind stands second in the value, so this also shows that the value is split at its commas.
  // The block works twice: the new bark is neither pushed nor stored, and the earlier one is
  // hidden from the list.
  await block('INFO,ALARM_BARK');
  bark();
  expect(pushed).toHaveLength(2);
  expect(await list()).toMatchObject([{ type: 'WELCOME' }]);

  await block('');
  await tell(DEMO, 'DELETE users/delete-device-token', 'phone');
  bark();
  expect(pushed.slice(2)).toEqual(['browser ALARM_BARK']);
  // The three are the welcome, the first bark, which was only hidden while blocked, and the latest
  // one. The bark during the block was never stored and doesn't come back.
  expect(await list()).toHaveLength(3);
});

/** Metres east and north of the middle of the hunt. */
const places = {
  yard: [980, -430],
  ground: [0, 0],
  hunt: [4000, 1000],
  lake: [-4500, 0],
  away: [0, 4000],
} as const;

it.each([
  ['yard', 'ground', 0, 'GEOFENCE_EXIT', 'notification.geofence.titleExit'],
  ['ground', 'yard', 1, undefined, undefined],
  ['ground', 'away', 1, 'GEOFENCE_EXIT', 'notification.huntingGround.title'],
  ['ground', 'away', 0, undefined, undefined],
  ['hunt', 'away', 1, 'GEOFENCE_EXIT', 'notification.huntingGround.title'],
  ['lake', 'away', 1, undefined, undefined],
] as const)(
  'from %s to %s with the ground’s alarm at %i: %s',
  async (from, to, alarm, push, key) => {
    const { model, pushed, tell, list } = begin();
    await tell(DEMO, 'POST users/set-device-token', 'phone');
    const bella = model.live.trackers.find(({ id }) => id === BELLA);
    Object.assign(bella?.settings ?? {}, { geofence_alarm: alarm });
    // The first step only puts the dog at its starting place and must cause no message; the move
    // to the second place is what is tested. A push from the first step would make the exact
    // comparison below fail.
    for (const name of [from, to]) {
      const [x, y] = places[name];
      const { latitude, longitude } = toPlace({ x, y });
      model.live.place(BELLA, latitude, longitude);
    }
    expect(pushed).toEqual(push ? [`phone ${push}`] : []);
    // The newest row comes first. Where nothing is expected, that is the welcome, which has no
    // details, so its title is undefined like the key in the table.
    expect((await list())[0].data.data?.title).toBe(key);
  },
);

it('shows what is not dismissed, and knows what was opened', async () => {
  const { ask, list, bark } = begin();
  bark();
  bark();
  const [last] = await list();
  await ask(DEMO, `PUT user/notifications/viewed/${last.id}`);
  // Opening a notification only marks it, and all three rows stay. Dismissing it, as in the next
  // step, takes it out of the list.
  expect(await list()).toMatchObject([{ viewed: 1 }, { viewed: 0 }, { viewed: 0 }]);
  await ask(DEMO, `PUT user/notifications/seen/${last.id}`);
  expect(await list()).toHaveLength(2);
  await ask(DEMO, 'PUT user/notifications/seen-all');
  expect(await list()).toEqual([]);
});

// Each case gives the way the invitation ends, the request that makes it, the user who ends it and
// the path for doing so, to which the invitation's id is added. The sender withdraws, whereas Anna
// accepts or declines.
it.each([
  [
    'withdrawn',
    'GET team/send-invite?email=anna@example.com&teamId=605',
    DEMO,
    'DELETE team/invite',
  ],
  ['accepted', 'POST hunts/send-invite/1005/HUNT', ANNA, 'PUT hunts/accept-invite'],
  ['declined', 'POST contacts/1005', ANNA, 'DELETE contacts/decline-request'],
])('an invitation leaves the list once it is %s: %s', async (_end, invite, by, end) => {
  const { ask, list } = begin();
  const form = { name: 'Long lake', team_id: '601', start: '2030-10-12', end: '2030-10-13' };
  // The hunt is created in all cases, but its id is used only where the path contains HUNT; the
  // other paths pass through replace unchanged.
  const hunt = (await ask(DEMO, 'POST hunts', { form })).data as { id: number };
  await ask(DEMO, invite.replace('HUNT', `${hunt.id}`));
  // The invitation is Anna's newest row. What she had before is set aside, and must be all that is
  // left at the end.
  const [{ data }, ...others] = await list(ANNA);
  // The details carry the id as inviteId or as requestId, depending on the kind of invitation.
  await ask(by, `${end}/${data.data?.inviteId ?? data.data?.requestId}`);
  expect(await list(ANNA)).toEqual(others);
});

it('his other phones hear of what he has dismissed on one', async () => {
  const { ask, told } = begin();
  // The welcome notification has the user's own id, so seen/1001 finds it without reading the list
  // first.
  for (const path of [`seen/${DEMO}`, 'seen-all']) {
    await ask(DEMO, `PUT user/notifications/${path}`);
    // Taking the messages out with splice empties the record, so the second round sees only its
    // own.
    expect(told.splice(0)).toEqual([`${DEMO} getNotifications`]);
  }
});
