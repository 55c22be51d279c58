/*
 * Loads a picture, works out the target size and hands drawJpeg a callback that paints it.
 * Measurements use the natural size, in the file's own pixels, not the size at which an element is
 * shown.
 */
import { drawJpeg, loadPicture } from './browserPictures.web';
import { fitting } from './fitting';
import type { PictureEditor } from './pictureEditor.types';

const sizeOf = ({ naturalWidth: width, naturalHeight: height }: HTMLImageElement) => ({
  width,
  height,
});

export const pictureEditor: PictureEditor = {
  pixelSize: async uri => sizeOf(await loadPicture(uri)),
  fileSize: async uri => (await (await fetch(uri)).blob()).size,
  resize: async (uri, box, quality) => {
    const picture = await loadPicture(uri);
    const scale = fitting(sizeOf(picture), box);
    const width = Math.round(picture.naturalWidth * scale);
    const height = Math.round(picture.naturalHeight * scale);
    return drawJpeg({ width, height }, quality, pen => pen.drawImage(picture, 0, 0, width, height));
  },
  crop: async (uri, { left, top, side }, pixels, quality) => {
    const picture = await loadPicture(uri);
    // All three are parts of the width, even the top: in a picture 1000 pixels wide, a top of 0.2
    // starts 200 pixels down.
    const [x, y, cut] = [left, top, side].map(part => part * picture.naturalWidth);
    return drawJpeg({ width: pixels, height: pixels }, quality, pen =>
      pen.drawImage(picture, x, y, cut, cut, 0, 0, pixels, pixels),
    );
  },
};
