/*
 * Runs `pickLicence` with a stubbed picker and resizer; the address of the result tells whether
 * the picture was resized.
 */
import { camera } from '../../platform/camera';
import { pictureEditor } from '../../platform/pictureEditor';
import { pickLicence } from './useLicencePhoto';

/**
 * At 1500 wide it needs no resizing, so each case changes only the detail it is about.
 */
const picked = { uri: 'blob:1', fileName: 'paper.jpg', width: 1500, height: 1000 };

// The first two cases sit on either side of the limit: 15,000,000 bytes pass, one more doesn't.
it.each([
  ['a large file as it is', { fileSize: 15_000_000 }, 'blob:1'],
  ['no larger one', { fileSize: 15_000_001 }, undefined],
  ['a wide picture made smaller', { width: 4000, height: 3000 }, 'blob:2'],
  ["an iPhone's own format as a JPEG", { fileName: 'IMG_1.HEIC' }, 'blob:2'],
])('takes %s', async (_case, details, uri) => {
  jest.spyOn(camera, 'pickPhoto').mockResolvedValue({ assets: [{ ...picked, ...details }] });
  const resize = jest.spyOn(pictureEditor, 'resize');
  resize.mockResolvedValue({ uri: 'blob:2', name: 'smaller.jpg' });
  const photo = await pickLicence();
  expect(photo === 'tooLarge' ? undefined : photo?.uri).toBe(uri);
  if (uri === 'blob:2')
    expect(resize).toHaveBeenCalledWith('blob:1', { width: 2000, height: expect.any(Number) }, 60);
});
