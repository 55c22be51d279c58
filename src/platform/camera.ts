import {
  getPendingResultAsync,
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import type { Camera, PhotoAnswer } from './camera.types';
import type { PhotoAsset } from './photoLibrary.types';
import { platformName } from './platformName';
import { storage } from './storage';

const describe = ({ uri, width, height, ...file }: ImagePickerAsset): PhotoAsset => ({
  uri,
  width,
  height,
  fileSize: file.fileSize,
  fileName: file.fileName ?? uri.split('/').at(-1),
  type: file.mimeType,
});

/** An iPhone answers while its picker still slides away, and opens no dialog of the app until then. */
const PICKER_CLOSES_WITHIN_MS = platformName() === 'ios' ? 600 : 0;

/** No app of the phone can take a picture. */
const NO_CAMERA = 'ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT';

const answer = async (asked: Promise<Pick<ImagePickerResult, 'assets'>>): Promise<PhotoAnswer> => {
  try {
    const [first, ...others] = (await asked).assets ?? [];
    await new Promise(resolve => setTimeout(resolve, PICKER_CLOSES_WITHIN_MS));
    return first ? { assets: [describe(first), ...others.map(describe)] } : { didCancel: true };
  } catch (error) {
    const { code } = error as { code?: string };
    return { errorCode: code === NO_CAMERA ? 'camera_unavailable' : 'others' };
  }
};

/**
 * The key under which the asking screen is stored: Android may end the app to make room for the
 * camera.
 */
const ASKER = 'photoAsker';

export const camera: Camera = {
  takePhoto: async ({ quality, asker }) => {
    await storage.write(ASKER, asker);
    const photo = await answer(launchCameraAsync({ mediaTypes: 'images', quality }));
    await storage.remove(ASKER);
    return photo;
  },
  lostPhoto: async asker => {
    if ((await storage.read(ASKER)) !== asker) return;
    await storage.remove(ASKER);
    const pending = getPendingResultAsync().then(found =>
      found && 'assets' in found ? found : { assets: null },
    );
    const photo = await answer(pending);
    return 'assets' in photo ? photo.assets[0] : undefined;
  },
  pickPhoto: ({ quality }) => answer(launchImageLibraryAsync({ mediaTypes: 'images', quality })),
};
