import { note } from '../../api/note';
import { pictureEditor } from '../../platform/pictureEditor';
import { IMAGE_MAX_SIZE, shrinking } from './shrinking';
import type { PhotoAsset } from './types';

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
