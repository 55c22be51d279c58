import { drawJpeg } from './browserPictures.web';
import type { FilmStill } from './filmStill.types';

const QUALITY = 80;
/** The very last moment of a film may have no picture any more. */
const BEFORE_END = 0.1;

const happens = (film: HTMLVideoElement, event: string) =>
  new Promise<void>((resolve, reject) => {
    film.addEventListener(event, () => resolve(), { once: true });
    film.addEventListener('error', () => reject(new Error('The film cannot be read')), {
      once: true,
    });
  });

export const filmStill: FilmStill = async (uri, time) => {
  const film = Object.assign(document.createElement('video'), { muted: true, preload: 'auto' });
  const isLoaded = happens(film, 'loadeddata');
  film.src = uri;
  await isLoaded;
  const isThere = happens(film, 'seeked');
  film.currentTime = Math.max(0, Math.min(time / 1000, film.duration - BEFORE_END));
  await isThere;
  const { videoWidth: width, videoHeight: height } = film;
  return drawJpeg({ width, height }, QUALITY, pen => pen.drawImage(film, 0, 0, width, height));
};
