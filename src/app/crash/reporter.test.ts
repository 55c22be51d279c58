import { crashIssue, describeError, nativeDetails, scriptDetails } from './reporter';

it('tells who crashed when and where, without the secrets that stood in the error', () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 2, 3, 4, 5) });
  const error = new TypeError('No answer from users/profile?JSESSIONID=4711');
  error.stack = 'TypeError\n    at map';

  const script = crashIssue({ kind: 'SCRIPT', userId: false, details: scriptDetails(error) });
  expect(script.title).toMatch(/^SCRIPT BUG for user: false, [\d.]* ?at 2027-01-02 03:04:05$/);
  expect(script.body).toBe(
    'UserID: false, - Native error\n\nMessage:\nNo answer from users/profile?JSESSIONID=***' +
      '\n\nStack:\nTypeError\n    at map',
  );
  expect(script.labels).toEqual(['bug', 'android']);

  const native = crashIssue({ kind: 'NATIVE', userId: 12, details: nativeDetails('out of "RAM"') });
  expect(native.body).toBe('UserID: 12, - Native error\n\nMessage:\n"out of \\"RAM\\""');
});

it('describes whatever was thrown', () => {
  const error = new RangeError('Too far');
  expect(JSON.parse(describeError(error))).toMatchObject({
    name: 'RangeError',
    message: 'Too far',
  });
  expect(describeError({ code: 3 })).toBe('{"code":3}');
  expect(describeError(undefined)).toBe('undefined');
});
