/*
 * Picks one photo from the library, turns down files that are too large and scales wide pictures
 * down.
 */
import type { PhotoAsset } from '../../components/photos';
import { camera } from '../../platform/camera';
import { pictureEditor } from '../../platform/pictureEditor';

/** In bytes. */
const LARGEST = 15_000_000;
const WIDEST = 2000;
const QUALITY = 60;

const narrow = async (photo: PhotoAsset): Promise<PhotoAsset> => {
  const { uri, width = 0, height = 0 } = photo;
  if (width <= WIDEST) return photo;
  // Keeps the proportions: 4000 by 3000 becomes 2000 by 1500.
  const box = { width: WIDEST, height: (height * WIDEST) / width };
  const smaller = await pictureEditor.resize(uri, box, QUALITY);
  return { ...smaller, fileName: smaller.name };
};

/** A photo from the library, no wider than it takes to read it. */
export const pickLicence = async (): Promise<PhotoAsset | 'tooLarge' | undefined> => {
  const answer = await camera.pickPhoto({ quality: QUALITY / 100 });
  if (!('assets' in answer)) return;
  const [photo] = answer.assets;
  // A photo without a known size counts as 0 bytes and passes.
  if ((photo.fileSize ?? 0) > LARGEST) return 'tooLarge';
  // If resizing fails, the photo is used as picked.
  return narrow(photo).catch(() => photo);
};
