import { Linking } from 'react-native';
import { followLink } from './followLink';

it.each([
  ['phone', '+46 (70) 123-45 67', 'tel:+46701234567'],
  ['phone', '070 123 45 67', 'tel:0701234567'],
  ['mail', 'anna+dog@example.com', 'mailto:anna%2Bdog@example.com'],
  ['mail', 'a@example.com?bcc=all@example.com', 'mailto:a@example.com%3Fbcc%3Dall%40example.com'],
  ['url', 'https://example.com/a?b=c', 'https://example.com/a?b=c'],
] as const)('opens the %s %s as %s', (type, value, address) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  followLink({ type, value });
  expect(open).toHaveBeenLastCalledWith(address);
});
