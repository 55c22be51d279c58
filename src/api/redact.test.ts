import { redact } from './redact';

test.each([
  [
    'an address',
    'https://x.se/pois?JSESSIONID=js-1&time=5',
    'https://x.se/pois?JSESSIONID=***&time=5',
  ],
  [
    'an address with a mailed code',
    'https://x.se/users/validate?email=a@b.se&code=AB12 https://x.se/users/reset-password/AB12',
    'https://x.se/users/validate?email=a@b.se&code=*** https://x.se/users/reset-password/***',
  ],
  ['a cookie header', 'Cookie: PHPSESSID=php-1; a=1', 'Cookie: PHPSESSID=***; a=1'],
  ['a body', '{"email":"a@b.se","password":"se,cr et"}', '{"email":"a@b.se","password":"***"}'],
  [
    'text inside text',
    '{"sent":"{\\"token\\":\\"abc\\",\\"id\\":1}"}',
    '{"sent":"{\\"token\\":\\"***\\",\\"id\\":1}"}',
  ],
  [
    'a login reply',
    '{"id":1,"PHPSESSID":"php-1","JSESSIONID":"js-1"}',
    '{"id":1,"PHPSESSID":"***","JSESSIONID":"***"}',
  ],
  ['an escaped quote', '{"password":"a\\"b","id":1}', '{"password":"***","id":1}'],
  ['a number', '{"token":123,"id":1}', '{"token":"***","id":1}'],
  ['a text cut short', '{"newPassword":"abc', '{"newPassword":"***"'],
  [
    'a key of an outside service',
    'https://x/ipgeo?apiKey=k1&ip=1.2.3.4',
    'https://x/ipgeo?apiKey=***&ip=1.2.3.4',
  ],
  ['nothing secret', '{"url":"https://x/hunts/4"}', '{"url":"https://x/hunts/4"}'],
  // A pattern that starts anew at each character would take minutes here.
  ['a long text', 'a-\\'.repeat(200_000), 'a-\\'.repeat(200_000)],
  ['a compass', '{"showCompass":true}', '{"showCompass":true}'],
])('takes the secret out of %s', (_what, text, expected) => {
  expect(redact(text)).toBe(expected);
});
