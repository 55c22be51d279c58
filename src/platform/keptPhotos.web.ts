import type { KeptPhotos } from './keptPhotos.types';

const readWhole = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });

/**
 * A page's own addresses end with it, so the photo itself becomes the address. What stands behind the "#"
 * tells it from another one with the same content.
 */
export const keptPhotos: KeptPhotos = {
  keep: async photo => {
    if (photo.uri.startsWith('data:')) return photo;
    const content = await readWhole(await (await fetch(photo.uri)).blob());
    const uri = `${content}#${photo.uri.split('/').at(-1)}`;
    return { ...photo, uri, oldUri: photo.oldUri ?? photo.uri };
  },
  forget: () => undefined,
  forgetAll: () => undefined,
};
