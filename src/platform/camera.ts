import {
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import type { Camera, PhotoAnswer } from './camera.types';
import type { PhotoAsset } from './photoLibrary.types';
import { platformName } from './platformName';

const describe = ({ uri, width, height, ...file }: ImagePickerAsset): PhotoAsset => ({
  uri,
  width,
  height,
  fileSize: file.fileSize,
  fileName: file.fileName ?? uri.split('/').at(-1),
  type: file.mimeType,
});

/** An iPhone answers while its picker still slides away, and opens no dialog of the app until then. */
const PICKER_CLOSES_WITHIN = platformName() === 'ios' ? 600 : 0;

/** No app of the phone can take a picture. */
const NO_CAMERA = 'ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT';

const answer = async (asked: Promise<ImagePickerResult>): Promise<PhotoAnswer> => {
  try {
    const [first, ...others] = (await asked).assets ?? [];
    await new Promise(resolve => setTimeout(resolve, PICKER_CLOSES_WITHIN));
    return first ? { assets: [describe(first), ...others.map(describe)] } : { didCancel: true };
  } catch (error) {
    const { code } = error as { code?: string };
    return { errorCode: code === NO_CAMERA ? 'camera_unavailable' : 'others' };
  }
};

export const camera: Camera = {
  takePhoto: ({ quality }) => answer(launchCameraAsync({ mediaTypes: 'images', quality })),
  pickPhoto: ({ quality }) => answer(launchImageLibraryAsync({ mediaTypes: 'images', quality })),
};
