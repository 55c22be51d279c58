/*
 * Checks, for each platform and permission answer, whether `getGaleryPhotos` hands over photos,
 * what it returns, and whether the settings dialog is offered. Permissions, library and platform
 * are mocks.
 */
import { permissions } from '../../platform/permissions';
import type { PermissionAnswer } from '../../platform/permissions.types';
import { photoLibrary } from '../../platform/photoLibrary';
import { platformName } from '../../platform/platformName';
import { ConfirmationModalNew } from '../ConfirmationModalNew';
import { getGaleryPhotos } from './getGaleryPhotos';

jest.mock('../../platform/permissions');
jest.mock('../../platform/photoLibrary');
jest.mock('../../platform/platformName');

const found = [{ node: { image: { uri: 'file://dog' } } }];
const offer = jest.spyOn(ConfirmationModalNew, 'show');

// Clearing forgets the counted calls of the dialog, which would otherwise add up from row to row.
beforeEach(() => {
  offer.mockClear();
  jest.mocked(photoLibrary.newest).mockResolvedValue(found);
});

type Outcome = { mayRead: boolean; offersSettings: boolean };
const reads: Outcome = { mayRead: true, offersSettings: false };
const explains: Outcome = { mayRead: false, offersSettings: true };
const keepsQuiet: Outcome = { mayRead: false, offersSettings: false };

// Android reads on 'granted' alone. On an iPhone just 'blocked' stops the reading, because the
// system itself asks while the library is read.
test.each<['android' | 'ios', PermissionAnswer, Outcome]>([
  ['android', 'granted', reads],
  ['android', 'denied', explains],
  ['android', 'blocked', explains],
  ['android', 'limited', keepsQuiet],
  ['android', 'unavailable', keepsQuiet],
  ['ios', 'granted', reads],
  ['ios', 'denied', reads],
  ['ios', 'limited', reads],
  ['ios', 'blocked', explains],
])('%s, photos %s', async (platform, answer, { mayRead, offersSettings }) => {
  // Android's path calls `request` and the iPhone's calls `check`, so both get the same answer.
  jest.mocked(platformName).mockReturnValue(platform);
  jest.mocked(permissions.request).mockResolvedValue(answer);
  jest.mocked(permissions.check).mockResolvedValue(answer);
  const receive = jest.fn();

  expect(await getGaleryPhotos(receive)).toBe(mayRead);
  // The iPhone's path returns true without waiting for the read; the mocked library answers soon
  // enough for `receive` to have been called here.
  expect(receive.mock.calls).toEqual(mayRead ? [[found]] : []);
  expect(offer).toHaveBeenCalledTimes(offersSettings ? 1 : 0);
});

// The first failure is caught around the read itself, the second by the `catch` at the end of
// `getGaleryPhotos`.
test('a library that cannot be read is no success, and never throws', async () => {
  jest.mocked(platformName).mockReturnValue('android');
  jest.mocked(permissions.request).mockResolvedValue('granted');
  jest.mocked(photoLibrary.newest).mockRejectedValue(new Error('locked'));
  expect(await getGaleryPhotos(jest.fn())).toBe(false);

  jest.mocked(permissions.request).mockRejectedValue(new Error('no activity'));
  expect(await getGaleryPhotos(jest.fn())).toBe(false);
});
