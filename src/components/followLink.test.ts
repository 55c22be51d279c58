/*
 * Tests the address that `followLink` hands to the phone for each type of link. `openURL` is
 * replaced, so nothing really opens.
 */
import { Linking } from 'react-native';
import { followLink } from './followLink';

it.each([
  ['phone', '+46 (70) 123-45 67', 'tel:+46701234567'],
  ['phone', '070 123 45 67', 'tel:0701234567'],
  ['mail', 'anna+dog@example.com', 'mailto:anna+dog@example.com'],
  ['mail', 'a@example.com?bcc=all@example.com', 'mailto:a@example.com%3Fbcc%3Dall%40example.com'],
  ['url', 'https://example.com/a?b=c', 'https://example.com/a?b=c'],
] as const)('opens the %s %s as %s', (type, value, address) => {
  // A "?" within a mail address must arrive encoded, or it would begin further fields such as
  // `bcc`.
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  followLink({ type, value });
  expect(open).toHaveBeenLastCalledWith(address);
});

it('begins a mail, and opens nothing but web pages', () => {
  // The spy may still hold calls from the rows above, which would spoil the count below.
  const open = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(undefined);
  followLink({ type: 'mail', value: 'a@example.com', subject: 'Cancel & pay', text: 'A\nB' });
  expect(open).toHaveBeenLastCalledWith(
    'mailto:a@example.com?subject=Cancel%20%26%20pay&body=A%0AB',
  );
  followLink({ type: 'url', value: 'javascript:alert(1)' });
  expect(open).toHaveBeenCalledTimes(1);
});
