import type { PhotoAsset } from './photoLibrary.types';

export type Size = { width: number; height: number };

/** Part of a picture as it is shown, measured in widths of the picture. */
export type Square = { left: number; top: number; side: number };

/** Makes new JPEG files without the original's metadata. Qualities go from 0 to 100. */
export type PictureEditor = {
  pixelSize: (uri: string) => Promise<Size>;
  /** In bytes. */
  fileSize: (uri: string) => Promise<number>;
  /** Fits the picture into the box, never enlarging it. */
  resize: (uri: string, box: Size, quality: number) => Promise<PhotoAsset>;
  /** Cuts the square out and brings its sides to so many pixels. */
  crop: (uri: string, square: Square, pixels: number, quality: number) => Promise<PhotoAsset>;
};
