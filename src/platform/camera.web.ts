import { describePicture } from './browserPictures.web';
import type { Camera, PhotoAnswer } from './camera.types';
import { chooseFiles } from './chooseFiles.web';
import { addToLibrary } from './photoLibrary.web';
import { shootWithWebcam } from './webcam.web';

const answer = async (file?: File): Promise<PhotoAnswer> => {
  if (!file) return { didCancel: true };
  const photo = await describePicture(file, file.name);
  addToLibrary(photo);
  return { assets: [photo] };
};

/** Phones open their own camera in place of the file dialog, and it is the better one. */
const isPhone = () => /Mobi/.test(navigator.userAgent);

const hasWebcam = async () => {
  const devices = await navigator.mediaDevices?.enumerateDevices().catch(() => []);
  return devices?.some(({ kind }) => kind === 'videoinput') ?? false;
};

export const camera: Camera = {
  takePhoto: async ({ quality }) => {
    const [file] =
      !isPhone() && (await hasWebcam())
        ? await shootWithWebcam(quality)
        : await chooseFiles({ accept: 'image/*', capture: 'environment' });
    return answer(file);
  },
  pickPhoto: async () => answer((await chooseFiles({ accept: 'image/*' }))[0]),
};
