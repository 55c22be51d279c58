/*
 * Follows push.token through a sign-out, a failed attempt to give the old address up and a
 * successful one. The mocks share one state object: the file mock sets and clears its mark, and
 * giving up changes its address.
 */
import { push } from './push';

/** What Android has: the mark of a phone without a user, and the address that it would give. */
const mockPhone = { isMarked: false, address: 'first' };
const mockGiveUp = jest.fn(async () => {
  mockPhone.address = 'second';
});

jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  getDevicePushTokenAsync: async () => ({ data: mockPhone.address }),
  // Wrapped in a function because jest lifts the mocks above the constants; mockGiveUp is read
  // only when called.
  unregisterForNotificationsAsync: () => mockGiveUp(),
}));
jest.mock('expo-task-manager', () => ({}));
jest.mock('expo-file-system/legacy', () => ({ documentDirectory: 'file:///' }));
jest.mock('expo-file-system', () => ({
  File: class {
    get exists() {
      return mockPhone.isMarked;
    }
    create() {
      mockPhone.isMarked = true;
    }
    delete() {
      mockPhone.isMarked = false;
    }
  },
}));

it('registers no address that a lost answer may have made useless', async () => {
  expect(await push.token()).toBe('first');
  await push.dropToken();
  expect(mockPhone.isMarked).toBe(true);

  // Replaces a single call, so the address stays 'first' and the next token has to try again.
  mockGiveUp.mockRejectedValueOnce(new Error('SERVICE_NOT_AVAILABLE'));
  await expect(push.token()).rejects.toThrow();
  // Alarms show again at once.
  expect(mockPhone.isMarked).toBe(false);
  expect(await push.token()).toBe('second');
  // Nothing is left to give up now, so the count stays at two: the failed call and the one that
  // worked.
  expect(await push.token()).toBe('second');
  expect(mockGiveUp).toHaveBeenCalledTimes(2);
});
