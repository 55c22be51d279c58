/*
 * Pins down the exact text a code carries and which texts are read back. Ids come out as strings
 * even when written as numbers, while ids with other characters, unlisted types and text that
 * isn't a JSON record give undefined.
 */
import { readPayload, writePayload } from './qrPayload';

it('writes what older apps read, to the letter', () => {
  expect(writePayload('user', 57)).toBe('{"id": "57", "type": "user"}');
});

it.each([
  ['{"id": "57", "type": "user"}', { id: '57', type: 'user' }],
  ['{"id":9,"type":"team"}', { id: '9', type: 'team' }],
  ['{"id": "57/../1", "type": "user"}', undefined],
  ['{"id": 5.5, "type": "user"}', undefined],
  ['{"id": "", "type": "user"}', undefined],
  ['{"id": "57"}', undefined],
  ['{"id": "57", "type": "toString"}', undefined],
  ['57', undefined],
  ['null', undefined],
  ['https://example.com', undefined],
])('reads %s', (code, payload) => {
  expect(readPayload(code)).toEqual(payload);
});
