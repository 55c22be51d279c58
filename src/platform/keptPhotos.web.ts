import type { KeptPhotos } from './keptPhotos.types';

const readWhole = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });

/** A page's own addresses end with it, so the photo itself becomes the address. */
export const keptPhotos: KeptPhotos = {
  keep: async photo => {
    if (photo.uri.startsWith('data:')) return photo;
    const uri = await readWhole(await (await fetch(photo.uri)).blob());
    return { ...photo, uri, oldUri: photo.oldUri ?? photo.uri };
  },
  forget: () => undefined,
  forgetAll: () => undefined,
};
