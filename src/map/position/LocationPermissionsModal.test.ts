/*
 * Checks the text key chosen for each way in which the phone can withhold its position, with and
 * without the wish for tracking in the background.
 */
import { missingPermission } from './LocationPermissionsModal';

const [DENIED, ALWAYS, IN_USE] = [2, 3, 4];

it.each([
  ['the phone locates nobody', ALWAYS, { enabled: false }, true, 'enableLocation'],
  ['refused', DENIED, {}, true, 'enableLocation'],
  ['only while open, wanted always', IN_USE, {}, true, 'allowAllTheTime'],
  ['only roughly', IN_USE, { accuracyAuthorization: 1 }, false, 'perciseLocation'],
  ['always, but roughly', ALWAYS, { accuracyAuthorization: 1 }, true, 'perciseLocation'],
])('names what the phone withholds: %s', (_what, status, rest, inBackground, expected) => {
  // Apart from the status, the phone withholds nothing unless `rest` overrides it.
  const provider = { status, enabled: true, accuracyAuthorization: 0, ...rest };
  expect(missingPermission(provider, inBackground)).toBe(expected);
});
