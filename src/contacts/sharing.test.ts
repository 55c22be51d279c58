import { answering, signedIn } from '../app/testKit';
import type { ContactRecord } from './records';
import { setActiveContact } from './setters';
import { contactPeer, shareWith } from './sharing';

it('ends what a contact sees and commands, though another one is open by then', async () => {
  const controlled: Record<string, number[]> = { 5: [71], 6: [72] };
  const ended = jest.fn(() => {
    controlled[5] = [];
    return { status: 200 };
  });
  const { requests } = answering({
    'GET sharing/admin/devices': ({ query }: { query: Record<string, string> }) => ({
      data: controlled[query.id],
    }),
    'GET sharing/admin/end/71/5': ended,
  });
  const store = signedIn({ id: 1 });
  const open = (contact_user_id: number) =>
    store.dispatch(setActiveContact({ id: 9, contact_user_id, name: 'Eva' } as ContactRecord));
  open(5);
  const switching = store.dispatch(shareWith(contactPeer(5), 'dogs_sharing', false));
  open(6);
  await switching;
  expect(ended).toHaveBeenCalledTimes(1);
  expect(requests.map(({ call }) => call)).toContainEqual(expect.stringMatching(/^P\w+ contacts/));
});
