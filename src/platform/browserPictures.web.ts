import type { PhotoAsset } from './photoLibrary.types';
import type { Size } from './pictureEditor.types';

export const loadPicture = async (uri: string) => {
  const picture = Object.assign(new Image(), { src: uri });
  await picture.decode();
  return picture;
};

/** The address lives as long as the page: a picture may be shown or sent long after it was chosen. */
export const describePicture = async (file: Blob, name?: string): Promise<PhotoAsset> => {
  const uri = URL.createObjectURL(file);
  const size = await loadPicture(uri).catch(() => null);
  return {
    uri,
    width: size?.naturalWidth,
    height: size?.naturalHeight,
    fileSize: file.size,
    size: file.size,
    type: file.type,
    name,
    fileName: name,
    extension: name?.split('.').at(-1),
  };
};

type Draw = (pen: CanvasRenderingContext2D) => void;

/** A JPEG knows no transparency: what the drawing leaves free is white. */
export const drawJpeg = ({ width, height }: Size, quality: number, draw: Draw) =>
  new Promise<PhotoAsset>((resolve, reject) => {
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    const pen = canvas.getContext('2d');
    if (!pen) return reject(new Error('No canvas'));
    pen.fillStyle = 'white';
    pen.fillRect(0, 0, width, height);
    pen.imageSmoothingQuality = 'high';
    draw(pen);
    const take = (blob: Blob | null) =>
      blob
        ? resolve(describePicture(blob, `photo-${Date.now()}.jpg`))
        : reject(new Error('The picture is too large'));
    canvas.toBlob(take, 'image/jpeg', quality / 100);
  });
