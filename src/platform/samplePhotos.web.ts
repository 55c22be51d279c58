import { Image } from 'expo-image';
import { drawJpeg, loadPicture } from './browserPictures.web';
import type { PhotoAsset } from './photoLibrary.types';

const GREEN = '#c6dcc0';
const WHITE = '#ffffff';
const SIDE = 800;

type Sample = [drawing: number, ground: string, width: number, height: number];

const samples: Sample[] = [
  [require('../../assets/background.jpg'), WHITE, 720, 1280],
  [require('../../assets/pictures/dogs/beagle.svg'), WHITE, 960, SIDE],
  [require('../../assets/pictures/people/woman.svg'), GREEN, SIDE, 1040],
  [require('../../assets/pictures/dogs/husky.svg'), WHITE, SIDE, 1000],
  [require('../../assets/pictures/vehicles/jeep.svg'), WHITE, 1120, SIDE],
  [require('../../assets/pictures/people/male.svg'), GREEN, 1120, SIDE],
  [require('../../assets/pictures/dogs/japanese.svg'), WHITE, SIDE, SIDE],
  [require('../../assets/pictures/people/beard_rifle.svg'), GREEN, SIDE, SIDE],
];

/** The drawings lie in a white ring; without it the ground goes on to the edge like a photo's. */
const RING = 0.07;
const RADIUS = SIDE * 0.56;
/** The shoulders reach out of the photo. */
const ABOVE_EDGE = SIDE * 0.37;

const photograph = async ([drawing, ground, width, height]: Sample) => {
  const { uri } = (await Image.loadAsync(drawing)) as unknown as { uri: string };
  const picture = await loadPicture(uri);
  return drawJpeg({ width, height }, 90, pen => {
    if (width === picture.naturalWidth) return pen.drawImage(picture, 0, 0);
    pen.fillStyle = ground;
    pen.fillRect(0, 0, width, height);
    pen.translate(width / 2, height - ABOVE_EDGE);
    pen.arc(0, 0, RADIUS * (1 - RING), 0, 2 * Math.PI);
    pen.clip();
    pen.drawImage(picture, -RADIUS, -RADIUS, 2 * RADIUS, 2 * RADIUS);
  });
};

let made: Promise<PhotoAsset[]> | undefined;

/** Something to choose from for those who try the app in a browser. */
export const samplePhotos = () => {
  made ??= Promise.all(samples.map(photograph));
  return made;
};
