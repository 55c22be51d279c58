/*
 * Checks what `joinByCode` concludes when joining gets no answer and only a list can tell. The
 * last column is the screen it gives, undefined when the user isn't found to have joined.
 */
import { answering, signedIn } from '../../app/testKit';
import type { QrPayload } from '../qrPayload';
import { joinByCode } from './joinByCode';

/**
 * Account 1 is the signed-in user. Being a watcher counts as joined for a public hunt but not for
 * a private one.
 */
const hunters = (watcher: boolean) => ({ data: [{ id: 8, user_id: 1, watcher }] });
/**
 * The entry's id differs from the account's, so a comparison of the code's 5 with the wrong one
 * would fail.
 */
const contacts = (accepted: boolean) => ({
  contacts: [{ title: 'K', data: [{ id: 9, contact_user_id: 5, accepted }] }],
  ids: [5],
});

it.each<[QrPayload['type'], string, object, string | undefined]>([
  ['team', 'team', { data: [{ id: 5 }] }, 'Teams'],
  ['team', 'team', { data: [{ id: 6 }] }, undefined],
  ['group', 'contacts/groups', { groups: [{ id: 5 }] }, 'ContactGroups'],
  ['user', 'contacts', contacts(true), 'Contacts'],
  ['user', 'contacts', contacts(false), undefined],
  ['hunt_private', 'hunts/users/5', hunters(false), 'HuntsScreen'],
  ['hunt_private', 'hunts/users/5', hunters(true), undefined],
  ['hunt_public', 'hunts/users/5', hunters(true), 'HuntsScreen'],
])('when the answer to a code is lost, the list tells: %s', async (type, list, body, screen) => {
  answering({ [`GET ${list}`]: body });
  expect(await signedIn().dispatch(joinByCode({ type, id: '5' }))).toBe(screen);
});
