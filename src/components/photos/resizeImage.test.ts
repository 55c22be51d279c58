/*
 * Checks when `resizeImage` makes a JPEG copy, with which measures and quality, and when it gives
 * back the original. The picture editor is a mock, so the tests look at the box and quality it is
 * asked for, not at real pixels.
 */
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import { pictureEditor } from '../../platform/pictureEditor';
import { platformName } from '../../platform/platformName';
import { resizeImage } from './resizeImage';

jest.mock('../../platform/pictureEditor');
jest.mock('../../platform/platformName');

const editor = jest.mocked(pictureEditor);
/**
 * `extension` decides whether a picture counts as HEIC. The `type` is the same for every photo
 * here, and the result must replace it with 'image/jpeg'.
 */
const photo = (fileSize: number, width: number, height: number, extension = 'jpg') => ({
  uri: 'file://original',
  fileSize,
  width,
  height,
  extension,
  type: 'image/heic',
});

// The reset also removes the mocks' answers, so failures arranged by one test don't leak into the
// next, and the defaults are set anew.
beforeEach(() => {
  jest.resetAllMocks();
  jest.mocked(platformName).mockReturnValue('android');
  editor.resize.mockResolvedValue({ uri: 'file://small', name: 'small.jpg', size: 900_000 });
});

test.each<[string, 'android' | 'ios', PhotoAsset, number, number, number]>([
  ['just large enough', 'android', photo(2_000_000, 4000, 3000), 4000, 3000, 100],
  ['a little too large', 'android', photo(2_500_000, 4000, 3000), 3200, 2400, 100],
  ['rounded scale', 'android', photo(2_649_007, 4000, 3000), 3000, 2250, 100],
  ['best quality to the limit', 'android', photo(5_000_000, 4000, 3000), 3000, 2250, 100],
  ['over the first limit', 'android', photo(5_000_001, 4000, 3000), 3000, 2250, 95],
  ['square', 'android', photo(12_000_000, 4000, 4000), 3000, 3000, 85],
  ['small square', 'android', photo(12_000_000, 1000, 1000), 750, 750, 85],
  ['very large', 'android', photo(15_000_001, 3000, 4000), 2250, 3000, 75],
  ['few pixels', 'android', photo(3_000_000, 1900, 1000), 1900, 1000, 100],
  ['few pixels, upright, iPhone', 'ios', photo(3_000_000, 1000, 1999), 1000, 1999, 95],
  ['iPhone format', 'ios', photo(2_100_000, 4032, 3024, 'HEIC'), 2872.8, 2154.6, 95],
  ['iPhone format, small', 'ios', photo(800_000, 4032, 3024, 'HEIC'), 3024, 2268, 95],
  ['iPhone format elsewhere', 'android', photo(2_100_000, 4000, 3000, 'heic'), 3800, 2850, 100],
])('%s', async (_, platform, original, width, height, quality) => {
  jest.mocked(platformName).mockReturnValue(platform);
  expect(await resizeImage(original)).toEqual({
    uri: 'file://small',
    name: 'small.jpg',
    fileName: 'small.jpg',
    size: 900_000,
    type: 'image/jpeg',
    oldUri: 'file://original',
  });
  const [uri, box, usedQuality] = editor.resize.mock.calls[0];
  expect([uri, usedQuality]).toEqual(['file://original', quality]);
  expect(box.width).toBeCloseTo(width);
  expect(box.height).toBeCloseTo(height);
});

// With just a `uri`, size and measures come from the editor, and the result matches the row with
// the same numbers above.
test('what the picture does not tell is read from its file', async () => {
  editor.fileSize.mockResolvedValue(2_500_000);
  editor.pixelSize.mockResolvedValue({ width: 4000, height: 3000 });
  await resizeImage({ uri: 'file://original' });
  expect(editor.resize).toHaveBeenCalledWith('file://original', { width: 3200, height: 2400 }, 100);
});

// `toBe` demands the very same object, not an equal one. The larger copy exceeds the original by a
// single byte, which is enough to reject it for a JPEG.
test.each<[string, PhotoAsset, () => void]>([
  ['a small picture', photo(1_999_999, 4000, 3000), () => undefined],
  [
    'a file that cannot be read',
    { uri: 'file://original' },
    () => editor.fileSize.mockRejectedValue(new Error('gone')),
  ],
  [
    'a picture that cannot be re-encoded',
    photo(3_000_000, 4000, 3000),
    () => editor.resize.mockRejectedValue(new Error('no memory')),
  ],
  [
    'a copy that came out larger',
    photo(3_000_000, 4000, 3000),
    () => editor.resize.mockResolvedValue({ uri: 'file://big', size: 3_000_001 }),
  ],
])('%s stays as it is', async (_, original, arrange) => {
  // Runs after `beforeEach`, so it overrides the default answers.
  arrange();
  expect(await resizeImage(original)).toBe(original);
});
