/*
 * Measures pictures and writes resized or cropped JPEG files. Resizing and cropping render twice:
 * the first pass gives the upright picture whose pixels the sums need, the second applies the
 * change to it and saves the result.
 */
import { File } from 'expo-file-system';
import {
  ImageManipulator,
  type ImageManipulatorContext,
  type ImageRef,
  SaveFormat,
} from 'expo-image-manipulator';
import { fitting } from './fitting';
import { localFile } from './localFile';
import type { PictureEditor } from './pictureEditor.types';

/**
 * Gives `use` the picture upright, and frees its memory afterwards: a few pictures would fill a
 * phone's memory.
 */
const render = async <Result>(
  context: ImageManipulatorContext,
  use: (picture: ImageRef) => Result | Promise<Result>,
) => {
  const picture = await context.renderAsync();
  try {
    // Without the await, the picture would be released while `use` still works on it.
    return await use(picture);
  } finally {
    picture.release();
    context.release();
  }
};

const save = (context: ImageManipulatorContext, quality: number) =>
  render(context, async picture => {
    const file = await picture.saveAsync({ format: SaveFormat.JPEG, compress: quality / 100 });
    // The saved result has neither name nor byte size, so both are read from the file.
    const { name, size } = new File(file.uri);
    return { ...file, name, size, type: 'image/jpeg' };
  });

export const pictureEditor: PictureEditor = {
  pixelSize: uri =>
    render(ImageManipulator.manipulate(uri), ({ width, height }) => ({ width, height })),
  fileSize: async uri => new File(await localFile(uri)).size,
  resize: (uri, box, quality) =>
    render(ImageManipulator.manipulate(uri), picture => {
      const scale = fitting(picture, box);
      const context = ImageManipulator.manipulate(picture);
      // The height follows in proportion: at a scale of 0.5, 4000 by 3000 becomes 2000 by 1500.
      if (scale < 1) context.resize({ width: Math.round(picture.width * scale) });
      return save(context, quality);
    }),
  crop: (uri, { left, top, side }, pixels, quality) =>
    render(ImageManipulator.manipulate(uri), picture => {
      const { width, height } = picture;
      // The square is measured in widths, its top too. The cut is held to the shorter side and its
      // origin pulled back inside the picture: at 1000 by 800 with left 0.5 and side 0.6, the cut
      // is 600 and originX drops from 500 to 400.
      const cut = Math.floor(Math.min(side * width, width, height));
      const context = ImageManipulator.manipulate(picture)
        .crop({
          originX: Math.min(Math.round(left * width), width - cut),
          originY: Math.min(Math.round(top * width), height - cut),
          width: cut,
          height: cut,
        })
        .resize({ width: pixels, height: pixels });
      return save(context, quality);
    }),
};
