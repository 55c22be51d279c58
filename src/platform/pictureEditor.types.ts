import type { PhotoAsset } from './photoLibrary.types';

export type Size = { width: number; height: number };
export type Square = { x: number; y: number; side: number };

/** Makes new JPEG files without the original's metadata. Qualities go from 0 to 100. */
export type PictureEditor = {
  pixelSize: (uri: string) => Promise<Size>;
  /** In bytes. */
  fileSize: (uri: string) => Promise<number>;
  /** Fits the picture into the box, never enlarging it. */
  resize: (uri: string, box: Size, quality: number) => Promise<PhotoAsset>;
  /** Cuts the square out, measured in the picture's pixels, and brings it to `side` pixels. */
  crop: (uri: string, square: Square, side: number, quality: number) => Promise<PhotoAsset>;
};
