const styles = `
dialog.webcam { position: fixed; inset: 0; width: 100vw; height: 100dvh; max-width: none; max-height: none;
  border: 0; padding: 0; background: #000 }
dialog.webcam video { width: 100%; height: 100%; object-fit: contain }
dialog.webcam button { position: absolute; border: 0; border-radius: 50%; cursor: pointer; color: #fff }
dialog.webcam .close { top: 20px; left: 20px; width: 50px; height: 50px; background: #312b29; font: 26px/1 sans-serif }
dialog.webcam .shoot { bottom: 34px; left: calc(50% - 39px); width: 78px; height: 78px; background: #eb8f4c;
  box-shadow: 0 0 0 5px #000, 0 0 0 9px #fff }`;

const addButton = (dialog: HTMLElement, className: string, label: string, text = '') => {
  const button = document.createElement('button');
  Object.assign(button, { className, ariaLabel: label, textContent: text });
  dialog.append(button);
  return button;
};

const photograph = (film: HTMLVideoElement, quality: number) =>
  new Promise<File[]>(resolve => {
    const { videoWidth: width, videoHeight: height } = film;
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    canvas.getContext('2d')?.drawImage(film, 0, 0);
    const name = `photo-${Date.now()}.jpg`;
    const take = (blob: Blob | null) =>
      resolve(blob ? [new File([blob], name, { type: blob.type })] : []);
    canvas.toBlob(take, 'image/jpeg', quality);
  });

const look = (film: HTMLVideoElement, quality: number) =>
  new Promise<File[]>(resolve => {
    const dialog = Object.assign(document.createElement('dialog'), { className: 'webcam' });
    const style = Object.assign(document.createElement('style'), { textContent: styles });
    dialog.append(style, film);
    const settle = (files: File[] | Promise<File[]>) => {
      resolve(files);
      dialog.remove();
    };
    const shoot = addButton(dialog, 'shoot', 'Take photo');
    shoot.addEventListener('click', () => settle(photograph(film, quality)));
    addButton(dialog, 'close', 'Close', '✕').addEventListener('click', () => settle([]));
    dialog.addEventListener('cancel', () => settle([]));
    document.body.append(dialog);
    dialog.showModal();
  });

/** Shows what the camera sees until the user takes the photo or leaves. */
export const shootWithWebcam = async (quality: number) => {
  const video = { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } };
  const stream = await navigator.mediaDevices.getUserMedia({ video }).catch(() => null);
  if (!stream) return [];
  const film = Object.assign(document.createElement('video'), { srcObject: stream, muted: true });
  film.playsInline = true;
  film.autoplay = true;
  try {
    return await look(film, quality);
  } finally {
    for (const track of stream.getTracks()) track.stop();
  }
};
