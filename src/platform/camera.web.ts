import { showAlert } from './alert.web';
import { describePicture } from './browserPictures.web';
import type { Camera, PhotoAnswer } from './camera.types';
import { chooseFiles } from './chooseFiles.web';
import { pageWords } from './pageLanguage.web';
import { addToLibrary } from './photoLibrary.web';
import { shootWithWebcam } from './webcam.web';

const answer = async (file?: File): Promise<PhotoAnswer> => {
  if (!file) return { didCancel: true };
  const photo = await describePicture(file, file.name);
  if (!photo.width) {
    // Usually a picture in an iPhone's own format, which few browsers read.
    showAlert(pageWords().unusable, pageWords().usable);
    // That is all there is to say: for the app he has chosen none.
    return { didCancel: true };
  }
  addToLibrary(photo);
  return { assets: [photo] };
};

const hasWebcam = async () => {
  const devices = await navigator.mediaDevices?.enumerateDevices().catch(() => []);
  return devices?.some(({ kind }) => kind === 'videoinput') ?? false;
};

const chooseFile = async () => (await chooseFiles({ accept: 'image/*' })).at(0);

export const camera: Camera = {
  takePhoto: async ({ quality }) =>
    answer((await hasWebcam()) ? await shootWithWebcam(quality, chooseFile) : await chooseFile()),
  lostPhoto: async () => undefined,
  pickPhoto: async () => answer(await chooseFile()),
};
