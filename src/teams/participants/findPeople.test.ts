/*
 * Runs `findPeople` in a signed-in store against a prepared reply to the user search, and checks
 * both the finding and whether the search was asked at all. The insiders are one member and one
 * invited person, so that either refusal can occur.
 */
import { answering, signedIn } from '../../app/testKit';
import { findPeople } from './findPeople';
import { insidersOf } from './insiders';

/**
 * Anna's account is 11. Olle's is 12, while 99 is only the id of his invitation.
 */
const insiders = insidersOf({
  members: [{ id: 11, name: 'Anna', email: 'anna@example.com', phone: '+46701231111' }],
  pending: [{ id: 99, user_id: 12, name: 'Olle', email: 'olle@example.com' }],
});
const user = (id: number) => ({ id, name: 'Karin', email: 'k@example.com', phone: '+46701234567' });

it.each([
  ['forest', undefined, { error: 'manageHunters.error.inputInvalid' }],
  ['12345', undefined, { error: 'manageHunters.error.phoneInvalid' }],
  ['Anna@example.com ', undefined, { error: 'manageHunters.error.userIsMember' }],
  ['46 70 123 11 11', undefined, { error: 'manageHunters.error.userIsMember' }],
  ['olle@example.com', undefined, { error: 'manageHunters.error.userIsInvited' }],
  ['olles.other@example.com', [user(12)], { error: 'manageHunters.error.userIsInvited' }],
  ['new@example.com', new Error('timeout'), { error: 'contacts.errorMessage' }],
  ['new@example.com', 'Bad Gateway', { error: 'contacts.errorMessage' }],
  ['new@example.com', [], { stranger: { email: 'new@example.com', phone: '' } }],
  ['46 70 765 43 21', [], { stranger: { user_id: '46707654321', phone: '46707654321' } }],
  // A number without its country's code can only find an account.
  ['0701234567', [], { error: 'manageHunters.error.phoneInvalid' }],
  ['0701234567', [user(13)], { people: [{ user_id: 13, phone: '' }] }],
  ['0701234567', [{ ...user(13), email: '' }], { people: [{ phone: '+46701234567' }] }],
  ['46701234567', [user(13)], { people: [{ user_id: 13, phone: '+46701234567' }] }],
  ['k@example.com', [user(13)], { people: [{ user_id: 13, phone: '', email: 'k@example.com' }] }],
])('looks for "%s"', async (typed, found, finding) => {
  const reply = Array.isArray(found) ? { status: 200, data: found } : found;
  const { asked } = answering({ 'POST users/search': reply });
  expect(await signedIn().dispatch(findPeople(typed, insiders))).toMatchObject(finding);
  // An empty array is truthy, so a search that finds nobody still counts as one request.
  expect(asked()).toHaveLength(found ? 1 : 0);
});

// A successful reply without data must lead to an invitation as a guest, not to the error message
// of a failed request.
it('takes a reply without users for nobody', async () => {
  answering({ 'POST users/search': { status: 200 } });
  const finding = signedIn().dispatch(findPeople('new@example.com', insiders));
  expect(await finding).toHaveProperty('stranger');
});
