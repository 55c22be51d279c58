import type { Size } from './pictureEditor.types';

/**
 * How much a picture shrinks to fit the box, at most to its own size. Libraries may measure a picture
 * as it lies in its file, turned by a quarter, so the long sides are compared with each other.
 */
export const fitting = (picture: Size, box: Size) => {
  const [long, short] = [Math.max, Math.min].map(
    pick => pick(box.width, box.height) / pick(picture.width, picture.height),
  );
  return Math.min(long, short, 1);
};
