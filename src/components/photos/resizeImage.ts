import { note } from '../../api/note';
import type { PhotoAsset } from '../../platform/photoLibrary.types';
import { pictureEditor } from '../../platform/pictureEditor';
import { platformName } from '../../platform/platformName';

/** The largest size in bytes that is sent as it is, if others can show the picture. */
export const IMAGE_MAX_SIZE = 2_000_000;

const SMALLEST_SCALE = 0.75;
/** A picture whose long side is shorter keeps its number of pixels. */
const LARGE_SIDE = 2000;

const qualityFor = (size: number) => {
  if (size > 15_000_000) return 75;
  if (size > 10_000_000) return 85;
  return size > 5_000_000 ? 95 : 100;
};

/** True for the format of an iPhone's camera, which most other phones and browsers don't show. */
export const isHeic = ({ extension, fileName = '' }: PhotoAsset) =>
  /hei[cf]$/i.test(extension ?? fileName);

const scaleFor = (size: number, width: number, height: number) => {
  if (size < IMAGE_MAX_SIZE) return 1;
  if (width !== height && Math.max(width, height) < LARGE_SIDE) return 1;
  return Math.round(Math.max(IMAGE_MAX_SIZE / size, SMALLEST_SCALE) * 100) / 100;
};

type Known = PhotoAsset & { size: number; width: number; height: number };

/** The measures and the JPEG quality that make a large picture small enough to send. */
const shrinking = (photo: Known) => {
  const { size, width, height } = photo;
  const isIphone = platformName() === 'ios';
  // An iPhone's format holds the same picture in far fewer bytes than a JPEG.
  const scale = scaleFor(size, width, height) * (isIphone && isHeic(photo) ? 0.75 : 1);
  return {
    box: { width: width * scale, height: height * scale },
    quality: qualityFor(size) - (isIphone ? 5 : 0),
  };
};

const dimensions = async ({ uri, width, height }: PhotoAsset) =>
  width && height ? { width, height } : pictureEditor.pixelSize(uri);

const makeSmaller = async (photo: PhotoAsset): Promise<PhotoAsset> => {
  const size = photo.fileSize || (await pictureEditor.fileSize(photo.uri));
  const mustConvert = isHeic(photo);
  if (!size || (size < IMAGE_MAX_SIZE && !mustConvert)) return photo;
  const { width, height } = await dimensions(photo);
  if (!width || !height) return photo;

  const { box, quality } = shrinking({ ...photo, size, width, height });
  const smaller = await pictureEditor.resize(photo.uri, box, quality);
  if (!smaller.uri || ((smaller.size ?? 0) > size && !mustConvert)) return photo;
  return { ...smaller, fileName: smaller.name, type: 'image/jpeg', oldUri: photo.uri };
};

/** Gives a JPEG copy of a picture that is large or that few could see, else the picture itself. */
export const resizeImage = (photo: PhotoAsset): Promise<PhotoAsset> =>
  makeSmaller(photo).catch(error => {
    note('Resize error', error);
    return photo;
  });
