/** @jest-environment node */
import { start } from './testKit';

const [DEMO, KARIN, OLLE, ERIK] = [1001, 1002, 1003, 1006];
const [KOPPANGEN, LONG_LAKE] = [901, 902];
const BELLA = 101;

/** Whether somebody sees the demo user, and sees and may command his dog. */
const watch = ({ ask, model }: ReturnType<typeof start>, userId: number) => {
  model.phoneFixes.set(DEMO, { coords: { latitude: 61.3, longitude: 14.6 } });
  return async () => {
    const works = async (call: string) =>
      (await ask(userId, call, { body: { setting: 'low_battery_alarm', value: 1 } })).status ===
      200;
    // Three digits: his position, his dog, commands to the dog. So '110' means seeing both but
    // commanding nothing; the last digit is 1 only if both the alarm and the sync call answer 200.
    return [
      await works('GET history/user/1001?from=2027-01-01&to=2027-01-02&interval=5'),
      await works(`GET devices/${BELLA}`),
      (await works(`PUT devices/alarms/${BELLA}`)) && (await works(`POST devices/sync/${BELLA}`)),
    ]
      .map(Number)
      .join('');
  };
};

const switchOf = (kind: string, value: number) => ({ body: { setting: `${kind}_sharing`, value } });

it('a contact sees and commands what he is let, and nothing once he is none', async () => {
  const backend = start();
  const { ask } = backend;
  const karin = watch(backend, KARIN);
  // A hunt of both that is still under way would show him to her again as soon as they are no
  // contacts, and the last check would fail.
  await ask(KARIN, `POST hunts/end/${KOPPANGEN}`);
  expect(await karin()).toBe('110');
  await ask(DEMO, `GET sharing/admin/start/${BELLA}/${KARIN}`);
  await ask(DEMO, `PUT contacts/share/${KARIN}`, switchOf('user', 0));
  expect(await karin()).toBe('011');
  // This has to take back the right to Bella as well, because `mayChange` accepts a user in
  // `tracker.admins` without looking for a contact.
  await ask(KARIN, `DELETE contacts/${DEMO}`);
  expect(await karin()).toBe('000');
});

it('the members of a group see and command what each of them lets them', async () => {
  const backend = start();
  const { ask } = backend;
  // Leaves the group as the only way for Olle to see anything.
  await ask(DEMO, `DELETE contacts/${OLLE}`);
  const olle = watch(backend, OLLE);
  expect(await olle()).toBe('000');
  await ask(DEMO, 'PUT contacts/group/share/member/801', switchOf('group_user', 1));
  expect(await olle()).toBe('100');
  await ask(DEMO, 'PUT contacts/group/share/member/801', switchOf('group_dogs', 1));
  expect(await olle()).toBe('110');
  await ask(DEMO, `GET sharing/admin/group/start/${BELLA}/801`);
  expect(await olle()).toBe('111');
  await ask(DEMO, 'DELETE contacts/leave-group/801');
  expect(await olle()).toBe('000');
});

it('who hunts together sees each other until the hunt is over', async () => {
  const backend = start();
  const { ask } = backend;
  const erik = watch(backend, ERIK);
  await ask(DEMO, 'DELETE contacts/leave-group/802');
  await ask(ERIK, `POST hunts/join/${LONG_LAKE}`);
  expect(await erik()).toBe('000');
  await ask(DEMO, `POST hunts/start/${LONG_LAKE}`);
  // A hunt under way shows him and his dog whatever he lets contacts and groups see, but gives no
  // right to command, as `mayChange` doesn't look at hunts.
  expect(await erik()).toBe('110');
  await ask(DEMO, `POST hunts/end/${LONG_LAKE}`);
  expect(await erik()).toBe('000');
});
