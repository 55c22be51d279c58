import {
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import type { Camera, PhotoAnswer } from './camera.types';
import type { PhotoAsset } from './photoLibrary.types';

const describe = ({ uri, width, height, ...file }: ImagePickerAsset): PhotoAsset => ({
  uri,
  width,
  height,
  fileSize: file.fileSize,
  fileName: file.fileName ?? uri.split('/').at(-1),
  type: file.mimeType,
});

/** No app of the phone can take a picture. */
const NO_CAMERA = 'ERR_MISSING_ACTIVITY_TO_HANDLE_INTENT';

const answer = async (asked: Promise<ImagePickerResult>): Promise<PhotoAnswer> => {
  try {
    const [first, ...others] = (await asked).assets ?? [];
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
