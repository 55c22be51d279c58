/*
 * Removes a contact and a contact group while only the lists have scripted answers, so that a list
 * has to tell how the removal went.
 */
import { answering, signedIn } from '../app/testKit';
import { showOutcome } from '../components/toast';
import { endGroup } from './endGroup';
import type { ContactGroupRecord, ContactRecord } from './records';
import { removeContact } from './removeContact';

// The question is answered with yes at once; after a no, `removeContact` would stop before it
// sends or shows anything.
jest.mock('../components/ConfirmationModalNew', () => ({ ask: async () => true }));
jest.mock('../components/toast');

const karin = { id: 5, contact_user_id: 50, name: 'Karin' };
const group = { id: 7, user_id: 1, name: 'Elk week' };

const contacts = (...data: object[]) => ({
  'GET contacts': { contacts: [{ title: 'K', data }], ids: [] },
});

it.each([
  ['a contact', removeContact(karin as ContactRecord, 'data'), contacts(), contacts(karin)],
  [
    'a group',
    endGroup(group as ContactGroupRecord),
    { 'GET contacts/groups': { groups: [] } },
    { 'GET contacts/groups': { groups: [group] } },
  ],
])('removes %s and tells the truth when no answer comes', async (_, removal, gone, there) => {
  // The entry is missing from the list, still in it, or the list can't be read either, which must
  // not pass for success.
  for (const [answers, isDone] of [
    [gone, true],
    [there, false],
    [{}, false],
  ] as const) {
    answering(answers);
    await signedIn().dispatch(removal as ReturnType<typeof endGroup>);
    // The mock gathers calls over the whole loop, so only the last one belongs to this round.
    expect(jest.mocked(showOutcome).mock.lastCall?.[0]).toBe(isDone);
  }
});
