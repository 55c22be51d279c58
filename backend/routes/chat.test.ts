/** @jest-environment node */
import { start } from '../testKit';

/**
 * Ids of accounts in the demo data, which the tests use as the callers.
 */
const [DEMO, KARIN, OLLE, ANNA] = [1001, 1002, 1003, 1005];

it('carries a message to its conversation alone, and tells who has seen it', async () => {
  const { told, ask } = start();
  const page = async (userId: number, path: string) =>
    ((await ask(userId, `GET ${path}`)).data as { messages: { id: number }[] }).messages;

  // The word "false" is no number, so pageOf finds no anchor and answers the latest page, which is
  // empty here.
  const [last] = await page(DEMO, 'chat/user-v2/1005?id=false&type=new');
  expect(last).toBeUndefined();
  await ask(DEMO, 'POST chat/user/1005', { form: { message: ' Hello ' } });
  await ask(DEMO, 'POST chat/user/1005', { form: { message: 'Hello' } });
  // The author is left out when a message is told, so two messages from DEMO give two lines, both
  // for ANNA.
  expect(told).toEqual([`${ANNA} getChatMessages`, `${ANNA} getChatMessages`]);
  // Pages come newest first, hence `second` before `first`. The spaces around the first message
  // are kept as sent.
  const [second, first] = await page(ANNA, 'chat/user-v2/1001?id=false&type=new');
  expect(first).toMatchObject({ message: ' Hello ', name: 'Demo Hunter', seen: '0' });
  expect(await ask(ANNA, 'GET chat/badges')).toMatchObject({ data: { all: 2, user: 2, team: 0 } });

  await ask(ANNA, `POST chat/user/seen/${first.id}`);
  // An anchor one below the first id lets both messages through, as "new" means ids above the
  // anchor.
  expect(await page(DEMO, `chat/user-v2/1005?id=${first.id - 1}&type=new`)).toMatchObject([
    { id: second.id, seen_mine: false },
    { id: first.id, seen_mine: true },
  ]);
  // The anchor itself is left out, so only the message before it comes back.
  expect(await page(DEMO, `chat/user-v2/1005?id=${second.id}&type=old`)).toMatchObject([
    { id: first.id },
  ]);

  // OLLE is not in this direct chat, so he is refused before anybody asks who wrote the message.
  expect(await ask(OLLE, `DELETE chat/user/message/${first.id}`)).toMatchObject({ status: 403 });
  expect(await ask(ANNA, 'GET chat/team-v2/601?id=false&type=new')).toMatchObject({ status: 403 });
});

it('lets the owner of a group change it, and the others leave', async () => {
  const { ask } = start();
  const groupsOf = async (userId: number) =>
    ((await ask(userId, 'GET chat/group')).data as { name: string }[]).map(({ name }) => name);

  const { data: id } = await ask(DEMO, 'POST chat/group', { form: { name: 'Moose soup' } });
  // 'nobody' turns into NaN, matches no account and is dropped, while the two real ids are added.
  await ask(DEMO, `POST chat/group/add-user-bulk/${id}`, { body: [KARIN, OLLE, 'nobody'] });
  // KARIN is a member by now, so this refusal comes from the owner check and not from membership.
  expect(await ask(KARIN, `PATCH chat/group/${id}`, { body: { name: 'Mine' } })).toMatchObject({
    status: 403,
  });
  await ask(DEMO, `PATCH chat/group/${id}`, { body: { name: 'Elk soup' } });
  expect(await groupsOf(KARIN)).toContain('Elk soup');
  // Covers both ways out of a group: KARIN removes herself, and the owner removes OLLE.
  await ask(KARIN, `DELETE chat/group/${id}/remove-user/${KARIN}`);
  await ask(DEMO, `DELETE chat/group/${id}/remove-user/${OLLE}`);
  expect(await groupsOf(KARIN)).not.toContain('Elk soup');
  expect(await groupsOf(OLLE)).not.toContain('Elk soup');
  await ask(DEMO, `DELETE chat/group/${id}`);
  expect(await groupsOf(DEMO)).not.toContain('Elk soup');
});
