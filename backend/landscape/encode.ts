import { encode } from 'jpeg-js';
import { PNG } from 'pngjs';

const QUALITY = 84;
const RGB = 2;
const RGBA = 6;

const isOpaque = (pixels: Uint8Array) => {
  for (let at = 3; at < pixels.length; at += 4) if (pixels[at] !== 255) return false;
  return true;
};

/** The bytes of a PNG file from RGBA pixels. */
export function encodePng(pixels: Uint8Array, width: number, height: number): Buffer {
  const png = new PNG({ width, height });
  png.data = Buffer.from(pixels.buffer, pixels.byteOffset, pixels.byteLength);
  const colorType = isOpaque(pixels) ? RGB : RGBA;
  // One filter for all rows: trying each takes as long as drawing the picture.
  return PNG.sync.write(png, { colorType, filterType: 1, deflateLevel: 3 });
}

/** The bytes of a JPEG file from RGBA pixels; clear ground turns black. */
export const encodeJpeg = (pixels: Uint8Array, width: number, height: number): Buffer =>
  encode({ data: pixels, width, height }, QUALITY).data;
