/*
 * Checks that switching off the dogs' sharing stays with the contact it was begun for, even when
 * another one is opened meanwhile, and that the failure message then names him.
 */
import { answering, signedIn } from '../app/testKit';
import { showFailure } from '../components/toast';
import type { ContactRecord } from './records';
import { setActiveContact } from './setters';
import { contactPeer, shareWith } from './sharing';

jest.mock('../components/toast');

it('ends what a contact sees and commands, though another one is open by then, and says whose failed', async () => {
  // The trackers that each account may command. Ending 71 for account 5 empties his list, so the
  // second look finds none left and the sharing request may follow.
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
  const eva = { id: 9, contact_user_id: 5, name: 'Eva' } as ContactRecord;
  let isInFront = true;
  const peer = contactPeer(eva, () => isInFront);
  store.dispatch(setActiveContact(eva));
  // Not awaited yet, so that the next two lines change the open contact and the screen while the
  // step is under way.
  const switching = store.dispatch(shareWith(peer, 'dogs_sharing', false));
  store.dispatch(setActiveContact({ ...eva, contact_user_id: 6 }));
  isInFront = false;
  await switching;
  expect(ended).toHaveBeenCalledTimes(1);
  expect(requests.map(({ call }) => call)).toContainEqual(expect.stringMatching(/^P\w+ contacts/));
  expect(showFailure).toHaveBeenCalledWith(
    'contacts.errorMessage',
    expect.objectContaining({ about: 'Eva' }),
  );
});
