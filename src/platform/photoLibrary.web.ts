import type { PhotoAsset, PhotoLibrary } from './photoLibrary.types';
import { samplePhotos } from './samplePhotos.web';

const added: PhotoAsset[] = [];

/** A page sees no picture but those that its user gave it, so these make up his library. */
export const addToLibrary = (photo: PhotoAsset) => {
  added.unshift(photo);
};

export const photoLibrary: PhotoLibrary = {
  newest: async count =>
    [...added, ...(await samplePhotos())].slice(0, count).map(image => ({ node: { image } })),
};
