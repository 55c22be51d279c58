/*
 * Takes a photo in the browser through a full-screen dialog over the live camera. The camera is
 * asked for first, and when it is refused or absent the file chooser takes over at once. Otherwise
 * each button's press yields a shot, a promise of a file or nothing, which becomes the result of
 * the dialog and of the whole call. The camera's tracks are stopped once that shot has settled,
 * whichever way it ended.
 */
import { pageWords } from './pageLanguage.web';

/**
 * The shutter is centred by half its width, 78 / 2 = 39px. Its middle lies 34 + 39 = 73px above
 * the bottom, level with that of the files button at 48 + 25.
 */
const styles = `
dialog.webcam { position: fixed; inset: 0; width: 100vw; height: 100dvh; max-width: none; max-height: none;
  border: 0; padding: 0; background: #000 }
dialog.webcam video { width: 100%; height: 100%; object-fit: contain }
dialog.webcam button { position: absolute; display: grid; place-items: center; border: 0; padding: 0;
  width: 50px; height: 50px; border-radius: 50%; background: #312b29; color: #fff; cursor: pointer }
dialog.webcam .close { top: 20px; left: 20px }
dialog.webcam .files { bottom: 48px; left: 40px }
dialog.webcam .shoot { bottom: 34px; left: calc(50% - 39px); width: 78px; height: 78px; background: #eb8f4c;
  box-shadow: 0 0 0 5px #000, 0 0 0 9px #fff }`;

const symbol = (path: string) =>
  `<svg width="24" height="24" fill="none" stroke="currentColor" stroke-width="2"><path d="${path}"/></svg>`;
const cross = symbol('M5 5l14 14M19 5L5 19');
const pictures = symbol('M3 4h18v16H3zM3 17l6-6 5 5 3-3 4 4M15 8h2');

/**
 * The frame is drawn before this function returns, so the dialog and the stream may go while the
 * JPEG is still being encoded.
 */
const photograph = (film: HTMLVideoElement, quality: number) =>
  new Promise<File | undefined>(resolve => {
    // The camera's own pixels, not the size on the screen: a 1920 by 1080 stream gives a photo of
    // that size in a small window, too.
    const { videoWidth: width, videoHeight: height } = film;
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    canvas.getContext('2d')?.drawImage(film, 0, 0);
    const name = `photo-${Date.now()}.jpg`;
    // `toBlob` hands over null when it can't make a picture, as for a canvas without width or
    // height; that ends like leaving without a photo.
    const take = (blob: Blob | null) =>
      resolve(blob ? new File([blob], name, { type: blob.type }) : undefined);
    canvas.toBlob(take, 'image/jpeg', quality);
  });

/**
 * Plain `undefined` means that the user left without a picture.
 */
type Shot = Promise<File | undefined> | undefined;
type Button = { className: string; label: string; drawing?: string; press: () => Shot };

const look = (film: HTMLVideoElement, buttons: Button[]) =>
  new Promise<File | undefined>(resolve => {
    const dialog = Object.assign(document.createElement('dialog'), {
      className: 'webcam',
      ariaLabel: pageWords().camera,
    });
    // Resolving with a promise makes the dialog's result wait for it, while the dialog itself goes
    // at once. A second call changes nothing, as a promise settles once.
    const settle = (shot: Shot) => {
      resolve(shot);
      dialog.remove();
    };
    dialog.append(Object.assign(document.createElement('style'), { textContent: styles }), film);
    for (const { className, label, drawing = '', press } of buttons) {
      const button = document.createElement('button');
      Object.assign(button, { className, ariaLabel: label, innerHTML: drawing });
      // `press` runs inside the click itself, because browsers open a file chooser only shortly
      // after a user's action.
      button.addEventListener('click', () => settle(press()));
      dialog.append(button);
    }
    // The Escape key fires `cancel`; without this the promise would stay open and the camera on.
    dialog.addEventListener('cancel', () => settle(undefined));
    document.body.append(dialog);
    dialog.showModal();
  });

/** Shows what the camera sees until the user takes the photo, chooses another one or leaves. */
export const shootWithWebcam = async (quality: number, chooseFile: () => Shot) => {
  const video = { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } };
  const stream = await navigator.mediaDevices.getUserMedia({ video }).catch(() => null);
  if (!stream) return chooseFile();
  // Browsers start a film by themselves only if it is muted, and iPhones would open it in their
  // own player without `playsInline`.
  const film = Object.assign(document.createElement('video'), { srcObject: stream, muted: true });
  Object.assign(film, { playsInline: true, autoplay: true });
  const words = pageWords();
  try {
    return await look(film, [
      { className: 'shoot', label: words.takePhoto, press: () => photograph(film, quality) },
      { className: 'files', label: words.chooseFile, drawing: pictures, press: chooseFile },
      { className: 'close', label: words.close, drawing: cross, press: () => undefined },
    ]);
  } finally {
    // Runs after a failed shot as well; otherwise the camera and its light would stay on.
    for (const track of stream.getTracks()) track.stop();
  }
};
