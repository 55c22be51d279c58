import { note } from '../../api/note';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import { pictureEditor } from '../../platform/pictureEditor';
import { platformName } from '../../platform/platformName';

/** In bytes; smaller pictures are sent as they are. */
export const IMAGE_MAX_SIZE = 2_000_000;

const SMALLEST_SCALE = 0.75;
/** A picture whose long side is shorter keeps its pixels. */
const LARGE_SIDE = 2000;

const qualityFor = (size: number) => {
  if (size > 15_000_000) return 75;
  if (size > 10_000_000) return 85;
  return size > 5_000_000 ? 95 : 100;
};

const scaleFor = (size: number, width: number, height: number) => {
  if (width !== height && Math.max(width, height) < LARGE_SIDE) return 1;
  return Math.round(Math.max(IMAGE_MAX_SIZE / size, SMALLEST_SCALE) * 100) / 100;
};

type Known = Pick<PhotoAsset, 'extension'> & { size: number; width: number; height: number };

/** The box and the JPEG quality that bring a large picture to a size fit for sending. */
const shrinking = ({ size, width, height, extension }: Known) => {
  const isIphone = platformName() === 'ios';
  // The same picture takes far more room as a JPEG than in the iPhone's own format.
  const isDense = isIphone && /^hei[cf]$/i.test(extension ?? '');
  const scale = scaleFor(size, width, height) * (isDense ? 0.75 : 1);
  return {
    box: { width: width * scale, height: height * scale },
    quality: qualityFor(size) - (isIphone ? 5 : 0),
  };
};

const dimensions = async ({ uri, width, height }: PhotoAsset) =>
  width && height ? { width, height } : pictureEditor.pixelSize(uri);

const makeSmaller = async (photo: PhotoAsset): Promise<PhotoAsset> => {
  const size = photo.fileSize || (await pictureEditor.fileSize(photo.uri));
  if (!size || size < IMAGE_MAX_SIZE) return photo;
  const { width, height } = await dimensions(photo);
  if (!width || !height) return photo;

  const { box, quality } = shrinking({ size, width, height, extension: photo.extension });
  const smaller = await pictureEditor.resize(photo.uri, box, quality);
  if (!smaller.uri || (smaller.size ?? 0) > size) return photo;
  return { ...smaller, fileName: smaller.name, type: 'image/jpeg', oldUri: photo.uri };
};

/** A smaller JPEG copy of a large picture, else the picture itself. */
export const resizeImage = (photo: PhotoAsset): Promise<PhotoAsset> =>
  makeSmaller(photo).catch(error => {
    note('Resize error', error);
    return photo;
  });
